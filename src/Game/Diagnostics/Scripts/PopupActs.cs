/*
 * Leads a script through popups between hub and level. AnswerAll watches the clock itself, while
 * the other acts mostly string together commands. Each act that answers makes its own
 * PopupAnswers, which remembers what was tapped, and being in a level or not decides when the
 * loops end.
 */
namespace LumoGame;

/// <summary>Gets from one level to the next, whatever comes up on the way.</summary>
internal static class PopupActs
{
    private const float Calm = .8f;

    private static bool InLevel => TileEntryManager.InTileGame;

    private static bool RewardsArrive => TileEntryManager.Instance is { IsDialogCheckDone: false };

    [Act("answer-all",
        "answers every popup and guide until the hub is calm or a level is on; fails if two come at once")]
    private static IEnumerable<string> AnswerAll(Script script)
    {
        var (answers, clock) = (new PopupAnswers(script), script.App.Clock);
        // Two deadlines run side by side: one spaces the answers, the other tells how long nothing
        // has been open or on its way.
        var (nextAnswer, calmAt) = (clock.Now + Calm, clock.Now + Calm);
        while (!InLevel)
        {
            // A new popup puts the next answer off by .8 seconds, so it is not tapped the moment
            // it opens.
            if (answers.SeesNew()) nextAnswer = clock.Now + Calm;
            if (RewardsArrive || PopupAnswers.Open.Count > 0) calmAt = clock.Now + Calm;
            else if (clock.Now >= calmAt && script.App.AllShown("3MatchBtn").Any(Script.Answers)) yield break;
            if (clock.Now >= nextAnswer)
            {
                // Does nothing when no popup is open.
                answers.Answer();
                nextAnswer = clock.Now + Calm;
            }
            yield return "";
        }
    }

    [Act("go-on", "answers all that waits at home, starts the next level, and turns down the help that it offers")]
    private static IEnumerable<string> GoOn(Script script)
    {
        yield return "answer-all";
        // The tap may bring up another popup instead of the level, so both steps repeat until the
        // level is on.
        while (!InLevel)
        {
            yield return "tap 3MatchBtn";
            yield return "answer-all";
        }
        yield return "lesson";
        yield return "wait 1";
        for (var answers = new PopupAnswers(script); PopupAnswers.Open.Count > 0; answers.Answer())
            yield return "wait .5";
    }

    [Act("come-home", "after the last tap in a level: answers what stands between it and the hub")]
    private static IEnumerable<string> ComeHome(Script script)
    {
        for (var answers = new PopupAnswers(script); InLevel;)
        {
            yield return "wait .5";
            // The level may have ended during the wait; what is open then belongs to the hub and
            // is left alone.
            if (InLevel) answers.Answer();
        }
    }

    /// <summary>
    /// Each round starts and ends at the hub, so rounds can follow one another: a count of 2 yields
    /// ten commands.
    /// </summary>
    [Act("win-levels", "wins so many levels at once, and answers all that comes between them")]
    private static IEnumerable<string> WinLevels(int count = 1) =>
        Enumerable.Repeat<string[]>(["go-on", "gathered 45", "win-at-once", "tap BtnHome", "come-home"], count)
            .SelectMany(static acts => acts);
}
