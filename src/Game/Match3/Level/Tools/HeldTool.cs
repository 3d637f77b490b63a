namespace MatchGame.UI;

/// <summary>A tool's button once more, shining, over whatever darkens the bar.</summary>
public sealed class HeldTool : Component
{
    public Image face = null!, icon = null!;
    public Node stock = null!;
    public Label amount = null!;

    private BoosterBtn? original;

    public void Show(BoosterBtn button)
    {
        original = button;
        face.Sprite = button.Get<Image>()!.Sprite;
        icon.Sprite = button.boosterIcon.Sprite;
        stock.Active = button.amountGroup.Active;
        amount.Text = button.amountText.Text;
        OnLateUpdate();
    }

    // The bar may still slide in, and the window may change its shape.
    protected override void OnLateUpdate()
    {
        if (original.Alive())
            Node.LocalPosition = Node.Parent!.FromScreen(original.Node.ToScreen(original.Node.Rect.Center));
    }
}
