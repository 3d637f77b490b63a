/*
 * Shows how many wins in a row the player holds and passes a press of the play button back to the
 * opener. The click handler reads data only when pressed, so it runs the action that the latest
 * OnOpen stored.
 */
namespace LumoGame;

public sealed record ConsecutiveSucsDetailDialogData(Action PlayBtnClickAction);

/// <summary>Explains the gift for wins in a row, and shows what it holds now.</summary>
public sealed class ConsecutiveSucsDetailDialog : BaseDialog
{
    private const float MissingAlpha = .25f;

    public ConsecutiveSuccessContinue winsBar = null!;
    public Image[] props = [];
    public Button playButton = null!;

    private ConsecutiveSucsDetailDialogData data = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        playButton.Clicked.Add(() =>
        {
            Close();
            data.PlayBtnClickAction();
        });
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (ConsecutiveSucsDetailDialogData)userData!;
        winsBar.RefreshUI();
        // With two wins the pictures at index 0 and 1 are opaque, and the rest stay at a quarter
        // of full alpha.
        foreach (var (index, prop) in props.Index())
            prop.Alpha = index < ConsecutiveSuccessContinue.Wins ? 1 : MissingAlpha;
    }
}
