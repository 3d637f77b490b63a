namespace MatchGame.Common;

/// <summary>A block in the colour of a candy: of the groups beside it, only those of that colour harm it.</summary>
public interface IColorBox
{
    CandyColor candyColor { get; }

    void SetBoxColor(CandyColor color);
}

/// <summary>A gift box, which stays in its cell.</summary>
public sealed class ColorBoxBlock : SpecialBlock, IColorBox
{
    public CandyColor candyColor { get; private set; }

    public void SetBoxColor(CandyColor color) => this.ChangeSprite(candyColor = color);

    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at)
    {
        if (nextStage is null) pool.TryCreateColorBoxFinalExplosion(candyColor, at);
        else pool.GetColorBoxPool(candyColor).Play(at);
    }

    protected override bool ExtraDestroyLimit(BlockHit hit) => this.Accepts(hit);

    protected override void HandOver(Block next) => ((IColorBox)next).SetBoxColor(candyColor);
}

/// <summary>A bunch of balloons, which falls.</summary>
public sealed class MovableColorBoxBlock : MovableBlock, IColorBox
{
    public CandyColor candyColor { get; private set; }

    public void SetBoxColor(CandyColor color) => this.ChangeSprite(candyColor = color);

    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at) =>
        (nextStage is null ? pool.GetColorBalloonFinalExplosionPool(candyColor) : pool.GetColorBoxPool(candyColor))
            .Play(at);

    protected override bool ExtraDestroyLimit(BlockHit hit) => this.Accepts(hit);

    protected override void HandOver(Block next) => ((IColorBox)next).SetBoxColor(candyColor);
}

internal static class ColorBoxRules
{
    public static bool Accepts(this IColorBox box, BlockHit hit) =>
        hit is not { isNeighbourEffect: true, ruinNeighbourTile: Candy candy }
            || (candy.color == box.candyColor && candy.CanHorizontalOrVerticalMatch());

    /// <summary>The candy on its label tells the colour by its shape too.</summary>
    public static void ChangeSprite(this Block box, CandyColor color)
    {
        box.mainSprite!.Sprite = box.changeSprites[(int)color];
        box.mainSprite.Get<Inlay>()!.Picture = CandyArt.Of(color);
    }
}
