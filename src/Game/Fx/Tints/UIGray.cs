namespace LumoGame;

/// <summary>
/// Takes the colour from the images under its node; <see cref="CanvasGroup.Grey"/> greys texts and figures too.
/// </summary>
[StandsReady]
public sealed class UIGray : Component
{
    [LayoutSetting]
    public bool IsGray
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Node.Alive()) SetGray(value);
        }
    }

    public void SetGray(bool isGray)
    {
        foreach (var image in Node.FindAll<Image>(withHidden: true)) image.Grey = isGray;
    }

    protected override void OnCreated()
    {
        if (IsGray) SetGray(true);
    }
}

/// <summary>Switches every <see cref="UIGray"/> and text outline that was under its node when it was created.</summary>
[StandsReady]
public sealed class UIGrayGroup : Component
{
    private static readonly Color GrayOutline = Color.Parse("#5A5A5A");

    private List<UIGray>? grays;
    private Dictionary<Outline, Color> textsOutlineColor = [];

    public bool isGray { get; private set; }

    public void SetGray(bool gray)
    {
        isGray = gray;
        foreach (var one in Collect().Where(static one => one.Alive())) one.IsGray = gray;
        foreach (var (outline, own) in textsOutlineColor)
            if (outline.Alive()) outline.OutlineColor = gray ? GrayOutline : own;
    }

    protected override void OnCreated() => Collect();

    private List<UIGray> Collect()
    {
        if (grays is not null) return grays;
        textsOutlineColor = Node.FindAll<Outline>(withHidden: true).ToDictionary(one => one, one => one.OutlineColor);
        return grays = Node.FindAll<UIGray>(withHidden: true);
    }
}
