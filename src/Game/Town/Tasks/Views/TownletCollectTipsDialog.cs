/*
 * Shows one task's picture, wish and progress, with a hint on how to get on with it. The task
 * comes in as a TipsData record through OnOpen, which fills the widgets once. The start button
 * runs the caller's callback first, then has the hub leave for a level, and the town and this
 * dialog go only when that step calls back.
 */
namespace LumoGame;

/// <summary>Tells what a task wants from the levels, and starts the next one.</summary>
public sealed class TownletCollectTipsDialog : BaseDialog
{
    public sealed record TipsData(TownletTaskData Task, Action? OnClikStartCallBack = null);

    private const string TextLookForThese = "30866", TextLevel = "30317";

    public Image Icon = null!;
    public CountBar Bar = null!;
    public Label Wish = null!, TipsText = null!;
    public Button StartButton = null!;

    private TipsData? tipsData;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        StartButton.Clicked.Set(OnClickStart);
        // Other user data clears tipsData and leaves the widgets untouched; the button, wired
        // above, then starts a level without a callback.
        if ((tipsData = userData as TipsData) is not { Task: var task }) return;
        Icon.Sprite = task.Icon();
        Wish.Text = task.Description();
        Bar.Show(task.TaskProcess, task.TaskCoefficient);
        TipsText.Text = TownletBaseTaskSpriteAssetObj.TryGetBaseTaskSprite(task.TaskType, out var advice, out _)
            ? advice
            : TextLookForThese.ToLocalizedString();
        // Only a level above 0 is named; otherwise the advice stands alone.
        if (TownletMatchGameLevelHelper.FirstLevelFor(task) is > 0 and var level)
            TipsText.Text += "\n" + TextLevel.ToLocalizedString(level);
    }

    private void OnClickStart()
    {
        tipsData?.OnClikStartCallBack?.Invoke();
        MainPageUI.LeaveForLevel(() =>
        {
            TownScreens.LeaveTown();
            Close(ignoreFade: true);
        });
    }
}
