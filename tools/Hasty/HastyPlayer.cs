namespace Tools;

/// <summary>
/// Plays a level with quick hands: she taps while pieces fall and fly, takes tools, opens the menu and buys moves.
/// After each burst the board must come to rest with nothing lost.
/// </summary>
internal sealed partial class HastyPlayer
{
    /// <summary>All tools are open, and the light ball may shine.</summary>
    public const string Situation = "level 200, day 9";

    private const int MixedNumber = 150, MostBursts = 250, Tools = 5, Riches = 100_000;
    private const float LongestWait = 20, DialogTime = .6f;

    private static readonly BoosterType[] gifts =
    [
        BoosterType.BoardHorizontalBomb, BoosterType.BoardVerticalBomb, BoosterType.BoardRoundBomb,
        BoosterType.BoardColorBomb,
    ];

    private readonly BoardHost board;
    private readonly int number, seed;
    private readonly Random chance;

    private MatchGameScene Scene => board.Scene;

    private bool HasLeft => !TileEntryManager.InTileGame;

    /// <summary>The faults that came up first; none when the level was won or left.</summary>
    public List<string> Play()
    {
        foreach (var gift in gifts)
            if (OneIn(6)) BoosterHelper.AddFreeBoardBooster(gift);
        BoosterHelper.AddStep5Booster = OneIn(4);
        SuperLightBallManager.Instance.TotalSuccessCount = OneIn(4) ? 10 : 0;
        App.Current.Store.SetInt(MatchGuideManager.SAVE_GUIDE_PARAM + number, 0);
        var withLesson = OneIn(2);
        board.Start(number, seed, withLesson);
        return withLesson && !PlayLesson()
            ? [$"the lesson stops at step {Scene.guideManager.stepIndex}"]
            : PlayOn();
    }

    /// <summary>Plays a random board on which two kinds of obstacles meet.</summary>
    public List<string> PlayMixed()
    {
        board.Start(MixedBoard.Make(number, seed), seed, MixedNumber);
        return PlayOn();
    }

    /// <summary>Taps wildly into the lesson, which must still come to its end.</summary>
    private bool PlayLesson()
    {
        for (var acts = chance.Next(20); acts > 0 && !HasLeft; acts--)
        {
            if (OneIn(3) && Scene.guideManager.currentStepData is { WantsTap: true } step)
                Tap(Scene.GetXYByIndex(step.swapTileIndexA));
            else if (OneIn(6)) Escape();
            else TapAnywhere();
            Wait(longestPause * chance.NextSingle());
            foreach (var question in GameEntry.UI.GetForms<ExitGameDialog>().ToList()) question.Close(true);
        }
        return HasLeft || Script.Play(board.Host, "lesson", stop: () => Scene.IsGameFinish());
    }

    private List<string> PlayOn()
    {
        if (HasLeft) return [];
        foreach (var tool in BoosterHelper.boosterTypeForGameBottom)
            BoosterHelper.AddAmount(tool, Tools, "test", notify: true);
        if (Scene.level.limitType == LimitType.Moves && Scene.currentLimit > 0) Scene.ResetMove(chance.Next(8, 60));
        var account = new BoardAccount(Scene);
        for (var burst = 0; burst < MostBursts; burst++)
        {
            Burst();
            CloseAll();
            board.Rest();
            // Something that a turn has opened waits for her.
            CloseAll();
            if (!HasLeft && !board.IsAtRest) board.Rest();
            if (Scene.goalCompleted) return AwaitWin();
            List<string> faults = [.. board.Faults(), .. HasLeft ? [] : account.Faults()];
            if (faults.Count > 0 || HasLeft) return faults;
            if (Scene.IsGameFinish() && !Continue()) return ["no moves are left, and none are offered"];
        }
        return ["the level does not end"];
    }

    /// <summary>Whatever still moves then, the win is shown.</summary>
    private List<string> AwaitWin()
    {
        var isShown = board.Host.RunUntil(static () => GameEntry.UI.GetForms<LevelSuccessRewardDialog>().Any(),
            LongestWait);
        return isShown ? [.. board.Errors] : [.. board.Errors, $"no win is shown: flags {Scene.RaisedFlags}"];
    }

    /// <summary>Buys moves, unless the last pieces have won the level after all.</summary>
    private bool Continue()
    {
        MatchGameAddStepDialog? offer = null;
        if (!board.Host.RunUntil(() => Scene.goalCompleted
            || UIManager.TryGetUIForm(UIFormType.MatchGameAddStepDialog, out offer), LongestWait))
            return false;
        if (offer is null) return true;
        ProxyManager.userProxy.Model.DiamondCount = Riches;
        board.Host.Run(DialogTime);
        board.Host.Tap(offer.playOnButton.Node);
        return board.Host.RunUntil(() => Scene.goalCompleted || Scene.currentLimit > 0, LongestWait);
    }

    /// <summary>Closes everything but the offer of moves, which she takes.</summary>
    private void CloseAll()
    {
        if (HasLeft || Scene.goalCompleted) return;
        if (Scene.topBarUI.settingPage.Active) Scene.topBarUI.OnSettingBtnClick();
        foreach (var form in GameEntry.UI.GetUIGroup(UIGroups.Dialog)!.Forms.ToArray())
            if (form.Logic is not MatchGameAddStepDialog) GameEntry.UI.CloseUIForm(form);
        Scene.PutToolBack();
    }
}
