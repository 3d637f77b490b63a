namespace LumoGame;

/// <summary>A cost leaves in a straight line, a gain arrives on a bow, an extra jumps out first.</summary>
public enum AnimationType { Consume, NotConsume, ExtraCoin }

public sealed partial class TrailPlayUI
{
    private const float GroupTime = .7f, ExtraTime = 1.2f, Bow = -2, Hold = 1;
    private const int ArrivalSound = 2004;

    public Node trailGotCoin = null!, trailGotDiamond = null!, trailGotSliverCoin = null!, trailGotCrystalCoin = null!;
    public Node trailGotMoney = null!, trailGotPhotoPieces = null!, TrailCoinObj = null!, TrailDiamondObj = null!;
    public Node boomCoin = null!, boomTaskCoin = null!, boomDiamond = null!;

    public void ShowCoin(Node from, Node to, bool consume, Action? completionBlock = null,
        bool sound = true, float moveOffset = Bow, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotCoin, boomCoin, PlaceOf(from), to, GroupTime, TypeOf(consume), completionBlock, sound,
            ReachTargetBlock, moveOffset);

    public void ShowDiamond(Node from, Node to, bool consume, Action? completionBlock = null,
        bool sound = true, float moveOffset = Bow, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotDiamond, boomDiamond, PlaceOf(from), to, GroupTime, TypeOf(consume), completionBlock,
            sound, ReachTargetBlock, moveOffset);

    public void ShowTaskCoin(Node from, Node to, bool consume, Action? completionBlock = null,
        bool sound = true, float moveOffset = Bow, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotCoin, boomTaskCoin, PlaceOf(from), to, GroupTime, TypeOf(consume), completionBlock, sound,
            ReachTargetBlock, moveOffset);

    public void ShowPieces(Node from, Node to, bool consume, Action? completionBlock = null,
        bool sound = true, float moveOffset = Bow, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotPhotoPieces, boomDiamond, PlaceOf(from), to, GroupTime, TypeOf(consume), completionBlock,
            sound, ReachTargetBlock, moveOffset);

    public void ShowMoney(Node from, Node to, bool consume, Action? completionBlock = null,
        bool sound = true, float moveOffset = Bow, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotMoney, boomDiamond, PlaceOf(from), to, GroupTime, TypeOf(consume), completionBlock, sound,
            ReachTargetBlock, moveOffset);

    public void ShowSliverCoin(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true) =>
        ShowMultiObj(trailGotSliverCoin, boomCoin, PlaceOf(from), to, GroupTime, TypeOf(consume),
            completionBlock, sound);

    public void ShowCrystal(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true) =>
        ShowMultiObj(trailGotCrystalCoin, boomCoin, PlaceOf(from), to, GroupTime, TypeOf(consume),
            completionBlock, sound);

    public void ShowExtraCoinAni(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true,
        Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(TrailCoinObj, null, PlaceOf(from), to, ExtraTime, AnimationType.ExtraCoin, completionBlock, sound,
            ReachTargetBlock);

    public void ShowExtraDiamondAni(Node from, Node to, bool consume, Action? completionBlock = null,
        bool sound = true, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(TrailDiamondObj, null, PlaceOf(from), to, ExtraTime, AnimationType.ExtraCoin, completionBlock,
            sound, ReachTargetBlock);

    public void ShowFIshAni(Node TrailFishObj, Node from, Node to, float duration, Action? completionBlock = null,
        bool sound = true, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(TrailFishObj, null, PlaceOf(from), to, duration, AnimationType.NotConsume, completionBlock, sound,
            ReachTargetBlock);

    /// <summary>
    /// Flies several copies one after another. Every arrival is told by its number; the end comes a while after the
    /// last.
    /// </summary>
    public static void ShowMultiObj(Node origin, Node? boom, Vector2 from, Node to, float time,
        AnimationType animationType,
        Action? completionBlock = null, bool sound = true, Action<int>? ReachTargetBlock = null, float moveOffest = Bow)
    {
        var overlay = Instance;
        var (end, group, arrived) = (overlay.PlaceOf(to), overlay.Timeline(), 0);
        var count = animationType switch { AnimationType.Consume => 4, AnimationType.NotConsume => 6, _ => 3 };
        foreach (var index in Enumerable.Range(0, count))
        {
            var copy = overlay.Spawn(origin, from, shown: false);
            var (wait, way) = animationType switch
            {
                AnimationType.Consume => (index * .1f, copy.MoveTo(end, time).Ease(Ease.Linear)),
                AnimationType.NotConsume =>
                    (index * .15f, Arc(copy, from, BezierUtils.CalcControlPos(from, end, moveOffest), end, time)
                        .Ease(Ease.Linear)),
                _ => JumpOutAndFly(copy, from, end, time),
            };
            group.Insert(0,
                Motion.Sequence().Wait(wait).Call(() => copy.Active = true).Append(way).Call(() => Arrive(copy, index))
                .Wait(index < count - 1 ? Hold : 0));
        }
        if (completionBlock is not null) group.OnComplete(completionBlock);

        void Arrive(Node copy, int index)
        {
            copy.Destroy();
            // Each rings a step higher than the one before.
            if (sound) GameEntry.Sound.PlayVariant(ArrivalSound, arrived);
            if (index == 0) overlay.Raise(to, Hold);
            overlay.Burst(boom, end);
            if (animationType == AnimationType.NotConsume) overlay.CountIn(to);
            ReachTargetBlock?.Invoke(arrived);
            arrived++;
        }
    }

    private static AnimationType TypeOf(bool consume) => consume ? AnimationType.Consume : AnimationType.NotConsume;

    private static Tween Arc(Node copy, Vector2 from, Vector2 over, Vector2 to, float time) =>
        copy.Follow(BezierUtils.GetBeizerList(from, over, to, CurveSegments), time, smooth: false);

    private static (float Wait, Tween Way) JumpOutAndFly(Node copy, Vector2 from, Vector2 to, float time)
    {
        var spot = copy.App.Looks.InDisc();
        var landing = from + new Vector2(spot.X, -1.2f * MathF.Abs(spot.Y) - .3f);
        copy.Scale = .8f;
        return ((spot.X + 1) * .2f, Motion.Sequence()
            .Append(copy.JumpTo(landing, .5f, 1, time * .2f).Ease(Ease.OutCubic))
            .Append(copy.MoveTo(to, time * .8f).Ease(Ease.InCubic))
            .Join(copy.ScaleTo(1, time * .8f)));
    }

    private void CountIn(Node? target) => Bump(target, 1.2f, .05f, .1f);
}
