namespace LumoGame;

/// <summary>The look of one tab, anywhere between plain and chosen.</summary>
public sealed class HubTabButton : Component
{
    private const float NormalWidth = 77.5f, SelectedWidth = 121, NormalIconScale = .8f, IconRise = 15;

    public Node Icon = null!, Lock = null!, RedHint = null!;
    public Label Text = null!;
    public string textKey = "";

    private float? iconRest;

    /// <summary>0 for a plain tab, 1 for the chosen one.</summary>
    public float Chosen { get; private set; }

    /// <summary>Its share of the bar, against the other tabs'.</summary>
    public float PreferredWidth => float.Lerp(NormalWidth, SelectedWidth, Chosen);

    public Button Button => Get<Button>()!;

    public void Grow(float chosen)
    {
        Chosen = chosen;
        iconRest ??= Icon.AnchoredPosition.Y;
        Icon.Scale = float.Lerp(NormalIconScale, 1, chosen);
        Icon.AnchoredPosition = Icon.AnchoredPosition with { Y = iconRest.Value + IconRise * chosen };
    }

    /// <summary>Only the chosen tab has one.</summary>
    public void ShowName(bool chosen)
    {
        Text.TextKey = textKey;
        Text.Node.Active = chosen;
    }

    public void RattleLock()
    {
        Lock.KillTweens(complete: true);
        Lock.ShakeAngle(.45f, 28);
    }
}
