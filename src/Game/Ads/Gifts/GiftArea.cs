/*
 * Moves a present along set points in one sequence, from which a click, the end of the moves or
 * its own last step takes it off the screen. PlayAnimation starts the run, and Box.Active marks
 * that one is under way. OnBoxGift trades the present for an advertisement, while Miss hides it
 * and sets BalloonCanFall on the scene.
 */
namespace LumoGame;

/// <summary>
/// The present that drifts across a level when the moves run short: two boosters for an advertisement.
/// </summary>
public sealed class GiftArea : Component, IEndsWithMoves
{
    private const float InTime = 1.5f, SwayTime = 5, SinkTime = 8.25f, RestTime = 1.5f, OutTime = 2, Tilt = 10;

    public Button boxGift = null!;

    /// <summary>The points of its way.</summary>
    public Node startPos = null!, middleR = null!, middleL = null!, endPos = null!, endPos2 = null!;

    private Sequence? fall;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    private Node Box => boxGift.Node;

    /// <summary>
    /// One run lasts 1.5 + 8.25 + 1.5 + 2 = 13.25 seconds. Stopping first keeps a second call from
    /// leaving two sequences on the same box.
    /// </summary>
    public void PlayAnimation()
    {
        StopAnimation();
        Box.Active = true;
        Box.LocalPosition = startPos.LocalPosition;
        Box.LocalAngle = 0;
        SoundManager.instance.PlaySound("gift-in");
        fall = Motion.Sequence().OwnedBy(this).OnComplete(Miss)
            .Append(Box.MoveTo(middleR.LocalPosition, InTime, Space.Local).Ease(Ease.Linear))
            .Call(Sway)
            .Append(Box.MoveYTo(endPos.LocalPosition.Y, SinkTime, Space.Local).Ease(Ease.Linear))
            .Wait(RestTime)
            .Call(() => Box.KillTweens())
            .Append(Box.MoveTo(endPos2.LocalPosition, OutTime, Space.Local).Ease(Ease.Linear));
        TLog.booster_balloon_show("show");
    }

    public void StopAnimation()
    {
        fall?.Kill();
        Box.KillTweens();
        Box.Active = false;
    }

    public void OnMovesEnded()
    {
        if (Box.Active) Miss();
    }

    /// <param name="targetOffset">How many units sideways would bring all of the rectangle onto the screen.</param>
    public static bool JudgmentUiInScreen(Node rect, out float targetOffset)
    {
        var screen = rect.App.Screen;
        var (left, right) = (rect.ToScreen(rect.Rect.Min).X, rect.ToScreen(rect.Rect.Max).X);
        // An overhang on the left gives a positive offset, one on the right a negative: with a
        // screen 1000 wide and edges at 800 and 1040 it is -40 pixels. If both sides overhang, the
        // left one decides.
        var pixels = left < 0 ? -left : Math.Min(0, screen.Width - right);
        targetOffset = pixels / Canvas.PixelsPerUnit(screen);
        return targetOffset == 0;
    }

    protected override void OnCreated() => boxGift.Clicked.Add(OnBoxGift);

    protected override void OnDisabled() => StopAnimation();

    /// <summary>
    /// These loops have no end of their own, so the sequence kills the box's tweens before the way
    /// out; otherwise the sideways loop would pull against that last move.
    /// </summary>
    private void Sway()
    {
        Box.MoveXTo(middleL.LocalPosition.X, SwayTime, Space.Local).Ease(Ease.InOutQuad)
            .Loop(mode: LoopMode.BackAndForth);
        Box.TurnTo(-Tilt, .5f).OnComplete(() => Box.TurnTo(Tilt, 1).Ease(Ease.InOutSine)
            .Loop(mode: LoopMode.BackAndForth));
    }

    private void OnBoxGift()
    {
        StopAnimation();
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_level_tool_pop, LevelBoosterHelpDialog.GrantBoosters, _ =>
        {
            // The advertisement may end after this component was disabled; the boosters are
            // granted by then and wait for the next board.
            if (ActiveAndEnabled) Scene.PlaceNewBoardBoosters();
            return true;
        }, _ => Miss(), RetryAdWhenNoCache: false);
        TLog.booster_balloon_show("click");
    }

    private void Miss()
    {
        StopAnimation();
        Scene.BalloonCanFall = true;
    }
}
