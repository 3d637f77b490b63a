/*
 * Finds the next thing to tap for the chapter's tasks, as long as the main page can be had. Next
 * goes through the places where a task may wait for her, and the first one present decides, even
 * if it offers nothing to tap. Without a node Act waits while the road is busy and no popup is
 * open, and otherwise passes the turn on.
 */
namespace Tools;

/// <summary>Does the chapter's tasks once they are open: the list, the looks, and scenes of their own.</summary>
internal sealed class TaskHand(Finger finger, Random chance) : IHand
{
    private const float Moment = .5f;

    public float? Act()
    {
        if (!UIManager.TryGetMainPageUI(out var hub)) return null;
        if (Next(hub.Tasks) is { } next)
        {
            finger.Tap(next);
            return Moment;
        }
        return hub.Tasks.IsBusy && PopupAnswers.Open.Count == 0 ? Moment : null;
    }

    private Node? Next(TaskRoad road)
    {
        if (road.SkinView.IsOpen) return NextOf(road.SkinView);
        // While the road is busy its bubbles are left alone, but the forms below are still
        // answered.
        if (road.DressUp.IsOn && !road.IsBusy) return NextOf(road.DressUp);
        if (UIManager.TryGetUIForm(UIFormType.TaskFeedBack, out TaskFeedback? line)) return line.TapArea.Node;
        if (UIManager.TryGetUIForm(UIFormType.ChapterFinishRewardDialog, out ChapterCompleteRewardDialog? gift))
            return gift.TapArea.Node;
        if (GameEntry.UI.GetForms<SceneTaskDialog>().FirstOrDefault() is { } scene) return NextOf(scene);
        // The list must be the only open popup, and only its first task counts. If that is too
        // dear the result is null, so other hands can go on.
        if (UIManager.TryGetUIForm(UIFormType.TaskDialog, out TaskDialog? list) && PopupAnswers.Open is [TaskDialog])
            return DressUpManager.Instance.CurrentTaskList is [var first, ..] && IsAffordable(first)
                ? Answering(list.TaskCellList.FirstOrDefault()?.ConfirmBtn.Node) : null;
        return null;
    }

    public static bool IsAffordable(DressUpSectionModel entry) =>
        ProxyManager.userProxy.Model.CoinCount >= DressUpManager.Instance.GetRealUnlockCost(entry.task);

    // She tries one or two looks on, and now and then asks for the price of a locked one.
    private Node? NextOf(TaskSkinView bar)
    {
        // With a look chosen she confirms in two of three draws. If she does not, or neither
        // button is in reach, she goes on to try a look.
        if (bar.Chosen is not null && chance.Next(3) > 0)
            foreach (var keep in (Node[])[bar.IapNormalConfirmBtn.Node, bar.IapAdDiamondConfirmBtn.Node])
                if (Finger.Reaches(keep)) return keep;
        // Each locked look gets in by one draw of four. The array fixes these draws, so the length
        // and the index below belong to the same selection.
        HomeTaskSkinCell[] looks =
        [
            .. bar.Cells.Where(cell => Finger.Reaches(cell.Node))
                .Where(cell => !IAPLockTaskHelper.IsLockItem(cell.cellData.Id) || chance.Next(4) == 0),
        ];
        return looks.Length > 0 ? looks[chance.Next(looks.Length)].Node : null;
    }

    private Node? NextOf(DressUpMode mode)
    {
        // With bubbles in reach she taps one in half the draws; in all other cases she goes back.
        Node[] bubbles = [.. mode.Bubbles.Select(bubble => bubble.Node).Where(Script.IsWithinReach)];
        return bubbles.Length > 0 && chance.Next(2) == 0
            ? bubbles[chance.Next(bubbles.Length)]
            : Answering(mode.BackToMainBtn.Node);
    }

    /// <summary>
    /// The inner choice belongs to an open bar: the confirm button if it answers and the draw is 0,
    /// otherwise a random child of the container.
    /// </summary>
    private Node? NextOf(SceneTaskDialog scene) =>
        scene is DifferClickTaskDialog { ClickSpritesObjs: [var thing, ..] } ? thing
        : scene.BottomeBar is { IsOpen: true } bar ? finger.Answering("BottomeBar/Bar/ConfirmBtn") is { } done
        && chance.Next(2) == 0 ? done
            : bar.Container.Children.ElementAt(chance.Next(bar.Container.Children.Count))
        : null;

    private static Node? Answering(Node? node) => Finger.Reaches(node) ? node : null;
}
