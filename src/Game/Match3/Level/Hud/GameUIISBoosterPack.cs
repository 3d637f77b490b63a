namespace MatchGame.UI;

/// <summary>
/// The gift for wins in a row: a box jumps in, bursts open and throws its boosters onto candies. It removes itself.
/// </summary>
public sealed class GameUIISBoosterPack : Component
{
    private const string Flight = "streak-gift";
    private const float OpensAt = .85f, ThrowsAt = 1.45f, RiseTime = .3f;
    private const float FanRadius = 128, FanStep = .5f, PackTime = 2.3f;

    /// <summary>The box's opening; the boosters fan out around it.</summary>
    public Node mouth = null!;

    public Image[] items = [], box = [];

    /// <summary>The box's colour for one to five wins, as on the bar before the level. It is drawn in violet.</summary>
    public string[] tones = [];

    /// <summary>
    /// The call comes for each booster as it lands; the sequence ends after the last, and after the box has left.
    /// </summary>
    public Sequence Show(IReadOnlyList<(Candy Candy, BoosterType Type)> props, Action<Candy, BoosterType> landed)
    {
        var scene = MatchGameScene.Instance;
        var tone = tones[Math.Clamp(ConsecutiveSuccessContinue.Wins, 1, tones.Length) - 1];
        foreach (var part in box) part.Sprite = Node.App.Sprites.Get($"{part.Sprite!.Name}:violet>{tone}");
        var interval = FlightLook.Named(Flight).interval;
        SoundManager.instance.PlaySound("gift-in");
        var show = scene.attempt.Sequence().CallAt(OpensAt, static () => SoundManager.instance.PlaySound("gift-open"));
        foreach (var (index, (candy, type)) in props.Index())
        {
            var (item, angle) = (items[index].Node, (index - (props.Count - 1) / 2f) * FanStep);
            var cell = scene.BoardToInterface(scene.GetPosition(candy.x, candy.y), mouth);
            items[index].Sprite = GameUi.GetBoosterSprite(type);
            item.Scale = 0;
            show.CallAt(OpensAt, () => item.Active = true)
                .Insert(OpensAt, item.MoveTo(FanRadius * new Vector2(MathF.Sin(angle), MathF.Cos(angle)), RiseTime,
                    Space.Local).Ease(Ease.OutBack))
                .Insert(OpensAt, item.ScaleTo(1, RiseTime))
                .Insert(ThrowsAt + index * interval, item.FlyTo(Flight, cell, Space.Local).Call(() =>
                {
                    item.Active = false;
                    landed(candy, type);
                }));
        }
        return show.CallAt(Math.Max(PackTime, show.Length), Node.Destroy);
    }
}
