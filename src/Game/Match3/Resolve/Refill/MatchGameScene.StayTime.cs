/*
 * Turns two falling candies into a pair of special pieces once the limit of the level is used up.
 * ReplaceTileOnStayTime only asks the experiment; GiveStayTimePair checks the tries and levels,
 * takes two cells from NewNeighbours and draws their pieces from StayTimePairs. The preferences
 * are written last, so a try that finds no neighbours does not use up the gift.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    // Where the level is kept in which the pair was last given: on a first try, on a third, and on any.
    private const string StayTimeTriggerLevel1 = "StayTime_Trigger_Level1",
        StayTimeTriggerLevel2 = "StayTime_Trigger_Level2";
    private const string LastStayTimeLevel = "Last_StayTime_Level";

    /// <summary>
    /// Percent is the weight in the draw; the weights add up to 100, so a color bomb is part of 40
    /// pairs in 100.
    /// </summary>
    private static readonly (int Percent, GeneratorType A, GeneratorType B)[] StayTimePairs =
    [
        (10, GeneratorType.ColorBomb, GeneratorType.RandomWrapped),
        (15, GeneratorType.ColorBomb, GeneratorType.RandomHorizontalStriped),
        (15, GeneratorType.ColorBomb, GeneratorType.RandomVerticalStriped),
        (20, GeneratorType.RandomHorizontalStriped, GeneratorType.RandomWrapped),
        (20, GeneratorType.RandomVerticalStriped, GeneratorType.RandomWrapped),
        (20, GeneratorType.RandomHorizontalStriped, GeneratorType.RandomVerticalStriped),
    ];

    public void ReplaceTileOnStayTime()
    {
        if (ABTestManager.Instance.HasStayTimeBooster()) GiveStayTimePair();
    }

    /// <summary>
    /// After the last move of a first or third try, two new neighbours fall in as a combo; never in two levels
    /// running.
    /// </summary>
    public void GiveStayTimePair()
    {
        // After a pair in level 7, level 8 gets none, but level 7 may still get another under the
        // other key.
        if (currentLimit > 0 || IsBonusLevel() || currentSelectLevel == PrefsUtils.GetInt(LastStayTimeLevel, -1) + 1)
            return;
        var key = currentFailTimes switch { 0 => StayTimeTriggerLevel1, 2 => StayTimeTriggerLevel2, _ => null };
        if (key is null || PrefsUtils.GetInt(key, -1) == currentSelectLevel
            || NewNeighbours() is not { Count: > 0 } neighbours)
            return;

        var (first, second) = neighbours.RandomOne();
        var (_, a, b) = StayTimePairs.ToList().GetRandom([.. StayTimePairs.Select(static pair => pair.Percent)]);
        // The first cell is the left or upper one, so without this swap a color bomb would only
        // land there.
        if (App.Current.Rules.Value < .5f) (a, b) = (b, a);
        ReplaceTile(first, [a]);
        ReplaceTile(second, [b]);
        PrefsUtils.SetInt(key, currentSelectLevel);
        PrefsUtils.SetInt(LastStayTimeLevel, currentSelectLevel);
    }

    /// <summary>
    /// The two offsets find each adjacent pair once, not again in reverse.
    /// </summary>
    private List<(Candy, Candy)> NewNeighbours()
    {
        var fresh = tiles.OfType<Candy>().Where(IsFallingIn).ToList();
        return
        [
            .. from a in fresh
               from b in fresh
               where (b.x - a.x, b.y - a.y) is (1, 0) or (0, 1)
               select (a, b),
        ];
    }

    private bool IsFallingIn(Candy candy) => candy.CanHorizontalOrVerticalMatch()
        && tilePathDic.GetValueOrDefault(candy) is { isNewTile: true, isFinish: false };
}
