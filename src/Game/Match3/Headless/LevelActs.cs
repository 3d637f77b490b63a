/*
 * Turns the words of a script into play. An act either does its work at once or yields the words
 * of further acts, and an empty string stands for a turn in which nothing is asked and a condition
 * is looked at again. The acts that win or lose are built from the small ones: they get the lesson
 * out of the way, set the moves, then let the play act tap what MoveJudge rates highest.
 */
namespace MatchGame.Headless;

/// <summary>What a script can do in a level.</summary>
internal static class LevelActs
{
    /// <summary>More than any level takes: a board that something covers must not be tapped for ever.</summary>
    private const int MostTaps = 300;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    /// <summary>
    /// Whether a level is open is asked first, so the scene is consulted only inside one.
    /// </summary>
    private static bool IsPlaying => TileEntryManager.InTileGame && Scene.CheckProcedure(GameProcedure.Playing);

    [Act("start", "from home through the start dialog to the board")]
    private static IEnumerable<string> Start()
    {
        yield return "tap 3MatchBtn";
        yield return "tap PlayButton";
        while (!IsPlaying) yield return "";
    }

    [Act("next", "opens the start dialog as for a player who goes straight on")]
    private static void Next() => ThreeMatchUtils.GotoCandySceneOrOpenGoalDialog(LevelGoalDialogData.Next);

    [Act("win", "plays the level with moves to spare, up to the win dialog")]
    private static IEnumerable<string> Win() => ["lesson", "moves 99", "play", "until BtnHome"];

    [Act("win-at-once", "ends the level as won, whatever its goals")]
    private static IEnumerable<string> WinAtOnce()
    {
        yield return "lesson";
        yield return "moves 1";
        // Runs only when the sequence is resumed after its second word, so the lesson and the move
        // count come before the goals are declared done.
        Scene.GoalsCompleteDone();
        yield return "until BtnHome";
    }

    [Act("lose", "runs out of moves")]
    private static IEnumerable<string> Lose() => ["lesson", "moves 1", "play", "until PlayOnButton"];

    [Act("quit", "leaves the level by its menu")]
    private static IEnumerable<string> Quit(Script script)
    {
        foreach (var act in (string[])["lesson", "tap settingBtn", "tap leaveBtn", "until ConfirmButton"])
            yield return act;
        // One press need not close the dialog, so the button is looked up anew on each turn until
        // no such dialog is open.
        while (GameEntry.UI.GetForms<ExitGameDialog>().Any())
        {
            if (ButtonOf(UIFormType.QuitGameDialog, "ConfirmButton") is { } leave) script.TryTap(leave);
            yield return "";
        }
    }

    [Act("turn-to", "in the quit dialog or the continue offer: turns the pages of what a loss costs, up to a node")]
    private static IEnumerable<string> TurnTo(string node)
    {
        // The node is looked for before each tap, so a page that already shows it is left as it
        // is.
        while (!GameEntry.UI.GetForms<BaseDialog>().Any(form => form.Node.Descendant(node) is { ActiveInTree: true }))
            yield return "tap CloseButton";
    }

    [Act("moves", "sets the moves that are left")]
    private static void SetMoves(int count)
    {
        Scene.currentLimit = count;
        Scene.UpdateLimitText();
    }

    /// <summary>
    /// Takes at most one step a call and answers false after it, so the caller has to come back.
    /// True means that no dialog or step is pending, the guide flag is down and the board is at
    /// rest.
    /// </summary>
    [Act("lesson", "follows the level's lesson, if it has one")]
    private static bool FollowLesson(Script script)
    {
        if (!IsPlaying) return false;
        if (ButtonOf(UIFormType.BoosterUseGuideDialog, "Face") is { } tool) script.TryTap(tool);
        else if (ButtonOf(UIFormType.FirstHardLevelTipDialog, "TapToContinue") is { } goOn) script.TryTap(goOn);
        else if (script.App.Shown("goOn") is { } hello) script.TryTap(hello);
        else if (Scene.guideManager.currentStepData is not { } step)
            return !Scene.GetFlag(Flag.OnCandyGuide) && Scene.IsAtRest;
        else if (!step.WantsTap) script.TryTap(Scene.guideManager.candyGuideTips!.continueBtnObj.Node);
        else if (Scene.IsAtRest) Tap(script, Scene.GetXYByIndex(step.swapTileIndexA));
        return false;
    }

    [Act("play", "takes the best tap until the level is over, or so many times")]
    private static IEnumerable<string> Play(Script script, int taps = MostTaps)
    {
        while (taps > 0 && !(TileEntryManager.InTileGame && Scene.IsGameFinish()))
        {
            // The judge is built anew for each tap, because it settles the open goals and the last
            // targets when it is constructed.
            if (FollowLesson(script) && new MoveJudge(Scene).Moves() is { Count: > 0 } moves)
            {
                Tap(script, moves.MaxBy(static move => move.Worth).Tap);
                // Only taps on a move count; turns spent on the lesson or on waiting for the board
                // are free.
                taps--;
            }
            yield return "";
        }
    }

    private static Node? ButtonOf(UIFormType form, string name) =>
        GameEntry.UI.GetUIForm(form) is { } open ? open.Node.Descendant(name) : null;

    private static void Tap(Script script, Cell cell) =>
        script.Tap(Scene.mainCamera.WorldToScreen(Scene.GetPosition(cell.x, cell.y)));
}
