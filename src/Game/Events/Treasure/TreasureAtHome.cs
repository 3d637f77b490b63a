namespace LumoGame;

public sealed class TreasureAtHome : IHomeFeature
{
    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Opened.Add(() => Treasure.Init());
        home.Popups.Add(HomeStep.TreasureOfTheDay, () =>
        {
            if (!Treasure.CheckDayFirstOpen()) return;
            OpenDialog();
            NewPlayerGiftManager.Instance.Kill();
        });
        home.Popups.Add(HomeStep.TreasureAfterLevel, () =>
        {
            if (home.Hub.FromCandyGameScene() && Treasure.HasFreeReward() && Treasure.CheckDayFinshLevelFirst()) OpenDialog();
        });
    }

    private static void OpenDialog() => GameEntry.UI.OpenUIForm(UIFormType.EndlessTreasureDialog);
}
