using MatchGame.Headless;

namespace LumoGame;

/// <summary>
/// What a window's script can do in this game: <c>seed 1</c>; <c>level 27</c> and <c>moves 3</c> set the next level and the moves left;
/// <c>lesson</c> follows the level's lesson; <c>play</c> taps until the level is over, <c>play 5</c> five times;
/// <c>expect level 2, lives 5, coins 300, diamonds 5</c> fails when the player has anything else.
/// </summary>
public sealed class PlayerActs(WindowScript script)
{
    private int taps;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    private static bool IsPlaying => TileEntryManager.InTileGame && Scene.CheckProcedure(GameProcedure.Playing);

    public static void Teach(WindowScript script)
    {
        var player = new PlayerActs(script);
        Set("seed", App.Current.Rules.Seed);
        Set("level", static level => PuzzleMatchManager.instance.GoToLevel(level));
        Set("moves", SetMoves);
        script.Acts["lesson"] = _ => player.FollowLesson();
        script.Acts["play"] = most => player.Play(most == "" ? int.MaxValue : int.Parse(most));
        script.Acts["expect"] = Expect;

        void Set(string act, Action<int> set) => script.Acts[act] = number =>
        {
            set(int.Parse(number));
            return true;
        };
    }

    private static void SetMoves(int moves)
    {
        Scene.currentLimit = moves;
        Scene.UpdateLimitText();
    }

    private static bool Expect(string wanted)
    {
        var user = ProxyManager.userProxy.Model;
        var found = $"level {PuzzleMatchManager.CurrentLevel}, lives {user.LiveCount}, coins {user.CoinCount}, diamonds {user.DiamondCount}";
        return found == wanted ? true : throw new InvalidOperationException($"The player has {found}.");
    }

    private bool FollowLesson()
    {
        if (!IsPlaying) return false;
        if (Scene.guideManager.currentStepData is not { } step) return !Scene.GetFlag(Flag.OnCandyGuide) && Scene.IsAtRest;
        if (!step.WantsTap) script.TryTap(Scene.guideManager.candyGuideTips!.continueBtnObj.Node);
        else if (Scene.IsAtRest) Tap(Scene.CellOf(step.swapTileIndexA));
        return false;
    }

    private bool Play(int most)
    {
        if (taps == most || (TileEntryManager.InTileGame && Scene.IsGameFinish()))
        {
            taps = 0;
            return true;
        }
        if (!FollowLesson() || new MoveJudge(Scene).Moves() is not { Count: > 0 } moves) return false;
        Tap(moves.MaxBy(static move => move.Worth).Tap);
        taps++;
        return false;
    }

    private void Tap(Cell cell) => script.Tap(Scene.mainCamera.WorldToScreen(Scene.GetPosition(cell.x, cell.y)));
}
