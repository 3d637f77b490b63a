namespace LumoGame;

public sealed partial class TrailPlayUI
{
    private const int RewardCopies = 8, CountingSound = 3013, LandingSound = 3012;
    private const float ScatterTime = .33f, ScatterRest = .5f, ReturnTime = .77f,
        CountTime = RewardCopies * .08f + ScatterTime;

    public Label textReward = null!;

    /// <summary>
    /// Scatters what a level has brought over the home screen, counts it up, and flies it to its counter.
    /// </summary>
    public void ShowRewardAnim(int rewardId, int rewardNum, Action? showDone = null)
    {
        var counters = RewardCounters.OfHub();
        var (target, template, side) = rewardId switch
        {
            Constant.Item.Diamond when counters.Diamond.Alive() =>
                (counters.Diamond, TrailDiamondObj, new Vector2(-.5f, -1)),
            Constant.Item.Coin when counters.Coin.Alive() => (counters.Coin, TrailCoinObj, new Vector2(.5f, -1)),
            _ => (null, rewardId == Constant.Item.Diamond ? TrailDiamondObj : TrailCoinObj, Vector2.Zero),
        };
        var end = target.Alive() ? PlaceOf(target) : Vector2.UnitY;
        foreach (var index in Enumerable.Range(0, RewardCopies))
            Scatter(template, side, end, index).Call(() =>
            {
                if (index % 2 == 0) Burst(template == TrailCoinObj ? boomCoin : boomDiamond, end);
                CountIn(target);
                GameEntry.Sound.PlayVariant(LandingSound, index);
                if (index == RewardCopies - 1) showDone?.Invoke();
            });
        CountAmount(rewardNum, 2 * side - new Vector2(0, .75f), end);
    }

    private Sequence Scatter(Node template, Vector2 side, Vector2 end, int index)
    {
        var copy = Spawn(template, 2 * side + Node.App.Looks.InDisc() * new Vector2(.5f, .25f), shown: false);
        var landing = copy.WorldPosition - new Vector2(0, .15f);
        copy.Scale = .2f;
        return Timeline().Wait(.06f * index).Call(() => copy.Active = true)
            .Append(copy.JumpTo(landing, .2f, 1, ScatterTime).Ease(Ease.OutCubic))
            .Join(copy.ScaleTo(1, ScatterTime))
            .Wait(ScatterRest)
            .Append(Arc(copy, landing, side + new Vector2(0, .15f), end, ReturnTime).Ease(Ease.InQuad))
            .Call(copy.Destroy);
    }

    private void CountAmount(int amount, Vector2 at, Vector2 end)
    {
        const float FadeTime = .75f * ReturnTime;
        var text = Spawn(textReward.Node, at).Get<Label>()!;
        GameEntry.Sound.PlaySound(CountingSound);
        Timeline().Append(text.DOIntText(0, amount, CountTime, "+{0}"))
            .Append(text.Node.MoveTo(end, ReturnTime).Ease(Ease.InCubic))
            .Join(text.FadeTo(0, FadeTime).Ease(Ease.InQuad))
            .Join(text.Node.ScaleTo(0, FadeTime).Ease(Ease.InQuad))
            .Call(text.Node.Destroy);
    }
}
