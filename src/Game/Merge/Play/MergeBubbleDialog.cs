using Merge;

namespace LumoGame;

/// <summary>
/// Asks what to do with a thing of the merge board: keep it from its bubble, pop that, or sell it. Any other tap takes
/// the question away.
/// </summary>
public sealed class MergeBubbleDialog : BaseDialog
{
    public MergeBubblePanel Panel = null!;
    public Button CloseArea = null!;

    private PositionData? question;

    /// <param name="AnchorWorldPosition">What the bubble points at.</param>
    /// <param name="IsRequestValid">The thing is still there.</param>
    /// <param name="RemoveRequested">It is popped or sold.</param>
    public sealed record PositionData(string ShopAssetPrefix, Vector2 AnchorWorldPosition, Func<bool> IsRequestValid,
        Action RemoveRequested)
    {
        /// <summary>None for what is sold.</summary>
        public MergeBubbleRuntimeData? Bubble { get; init; }

        public Action? BuyRequested { get; init; }

        /// <summary>What a sale brings.</summary>
        public List<RewardItem> Rewards { get; init; } = [];

        /// <summary>The question is as large beside the board as the board is drawn.</summary>
        public float ContentScale { get; init; } = 1;
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        CloseArea.Clicked.Add(CloseAtOnce);
        foreach (var button in Panel.RemoveButtons) button.Clicked.Add(() => Do(question?.RemoveRequested));
        Panel.BuyButton.Clicked.Add(() => Do(question?.BuyRequested));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        MergeManager.Instance.BeginIdleGuidePause();
        // The board would stand elsewhere, in another size.
        Node.App.Screen.Resized += CloseAtOnce;
        question = userData as PositionData;
        if (question?.IsRequestValid() == true) Panel.Open(question);
        else CloseAtOnce();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        Node.App.Screen.Resized -= CloseAtOnce;
        question = null;
        MergeManager.Instance.EndIdleGuidePause();
        base.OnClose(isShutdown, userData);
    }

    private void CloseAtOnce() => Close(ignoreFade: true);

    private void Do(Action? wish)
    {
        if (question?.IsRequestValid() != true) wish = null;
        CloseAtOnce();
        wish?.Invoke();
    }
}
