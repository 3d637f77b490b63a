/*
 * Draws a single choice with its price and click effect, and separately the short message that
 * follows a choice. StoryChoices copies the button, calls SetSelection once, then
 * ShowClickExplosion on the one taken and Hide on the others. Hide merely fades; StoryChoices
 * destroys the node after HideSeconds. The result view is reused, and each ShowText restarts it
 * from the beginning.
 */
namespace LumoGame;

/// <summary>The button of one choice.</summary>
public sealed class StorySelectionUI : Component
{
    public const float HideSeconds = .2f;

    /// <summary>A free choice is not dwelt on.</summary>
    private const float FreeExplodeTime = .35f;

    public Button button = null!;
    public Label text = null!, costTxt = null!;
    public Node cost = null!, effectClick = null!;
    public Image costImg = null!;
    public Sprite? diamondCostSprite, coinCostSprite;

    /// <summary>By <see cref="ButtonColor"/>.</summary>
    public Sprite[] spritesBg = [];

    public Color[] colors = [];

    /// <summary>Without it nothing has a price.</summary>
    public bool useCostFunction;

    public float clickExplodeTime = 1;

    private bool costly;

    /// <summary>
    /// Meant for a fresh copy: a second call would narrow the label again and add a second click
    /// action.
    /// </summary>
    public void SetSelection(StorySelection selection, int coins, bool testMode, Action clickAction)
    {
        text.Align = selection.textAnchor;
        text.Text = selection.LocalizationText;
        // A width of 0 keeps the width of the prefab.
        if (selection.width != 0) Node.Width = selection.width;
        // The colour's number is the index into both spritesBg and colors, so both need an entry
        // for each value in use.
        button.Get<Image>()!.Sprite = spritesBg[(int)selection.buttonColor];
        text.Get<Outline>()!.OutlineColor = colors[(int)selection.buttonColor];
        // Test mode shows a diamond price if there is one; otherwise the coins passed in are
        // shown.
        var (icon, price) = testMode && useCostFunction && selection.diamondCost > 0
            ? (diamondCostSprite, selection.diamondCost)
            : (coinCostSprite, coins);
        costImg.Sprite = icon;
        costTxt.Text = $"{price}";
        cost.Active = price > 0;
        // Goes by the choice's own cost and not by the price shown, so a choice paid for earlier
        // still gets the long effect.
        costly = selection.coinCost > 0;
        // Makes room for the price: with a cost node 60 wide, the label's right edge moves in by
        // 56.
        if (cost.Active) text.Node.OffsetMax -= new Vector2(cost.Width - 4, 0);
        button.Clicked.Add(clickAction);
    }

    public void ShowClickExplosion(Action endAction)
    {
        button.Node.PunchScale(new Vector2(.06f), FreeExplodeTime, vibrato: 4);
        effectClick.Active = costly;
        // StoryChoices waits for this before it shows the result: clickExplodeTime if costly, else
        // .35 seconds.
        After(costly ? clickExplodeTime : FreeExplodeTime, endAction);
    }

    public void Hide()
    {
        var group = Node.GetOrAdd<CanvasGroup>();
        // Takes effect at once, so a fading button cannot be pressed. StoryChoices may call Hide
        // twice on the same button.
        group.Interactable = false;
        group.FadeTo(0, HideSeconds).Ease(Ease.InOutCubic);
    }
}

/// <summary>Tells for a moment what a paid choice has brought about.</summary>
public sealed class StorySelectionResultUI : Component
{
    public Label text = null!;
    public Vector2 hideAnchoredPos = new(0, 40);
    public float showInterval = .6f, hideInterval = .6f, stayInterval = .6f;

    private Sequence? sequence;

    public void ShowText(string content, int contentId)
    {
        var group = Node.GetOrAdd<CanvasGroup>();
        text.Text = StoryUtils.Localized(contentId, content);
        Node.Active = true;
        // The last run ended moved away and transparent, so place, scale and alpha are all set
        // back.
        Node.AnchoredPosition = Vector2.Zero;
        Node.Scale = .1f;
        group.Alpha = 0;
        // The completion of an earlier run would switch the node off in the middle of the new
        // message.
        sequence?.Kill();
        sequence = Motion.Sequence().OwnedBy(this)
            .Append(Node.ScaleTo(1, showInterval).Ease(Ease.OutBack))
            .Join(group.FadeTo(1, showInterval).Ease(Ease.Linear))
            .Wait(stayInterval)
            .Append(Node.MoveTo(hideAnchoredPos, hideInterval, Space.Anchored).Ease(Ease.InOutCirc))
            .Join(group.FadeTo(0, hideInterval).Ease(Ease.Linear))
            .OnComplete(() => Node.Active = false);
    }
}
