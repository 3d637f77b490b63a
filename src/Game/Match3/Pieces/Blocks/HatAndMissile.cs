namespace MatchGame.Common;

/// <summary>The first hit shows which special piece it holds, the second leaves that in its cell.</summary>
public sealed class MagicHat : MovableBlock
{
    /// <summary>Its prize, and the picture of it: 0 a striped piece, 1 a wrapped one.</summary>
    public int randomType { get; private set; }

    protected override bool ExtraDestroyLimit(BlockHit hit) => !hit.IsLightningBeside;

    protected override void HandOver(Block next)
    {
        var hat = (MagicHat)next;
        hat.randomType = Node.App.Rules.Range(0, 2);
        hat.mainSprite!.Sprite = hat.changeSprites[hat.randomType];
    }

    protected override void OnBroken()
    {
        var prize = (SpecialCandy)(randomType != 0 ? scene.CreateWrappedTile(x, y)
            : Node.App.Rules.Range(0, 2) == 1 ? scene.CreateHorizontalStripedTile(x, y)
            : scene.CreateVerticalStripedTile(x, y));
        scene.HandOverPath(this, prize);
        prize.newCandyProtected = true;
        prize.Trigger("Grow");
    }
}

/// <summary>
/// Fireworks: the first hit lights them, at the second three rockets look for targets as fly pieces do.
/// </summary>
public sealed class Missile : MovableBlock
{
    private const int Rockets = 3;

    protected override void OnBroken()
    {
        SoundManager.instance.PlaySound("CandyWrap");
        scene.BuzzRootObject(Tremor.Jolt);
        for (var i = 0; i < Rockets; i++)
            scene.LaunchFly(Node.WorldPosition, floorEffect: false, scene.ApplyGravity, scene.fxPool.rocketPool);
    }
}
