/*
 * Plays the winnings of a level: copies of a coin or diamond drop in below the middle, rest, and
 * fly to the counter while a number counts up and follows. ShowRewardAnim picks counter, template
 * and side, then starts one Scatter timeline for each copy and a single CountAmount. These
 * timelines run independently, and showDone hangs on the copy with the highest index.
 */
namespace LumoGame;

public sealed partial class TrailPlayUI
{
    private const int CountingSound = 3013, LandingSound = 3012;
    private const float ScatterRest = .5f, CountTime = .97f;

    public Label textReward = null!;

    /// <summary>
    /// Scatters what a level has brought over the home screen, counts it up, and flies it to its counter.
    /// </summary>
    public void ShowRewardAnim(int rewardId, int rewardNum, Action? showDone = null)
    {
        var counters = RewardCounters.OfHub();
        // Without a living counter the target is null: the flight then ends at (0, 1), and CountIn
        // does nothing. An id other than the diamond's flies as coins.
        var (target, template, side) = rewardId switch
        {
            Constant.Item.Diamond when counters.Diamond.Alive() =>
                (counters.Diamond, TrailDiamondObj, new Vector2(-.5f, -1)),
            Constant.Item.Coin when counters.Coin.Alive() => (counters.Coin, TrailCoinObj, new Vector2(.5f, -1)),
            _ => (null, rewardId == Constant.Item.Diamond ? TrailDiamondObj : TrailCoinObj, Vector2.Zero),
        };
        var end = target.Alive() ? PlaceOf(target) : Vector2.UnitY;
        var fall = FlightLook.Named("win-falls");
        foreach (var index in Enumerable.Range(0, fall.copies))
            Scatter(template, side, end, fall.interval * index).Call(() =>
            {
                if (index % 2 == 0) Burst(template == TrailCoinObj ? boomCoin : boomDiamond, end);
                CountIn(target);
                GameEntry.Sound.PlayVariant(LandingSound, index);
                if (index == fall.copies - 1) showDone?.Invoke();
            });
        // The number stands .75 below the middle of the scattered copies: for coins they gather
        // around (1, -2) and it appears at (1, -2.75).
        CountAmount(rewardNum, 2 * side - new Vector2(0, .75f), end);
    }

    private Sequence Scatter(Node template, Vector2 side, Vector2 end, float wait)
    {
        var copy = Spawn(template, 2 * side + Node.App.Looks.InDisc() * new Vector2(.5f, .25f), shown: false);
        var landing = copy.WorldPosition - new Vector2(0, .15f);
        copy.Scale = .2f;
        return Timeline().Wait(wait).Call(() => copy.Active = true)
            .Append(copy.FlyTo("win-falls", landing))
            .Wait(ScatterRest)
            .Append(copy.FlyTo("win", end, over: side + new Vector2(0, .15f)))
            .Call(copy.Destroy);
    }

    private void CountAmount(int amount, Vector2 at, Vector2 end)
    {
        var text = Spawn(textReward.Node, at).Get<Label>()!;
        var flight = text.Node.FlyTo("win-amount", end);
        // Fading and shrinking take three quarters of the flight, so the number is gone before it
        // reaches the counter: a flight of .8 seconds leaves it invisible after .6.
        var fadeTime = .75f * flight.Length;
        GameEntry.Sound.PlaySound(CountingSound);
        Timeline().Append(text.DOIntText(0, amount, CountTime, "+{0}"))
            .Append(flight)
            .Join(text.FadeTo(0, fadeTime).Ease(Ease.InQuad))
            .Join(text.Node.ScaleTo(0, fadeTime).Ease(Ease.InQuad))
            .Call(text.Node.Destroy);
    }
}
