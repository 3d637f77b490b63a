namespace LumoGame;

// Which of the rush's dialogs opens when.
public sealed partial class CoinRushManager
{
    private const int ReturnsBetweenOffers = 3;

    private int checkStartTopCount;

    /// <summary>A pot of diamonds was just collected, so that the run for coins is offered at once.</summary>
    public bool AfterWinGemRush { get; set; }

    /// <summary>Starts a run, and shows its players and then its ladder.</summary>
    public void FastStart(Action? finishAction)
    {
        if (!CanStart) return;
        StartCoinRush();
        var data = new CoinRushMatchDialog.DialogData(() => CheckShowDialog(false, finishAction, isEnqueue: false));
        GameEntry.UI.OpenUIForm(UIFormType.CoinRushMatchDialog, data, isEnQueue: false);
    }

    /// <summary>Opens the ladder of a run. <paramref name="showDone"/> comes when it closes, or at once.</summary>
    public bool CheckShowDialog(bool fromLevelSuccess, Action? showDone, bool isEnqueue = true) =>
        OpenLadder(ShowInMatchGame, LadderData(showDone) with { fromLevelSuccess = fromLevelSuccess }, isEnqueue);

    public bool CheckFailShowDialog(Action? checkDone) =>
        OpenLadder(ShowInMatchGame && !IsPotOwed, LadderData(checkDone) with { fromLevelFail = true }, isEnqueue: true);

    /// <summary>Invites on every third return from a level.</summary>
    public void CheckShowStartDialog(int sceneId)
    {
        if (!CanStart || TodayGetGemRewardCount >= CoinRushKind.Of(CoinRushType.Gem).PotsADay) return;
        if (sceneId != GameEntry.Config.GetInt(Constant.Config.CandyScene)) return;
        if (++checkStartTopCount % ReturnsBetweenOffers == 0) GameEntry.UI.OpenUIForm(UIFormType.CoinRushStartDialog);
    }

    /// <summary>Pays a complete run, and shows the share.</summary>
    public bool CheckShowWinDialog(Action? winCloseAction)
    {
        if (!IsPotOwed) return false;
        var (players, type) = (Record.players, RushType);
        var (share, news) = GetReward(notify: false);
        var data = new CoinRushWinDialog.Data(players, share, type, winCloseAction + news);
        return GameEntry.UI.OpenUIForm(UIFormType.CoinRushWinDialog, data) is not null;
    }

    /// <summary>A portrait for somebody in the crowd; it is never the player's own.</summary>
    public static Sprite? GetPlayerSprite(int id)
    {
        var others = GameEntry.DataTable.Rows<DRAvatar>()
            .Where(row => row.Id != AvatarAndNickHelper.UserAvatarID).ToList();
        return AvatarAndNickHelper.GetAvatarSprite(others[id % others.Count].Id);
    }

    public static Sprite? GetMySprite() => AvatarAndNickHelper.GetAvatarSprite(AvatarAndNickHelper.UserAvatarID);

    private CoinRushDialog.Data LadderData(Action? closed) =>
        new(RushType, Record.level, Record.players, Record.lastPlayer, closed);

    private static bool OpenLadder(bool applies, CoinRushDialog.Data data, bool isEnqueue)
    {
        if (applies && GameEntry.UI.OpenUIForm(UIFormType.CoinRushDialog, data, isEnqueue) is not null) return true;
        data.closeCallBack?.Invoke();
        return false;
    }
}
