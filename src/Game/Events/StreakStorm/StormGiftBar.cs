/*
 * Shows how far the score is towards the next gift, and animates a gain across several gifts. Show
 * reads the ladder and draws a state at once. Run calls it for the old score, then chains a Fill
 * and a Pop for each gift passed and a last Fill for the rest. ShowGift changes the picture within
 * each pop.
 */
namespace LumoGame;

/// <summary>The gloves on the way to the next gift, and that gift.</summary>
public sealed class StormGiftBar : Component
{
    private const string TextNext = "1024402", TextAllReached = "1020601";
    private const int LevelUpSound = 3055;
    private const float RunTime = .6f, AllLapsTime = 2.4f, LastRunTime = .9f;

    public CountBar Bar = null!;
    public Image Img_ScoreReward = null!;
    public Label Txt_ScoreReward = null!, Heading = null!;
    public Node Gift = null!, Spark = null!;

    private RewardLadder ladder = new([]);

    public void Show(int score)
    {
        ladder = StreakStormManager.GetLadder();
        var (reached, count, goal) = ladder.Locate(score);
        Gift.Scale = 1;
        Spark.Active = false;
        Bar.Show(count, goal);
        ShowGift(reached);
    }

    /// <summary>
    /// Shows the first score at once, and runs to the second; each gift on the way pops and makes room.
    /// </summary>
    public Sequence Run(int oldScore, int score)
    {
        // Must come first: it loads the ladder that the lines below search.
        Show(oldScore);
        var run = Motion.Sequence();
        var (first, from, _) = ladder.Locate(oldScore);
        var (last, count, goal) = ladder.Locate(score);
        // Only the first lap starts from the old count. From 3 of 5 to 2 of 10 in the next step,
        // the bar fills 3 to 5, pops, then runs 0 to 2.
        for (var step = first; step < last; step++, from = 0)
        {
            var need = ladder.Steps[step].Need;
            // Up to four laps take 0.6 seconds each; more share 2.4, so eight take 0.3 each.
            run.Append(Fill(from, need, need, Math.Min(RunTime, AllLapsTime / (last - first)))).Append(Pop(step + 1));
        }
        if (last < ladder.Steps.Count) run.Append(Fill(from, count, goal, last > first ? LastRunTime : RunTime));
        return run;
    }

    private Tween Fill(int from, int to, int goal, float time) =>
        Motion.Float(from, to, time, count => Bar.Show(count, goal));

    private Sequence Pop(int next)
    {
        var pop = Motion.Sequence().Call(() =>
        {
            // Switched off and on again to restart the effect if the last pop left it active.
            Spark.Active = false;
            Spark.Active = true;
            GameEntry.Sound.PlaySound(LevelUpSound);
        }).Append(Gift.ScaleTo(1.3f, .15f));
        // Shrinks only if another gift follows, to hide the change of picture; the last gift stays
        // large and then settles.
        if (next < ladder.Steps.Count) pop.Append(Gift.ScaleTo(.5f, .15f));
        return pop.Call(() => ShowGift(next)).Append(Gift.ScaleTo(1, .2f).Ease(Ease.OutBack));
    }

    private void ShowGift(int step)
    {
        // Past the end the last gift stays in view. An empty ladder gives index -1, hence no
        // picture and an empty text.
        var gift = ladder.Steps.ElementAtOrDefault(Math.Min(step, ladder.Steps.Count - 1));
        Img_ScoreReward.Sprite = gift?.Picture;
        Txt_ScoreReward.Text = gift?.Amount ?? "";
        Heading.TextKey = step < ladder.Steps.Count ? TextNext : TextAllReached;
    }
}
