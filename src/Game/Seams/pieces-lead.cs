/*
 * Gives candies a colour and a matching rule that subclasses may override, and tiles a motion
 * trigger without effect.
 */
namespace MatchGame.Common;

public partial class Candy : Tile
{
    public CandyColor color;

    public virtual bool CanHorizontalOrVerticalMatch() => true;
}

public sealed partial class Curtain : Component;

public sealed partial class MatchTilePool : Component;

public sealed partial class MatchEffectPool : Component;

public abstract partial class Tile
{
    public void Trigger(string motion) { }
}
