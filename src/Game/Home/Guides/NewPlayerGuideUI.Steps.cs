using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

public sealed partial class NewPlayerGuideUI
{
    private const UIFormType Hub = UIFormType.MainPageUI;
    private const string TaskButton = "BottomMainArea/TaskBtn", TaskCell = "CellContain/TaskCell";

    /// <summary>The column of the hub in which the entries of events stand.</summary>
    public const string Entries = "ref/LeftIAPArea/";

    /// <summary>The console keeps the guides to the first tasks and levels away.</summary>
    public static bool FirstLineBlocked => DebugDialog.BlocksGuides;

    public static void ShowGuide(ClassicGuide guide)
    {
        if (guide.IsOfFirstLine && FirstLineBlocked) return;
        if (!IsShowing || Open!.step != guide) OpenOrWait(guide, guide.IsEnQueue, guide.OnAnswered);
    }

    /// <summary>Counts a step as done if it is the one that is due, and then closes whatever guide is shown.</summary>
    public static bool CloseGuide(int status, int currentDimen, int nextDimen, bool closeByAnyWhere = false)
    {
        if (!ProxyManager.userProxy.CheckNewUserGuideStatus(status, currentDimen, nextDimen)) return false;
        ProxyManager.userProxy.CompleteNewUserGuide(status, currentDimen, nextDimen);
        CloseAndTell(closeByAnyWhere ? NewUserGuideContant.CloseByClickAnywhere : NewUserGuideContant.CloseNormally);
        return true;
    }

    /// <summary>Takes a guide away that the player has not answered; it comes again.</summary>
    public static void Withdraw()
    {
        if (Open is { } guide) guide.CloseUnanswered();
    }

    public static void CloseGuideForceWithDontSaveData(int status) =>
        CloseAndTell(NewUserGuideContant.CloseByClickAnywhere);

    public static void ShowTaskGuide1() => ShowGuide(First(TastBtnClick, Hub, TaskButton));

    public static void ShowTaskItemGuide1() => ShowTaskCell(TaskItemClick);

    public static void ShowThreeMatchGuide1() => ShowGuide(First(MatchGameEntry1, Hub, "BottomMainArea/3MatchBtn"));

    public static void ShowThreeMatchGuide2() =>
        ShowGuide(First(MatchGameEntry2, UIFormType.LevelGoalDialog, "PlayButton"));

    public static void ShowTaskGuide2() => ShowGuide(First(TaskBtnClick2, Hub, TaskButton));

    public static void ShowTaskItemGuide2() => ShowTaskCell(TaskItemClick2);

    public static void ShowOutsideBoosterGuide() =>
        ShowGuide(new(BoardBoosterUnlock, Dimen2, Dimen3, UIFormType.LevelGoalDialog, "BoardBoosterContain")
        {
            CloseByClickAnyWhere = true,
            FocusClickable = true,
        });

    // Over a dialog a guide can't wait its turn: it would wait for that very dialog.
    private static ClassicGuide First(int status, UIFormType form, string focus) =>
        new(status, Dimen1, Dimen2, form, focus) { IsEnQueue = form == Hub };

    private static void ShowTaskCell(int status) =>
        ShowGuide(First(status, UIFormType.TaskDialog, TaskCell) with { ArrowPath = TaskCell + "/Button" });

    private static void CloseAndTell(int reason)
    {
        GameEntry.UI.CloseUIForm(Overlay);
        EventManager.Instance.NotifyEvent(Constant.Event.NewUserGuideStatusChanged, reason);
    }
}
