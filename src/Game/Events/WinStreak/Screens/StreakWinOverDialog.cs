/*
 * Shows how far an ended cycle went, in that cycle's look, and runs the caller's action on
 * closing; LastEndTheme must be set before it opens, as CheckEndAndStart does.
 */
namespace LumoGame;

public sealed class StreakWinOverDialog : PanelDialog<StreakWinOverPanel>;

/// <summary>The best streak of a cycle that is over.</summary>
public sealed class StreakWinOverPanel : DialogPanel
{
    public sealed record Data(int maxLevel, Action? onClose = null);

    public StreakSkin skin = null!;
    public Label txtMaxLevel = null!;
    public Button okButton = null!;

    private Data? data;

    public override void OnOpen(object? userData)
    {
        // Other user data leaves the number blank, and closing then runs no action.
        data = userData as Data;
        skin.Apply(StreakWinManager.Instance.LastEndTheme);
        txtMaxLevel.Text = $"{data?.maxLevel}";
    }

    public override void OnClosed() => data?.onClose?.Invoke();

    protected override void OnCreated() => okButton.Clicked.Add(OnCloseButton);
}
