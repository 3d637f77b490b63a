namespace LumoGame;

public partial class BaseDialog
{
    private const float DimTime = .2f, DeepDim = .94f;

    private Backdrop? backdrop;

    /// <summary>Dims what lies behind, and keeps taps away from it.</summary>
    public bool DimBehind = true;

    /// <summary>Nearly hides what lies behind, for what has no panel of its own.</summary>
    public bool DimDeep;

    // It lies beside the form, so that it stands still while the dialog grows.
    private void ShowBackdrop()
    {
        if (!DimBehind) return;
        if (!backdrop.Alive())
        {
            var node = new Node($"{Name} Backdrop", Node.Parent);
            node.Fill();
            node.Add<Canvas>().OwnOrder = true;
            backdrop = node.Add<Backdrop>();
            if (DimDeep)
            {
                backdrop.Upper = backdrop.Upper with { A = DeepDim };
                backdrop.Lower = backdrop.Upper;
            }
        }
        backdrop.Node.SetParent(Node.Parent, keepWorld: false);
        // Straight below the form; one that lay below it already leaves a gap when it moves.
        backdrop.Node.SiblingIndex = Node.SiblingIndex - (backdrop.Node.SiblingIndex < Node.SiblingIndex ? 1 : 0);
        backdrop.Node.Active = true;
        backdrop.DimTo(1, DimTime);
    }

    protected void FadeBackdrop()
    {
        if (backdrop.Alive()) backdrop.FadeTo(0, FadeOutTime);
    }

    private void HideBackdrop()
    {
        if (backdrop.Alive()) backdrop.Node.Active = false;
    }

    protected override void OnDepthChanged(int uiGroupDepth, int depthInUIGroup)
    {
        base.OnDepthChanged(uiGroupDepth, depthInUIGroup);
        if (backdrop.Alive()) backdrop.Get<Canvas>()!.Order = Depth;
    }

    protected override void OnDestroyed()
    {
        if (backdrop.Alive()) backdrop.Node.Destroy();
        base.OnDestroyed();
    }
}
