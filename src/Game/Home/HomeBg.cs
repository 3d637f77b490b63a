namespace LumoGame;

/// <summary>
/// The home scene behind the hub: the chapter's picture, and the camera that shows the people and the room before it.
/// </summary>
public sealed class HomeBg : Component
{
    private const string ParticlesTemplate = "stage/ParticleManager";

    private static readonly PerGame<HomeBg?> instance = new();

    public Node Stage = null!;
    public Image BgImage = null!;

    /// <summary>Where the chapter's guests wait.</summary>
    public Node Wings = null!;

    public static HomeBg? Instance => instance.Value.OrNone();

    /// <summary>A level hides the stage.</summary>
    public static void ShowBg(bool show)
    {
        if (Instance is { } home) home.Stage.Active = show;
    }

    public void Cheer()
    {
        if (DressUpHelper.OnStage is { } person) person.Rejoice();
    }

    /// <summary>Shows another picture, if there is one of that name.</summary>
    public void ChangeWardrobeBg(string sprite)
    {
        if (sprite.Length == 0 || AssetUtility.LoadSpriteSync(sprite, fromSpritePath: true) is not { } picture) return;
        BgImage.Sprite = picture;
        BgImage.Enabled = true;
        BgImage.SetNativeSize();
    }

    protected override void OnCreated()
    {
        instance.Value = this;
        if (!ParticlesManager.Instance.Alive()) Node.App.Templates.Make(ParticlesTemplate);
    }

    // A room covers the picture whole, so that need not be painted.
    protected override void OnStarted()
    {
        if (!DressUpHelper.Rooms.Any()) ChangeWardrobeBg(DressUpManager.Instance.CurrentConfigModel.homePageBg);
    }
}
