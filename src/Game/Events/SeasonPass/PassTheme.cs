namespace LumoGame;

/// <summary>The look of a season; the four come round in turn.</summary>
public sealed record PassTheme(string Name, string Ribbon, int Rim, int Ground, string Badge)
{
    public static readonly IReadOnlyList<PassTheme> All =
    [
        new("Park", "interface/ribbon-gold", Rim: 0x8F4C06, Ground: 0x8545C2, Badge: "violet"),
        new("Painting", "parts/ribbon", Rim: 0x7D0F47, Ground: 0x1799AE, Badge: "aqua"),
        new("Toy", "interface/ribbon-aqua", Rim: 0x0A5674, Ground: 0xCC3A78, Badge: "rose"),
        new("Date", "interface/ribbon-violet", Rim: 0x3B1B8C, Ground: 0x3C48B4, Badge: "navy"),
    ];

    public static PassTheme Current => All[AmorelSeasonManager.Instance.GetTaskTheme()];

    public static PassTheme Last => All[(AmorelSeasonManager.Instance.GetTaskTheme() + All.Count - 1) % All.Count];
}

/// <summary>Dresses a screen of the pass for the running season, whenever that is shown.</summary>
public sealed class PassLook : Component
{
    public Image? Scene;
    public Image Ribbon = null!;
    public Image[]? Ground;

    public void Dress(PassTheme theme)
    {
        var sprites = Node.App.Sprites;
        if (Scene.Alive()) Scene.Sprite = sprites.Get($"art/events/pass/{theme.Name.ToLowerInvariant()}");
        Ribbon.Sprite = sprites.Get("art/" + theme.Ribbon);
        Ribbon.Node.Find<Outline>(withHidden: true)!.OutlineColor = theme.Rim.ToColor();
        foreach (var ground in Ground ?? []) ground.Color = theme.Ground.ToColor();
    }

    protected override void OnEnabled()
    {
        // The gallery has no game around it.
        if (GameEntry.Setting.Alive()) Dress(PassTheme.Current);
    }
}
