/*
 * Makes at most one move per call while a tile level is on. Outside a level Act returns null,
 * which leaves the turn to another hand; otherwise it returns the seconds to run before the next
 * look. Guides come first, then a rare random quit, then a tap on the cell that MoveChooser picks.
 */
namespace Tools;

/// <summary>Plays the level that is on.</summary>
internal sealed class LevelHand(PlayedGame game, Finger finger, Random chance) : IHand
{
    private const float Moment = .3f, LongestMove = 20, Breath = .2f;
    private const int TapsBetweenQuits = 1500;

    private readonly MoveChooser moves = new(chance);

    private static MatchGameScene Scene => MatchGameScene.Instance;

    private static bool Waits => Scene.IsAtRest && Scene.CheckProcedure(GameProcedure.Playing) && !Scene.IsGameFinish();

    public float? Act()
    {
        if (!TileEntryManager.InTileGame) return null;
        if (Scene.CheckProcedure(GameProcedure.Playing)
            && (Scene.guideManager.currentStepData is not null || Scene.GetFlag(Flag.OnCandyGuide)))
        {
            game.Follow("lesson");
            return Moment;
        }
        if (!Waits || moves.Choose(Scene) is not { } cell) return Moment;
        if (chance.Next(TapsBetweenQuits) == 0)
        {
            game.Follow("quit");
            return Moment;
        }
        finger.Tap(Scene.mainCamera.WorldToScreen(Scene.GetPosition(cell.x, cell.y)), $"{cell}");
        // Waits may still hold from before the tap, and the run below would then end at once, so
        // the tap first gets Breath seconds to take effect.
        game.Run(Breath);
        game.Run(LongestMove, () => !TileEntryManager.InTileGame || Waits || PopupAnswers.Open.Count > 0);
        return Breath;
    }
}
