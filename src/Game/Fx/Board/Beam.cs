namespace MatchGame.Common;

/// <summary>
/// The light of a striped candy: two heads race apart as fast as its line clears cells, and the band between them
/// thins away.
/// </summary>
public sealed class Beam : Component
{
    private const float Speed = MatchGameScene.tileW / StripedCandyExtension.SecondsPerCell;

    /// <summary>Each flies to its own right.</summary>
    public Node[] heads = [];

    public Line band = null!;

    /// <summary>The band's thickness over the seconds.</summary>
    public Curve swell = null!;

    private float age;

    protected override void OnEnabled() => Show(age = 0);

    protected override void OnUpdate() => Show(age += Node.App.Clock.Delta);

    private void Show(float seconds)
    {
        var reach = seconds * Speed;
        foreach (var head in heads) head.LocalPosition = new Vector2(reach, 0);
        band.Points[0].X = -reach;
        band.Points[1].X = reach;
        band.Thickness = swell.At(seconds);
    }
}
