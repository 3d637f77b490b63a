/*
 * Gives the debug console its commands for jumping between levels, playing them automatically,
 * placing boosters and changing saved progress. Commands that act on the running level reach it
 * through Scene, which refuses with a FormatException when no level is being played; the others
 * write to managers or the store and work without one. The automatic test chains commands by
 * running their phrases, and boom hands over to the Blast coroutine, which keeps going until the
 * level is left or its loop flag is cleared.
 */
using static LumoGame.DebugDialog;

namespace MatchGame.Scenes;

/// <summary>What the console can do to the way through the levels, and to the one that is being played.</summary>
internal static class LevelCommands
{
    private const float EntryTime = 5, BlastPause = 4, ThrowersPause = 7;

    /// <summary>
    /// Looked up anew on each use, so a command gets the current level or an error for the console,
    /// not a stale scene.
    /// </summary>
    private static MatchGameScene Scene =>
        TileEntryManager.InTileGame ? MatchGameScene.Instance : throw new FormatException("No level is being played");

    /// <summary>Without a number, to the next one.</summary>
    [Command("level", "Go to level", LevelGroup)]
    private static void SkipLevel(int? number = null)
    {
        // With 41 as the last selected level, no number means 42. The range check follows before
        // anything is changed.
        number ??= PuzzleMatchManager.instance.lastSelectedLevel + 1;
        if (number < 1) throw new FormatException("Levels begin at 1");
        // The new level must be in force before the reload below, which then starts it; outside a
        // level the command stops after updating the home button.
        new Situation($"level {number}, losses 0").ApplyNow();
        LevelConfigManager.Instance.CatchReloadClone();
        if (UIManager.TryGetMainPageUI(out var hub)) hub.UpdateLevelButton();
        if (!TileEntryManager.InTileGame) return;
        GameEntry.UI.CloseUIForm(UIFormType.DebugDialog);
        Scene.ReloadScene();
    }

    [Command("play", "Start now", LevelGroup, Closes = true)]
    private static void DirectStartGame()
    {
        if (TileEntryManager.InTileGame) return;
        (TileEntryManager.Instance ?? throw new FormatException("Levels start from home")).EnterGame();
    }

    /// <summary>
    /// Zero and negative counts become 1, so the command can't leave the level without moves.
    /// </summary>
    [Command("moves", "Set moves", LevelGroup, Closes = true)]
    private static void ChangeMove(int count) => Scene.ResetMove(Math.Max(1, count));

    [Command("vip", "Crown the moves", LevelGroup, Closes = true)]
    private static void ShowVipIcons() => Scene.gameUi.ShowVipIcons();

    [Command("winnow", "Win now", LevelGroup, Closes = true)]
    private static void GameWin() => Scene.GoalsCompleteDone();

    [Command("autolevel", "Auto play to", LevelGroup, Closes = true)]
    private static void AutoBoom(int level)
    {
        // Target and state are set first, so that AutoMatch already finds them when it starts.
        Scene.AutoReachLevel = level;
        Scene.AutoMatchState = true;
        Scene.AutoMatch();
    }

    /// <summary>
    /// Scene is read before the coroutine is started, so without a level the error comes at once
    /// and nothing runs.
    /// </summary>
    [Command("boom", "Blast through to", LevelGroup, Closes = true)]
    private static void Boom(int level) => CoroutineHelper.Instance.Run(Blast(Scene, level));

    [Command("airtestautolevel", "Tests chapters, enters the level and blasts through to another", Closes = true)]
    private static void AirTestBoom(int level)
    {
        CommandLine.RunPhrase("autochapter");
        DirectStartGame();
        // Boom needs a running level, so its phrase wats five seconds for the entry to finish.
        CoroutineHelper.Instance.After(EntryTime, () => CommandLine.RunPhrase($"boom {level}"));
    }

    [Command("win", "The wins in a row")]
    private static void SetWinStreak(int count) => PuzzleMatchManager.WinStreakCount = count;

    /// <summary>
    /// Clamped to the range of the gift: 9 becomes 5, and -1 becomes 0.
    /// </summary>
    [Command("giftbox", "Gift box 0–5", LevelGroup)]
    private static void SetGiftBox(int wins) => ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount =
        Math.Clamp(wins, 0, ConsecutiveSuccessHelper.MostWins);

    /// <summary>
    /// The end must lie beyond the start; an equal level is refused too, and then nothing is set.
    /// </summary>
    [Command("cycle", "Cycle ends at", LevelGroup)]
    private static void SetMaxLevel(int level) => LevelConfigManager.Instance.SetMaxCycleLevelIndex(
        level > LevelConfigManager.LevelCircleStartIndex ? level
        : throw new FormatException($"The cycle begins at {LevelConfigManager.LevelCircleStartIndex}"));

    [Command("resetguides", "Reset guides", LevelGroup, Closes = true, Deletes = true)]
    private static void ResetLevelGuide()
    {
        var store = App.Current.Store;
        // The matching keys are copied into a list first, because deleting while the store's keys
        // are being enumerated could break the loop.
        foreach (var key in store.Keys.Where(static key => key.StartsWith(MatchGuideManager.SAVE_GUIDE_PARAM)).ToList())
            store.Delete(key);
    }

    [Command("exp", "The levels' experiment; 0 for none")]
    private static void SetExperiment(int number)
    {
        var config = LevelConfigManager.Instance.localConfig;
        config.exp = number;
        // Any number but 0 also turns the new version on; 0 turns it off and resets the big
        // interface switch.
        config.is_new_version = number != 0;
        if (number == 0) PrefsUtils.SetInt("IsThreeMatchBigUI", 0);
    }

    [Command("real", "1: levels have the moves of their files")]
    private static void UseFileLimits(int on) =>
        PrefsUtils.SetInt(LevelStrategyManager.FileLimitSwitch, on != 0 ? 1 : 0);

    [Command("put-row", "Put row blast", LevelGroup, Closes = true)]
    private static void AddBoardHorizontalBomb() => Aim(BoosterType.BoardHorizontalBomb);

    [Command("put-column", "Put column blast", LevelGroup, Closes = true)]
    private static void AddBoardVerticalBomb() => Aim(BoosterType.BoardVerticalBomb);

    [Command("put-bomb", "Put bomb", LevelGroup, Closes = true)]
    private static void AddBoardRoundBomb() => Aim(BoosterType.BoardRoundBomb);

    [Command("put-colour", "Put colour bomb", LevelGroup, Closes = true)]
    private static void AddBoardColorBomb() => Aim(BoosterType.BoardColorBomb);

    [Command("put-flyer", "Put flyer", LevelGroup, Closes = true)]
    private static void AddBoardFlyBomb() => Aim(BoosterType.BoardFlyBomb);

    private static void Aim(BoosterType type) => Scene.EnableBoosterMode(new FakeBuyBoosterButton(type));

    private static IEnumerable<Wait> Blast(MatchGameScene scene, int level)
    {
        // Setting the flag here starts the loop, and clearing it from elsewhere ends it after the
        // current pause.
        for (scene.Test_Loop = true; TileEntryManager.InTileGame && scene.Test_Loop;)
        {
            scene.FullScreen(level);
            // Checked anew after each blast, as the board changes: a shoe box or phonograph on it
            // stretches the pause from 4 to 7 seconds.
            var hasThrowers = scene.tiles.Exists(static tile => tile is SpawnShoeBox or Phonograph);
            yield return Wait.Seconds(hasThrowers ? ThrowersPause : BlastPause);
        }
        scene.Test_NoEndGame = false;
        DebugLogHelper.LogCommond($"blasted through to {level}");
    }
}
