/*
 * Books a win's crowns and later opens the pass screen if a grade was gained. BookWin comes first
 * and leaves its result in before and the manager's AfterReachGrade, which OpenDialogs reads and
 * clears.
 */
namespace LumoGame;

/// <summary>A win brings crowns; a new grade is shown on the ladder.</summary>
public sealed class SeasonPassLevels : ILevelEvent
{
    private PassProgress before;

    public EventTurn Turn => EventTurn.Pass;

    public Sprite? DoubledGain =>
        Pass.CouldGetCrownOnLevelSuccess ? App.Current.Sprites.Get("art/events/pass/crown") : null;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        var crowns = Pass.GetCrownByLevel(win.Level);
        if (crowns < 1) return null;
        // Kept while a climb is still to be shown: if one win goes from grade 4 to 5 and the next
        // to 6, the ladder climbs from 4.
        if (!Pass.AfterReachGrade) before = Pass.Progress;
        Pass.AddCrownIfDataOutOfDate(crowns * win.Factor);
        Pass.AfterReachGrade = Pass.CurrentLevel > before.Grade;
        return AmorelSeasonEntry.Show((entry, done) => entry.AddCrownOnTargetLevel(crowns, win.Doubled, done));
    }

    public void OpenDialogs()
    {
        // The goodbye to the last season comes first.
        var climbs = Pass is { AfterReachGrade: true, Announces: true, stateData.is_goodbye_due: false };
        // Cleared even when nothing opens, so this gain isn't shown at a later time.
        Pass.AfterReachGrade = false;
        if (!climbs) return;
        var offers = Pass is { CurrentLevel: 10 or 20 or 30, IsDeluxePassPurchased: false };
        var data = new AmorelSeasonDialog.Data(playAni: true, AmorelSeasonDialog.FromWin)
        {
            Last = before,
            updateCallBack = offers ? AmorelSeasonPurchaseUpdateDialog.Open : null,
        };
        GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonUI, data);
    }
}
