namespace MatchGame.Common;

/// <summary>Clears every candy of one colour.</summary>
public sealed class CandyColorBomb : Tile, ISpecialPiece
{
    private const int OverLightning = 345;

    /// <summary>By colour: the candy in its <see cref="window"/>.</summary>
    public Sprite[] candySprite = [];

    public Inlay window = null!;

    private Glow glow;

    /// <summary>The colour that it shows, and strikes together with a fly piece; else it takes the commonest.</summary>
    public CandyColor color { get; private set; }

    public bool isExploded { get; set; }

    public bool generateByBooster { get; set; }

    public bool newCandyProtected { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        glow = new Glow(bombfxTrans);
    }

    public override void Init()
    {
        base.Init();
        SetColor(color);
        bombfxTrans!.Active = isExploded = generateByBooster = false;
    }

    public void SetColor(CandyColor shown)
    {
        color = shown;
        window.Picture = candySprite[(int)shown];
    }

    /// <summary>Swells and whirls for as long as it strikes.</summary>
    public void Charge()
    {
        mainSprite!.Order = OverLightning;
        Trigger("Charge");
    }

    public override void OnGravityEnd() => newCandyProtected = false;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        newCandyProtected = false;
    }

    public override void UpdateLayerOrder()
    {
        var order = GetSortOrder() + (this.IsCovered() ? 0 : TileSetting.TileLayerSortOrderSpeace);
        mainSprite!.Order = order;
        glow.PutBehind(order);
    }
}
