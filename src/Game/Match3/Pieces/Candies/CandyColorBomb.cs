namespace MatchGame.Common;

/// <summary>Clears every candy of one colour.</summary>
public sealed class CandyColorBomb : Tile, ISpecialPiece
{
    private const int OverLightning = 345;

    private Glow glow;

    /// <summary>The colour it was made of. It is not shown, for alone the bomb takes the commonest.</summary>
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
        bombfxTrans!.Active = isExploded = generateByBooster = false;
    }

    public void SetColor(CandyColor madeOf) => color = madeOf;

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
