namespace LumoGame;

/// <summary>
/// Tells the player once that something could not be loaded, however much it is, and tries all of it again on request.
/// </summary>
public sealed class LoadFailures : MonoSingleton<LoadFailures>
{
    private readonly List<Action> loads = [];
    private bool asking, needed;

    /// <summary>What the game can do without may also be given up.</summary>
    public static void Tell(Action again, bool optional = false)
    {
        Instance.loads.Add(again);
        Instance.needed |= !optional;
    }

    protected override void OnCreated() => GameEntry.Event.Subscribe(FormOpenFailed.EventId, OnFormFailed);

    protected override void OnUpdate()
    {
        if (loads.Count == 0 || asking) return;
        asking = true;
        var isFull = DiskRoom.IsUsedUp(Node.App.DataFolder);
        var text = isFull ? LaunchTexts.About(SaveTrouble.DiskFull) : LaunchTexts.Get("missing");
        var again = LaunchTexts.Get("again");
        if (UICommonDialog.CanAsk)
            UICommonDialog.Ask(CommonDialogData.Create(text, again, TryAgain, LaunchTexts.Get("later"),
                needed ? null : GiveUp));
        else if (Node.App.OfferRetry(text)) TryAgain();
    }

    private void TryAgain()
    {
        var waiting = loads.ToArray();
        Forget();
        Node.App.Templates.ForgetFailures();
        foreach (var load in waiting) load();
    }

    // What has failed since the question was asked may be needed.
    private void GiveUp()
    {
        if (needed) asking = false;
        else Forget();
    }

    private void Forget()
    {
        loads.Clear();
        asking = needed = false;
    }

    private static void OnFormFailed(object? sender, FrameworkEventArgs e)
    {
        var failed = (FormOpenFailed)e;
        var asset = failed.UIFormAssetName;
        var group = failed.UIGroupName;
        var data = failed.UserData;
        var id = failed.UIType;
        Tell(() =>
        {
            if (id == -1) GameEntry.UI.OpenUIForm(asset, group, userData: data);
            else GameEntry.UI.OpenUIForm(id, data);
        }, optional: true);
    }
}
