namespace LumoGame;

/// <summary>A button of an event or offer in one of the hub's columns. It decides itself whether it is shown.</summary>
public interface IHomeEntry
{
    void Refresh();
}

public partial class MainPageUI
{
    private HomeHooks hooks = null!;

    public PopupQueue Popups => hooks.Popups;

    public void HandleDialogShow(bool fromTileGame, bool isWin) => Popups.Run(new HomeArrival(fromTileGame, isWin));

    public bool FromDressUpScene() => OpenfromSceneId == GameEntry.Config.GetInt(Constant.Config.DressUpScene);

    public bool FromCandyGameScene() => OpenfromSceneId == GameEntry.Config.GetInt(Constant.Config.CandyScene);

    /// <summary>The rewards of a won level begin to be handed out.</summary>
    public void BlackToMain()
    {
        hooks.RewardsBegin.Tell();
        if (HomeBg.Instance is { } home) home.Cheer();
    }

    public void BlackToMainWhenGameFail() => RefreshEntries();

    public void UpdateHomeBtns()
    {
        UpdateLevelButton();
        RefreshEntries();
    }

    public void CheckUpdateActsData() => hooks.PanelsShown.Tell();

    /// <summary>The entry in a slot of the columns, shown or not.</summary>
    public Node? GetEntry(string slot) => IAPArea.Child(slot) ?? RightArea.Child(slot);

    public Node? GetActivityEntry(string activityName) =>
        activityName == "PopularityRace" ? GetEntry("PopularityRaceCell") : null;

    public void RefreshEntry(string slot) => GetEntry(slot)?.Get<IHomeEntry>()?.Refresh();

    private void JoinFeatures()
    {
        foreach (var column in Node.FindAll<EntrySlots>()) column.Fill();
        hooks = new HomeHooks(this);
        Popups.Add(HomeStep.Origin, arrival =>
        {
            if (arrival.FromTileGame) OpenfromSceneId = GameEntry.Config.GetInt(Constant.Config.CandyScene);
        });
        Popups.Add(HomeStep.TestButton, TryShowTestButton);
        hooks.Listen(Constant.Event.LevelConfigUpdate, UpdateLevelButton);
        hooks.Listen(Constant.Event.FrenzyCrushHolidayGiftChange, UpdateLevelButton);
        hooks.Listen(Constant.Event.UserLoginStatusChanged, UpdateLevelButton);
        foreach (var feature in PlugIns.Make<IHomeFeature>()) feature.Join(hooks);
    }

    private void OpenEvents()
    {
        // The dialog that held the last pass may have been dropped with the scene.
        Popups.Drop();
        foreach (var calls in hooks.EventListeners)
            AddEventListener(calls.Key, news => calls.ToList().ForEach(call => call(news)), nameof(HomeHooks));
        hooks.Opened.Tell();
    }

    private void RefreshEntries()
    {
        foreach (var entry in Node.FindAll<IHomeEntry>(withHidden: true)) entry.Refresh();
    }
}
