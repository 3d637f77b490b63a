/*
 * Plays two effects over the level: the banner for a level that has run out of moves or time, and
 * a flash across the screen. Both run on sequences of the current attempt and hide their nodes in
 * a last step; OnTryEnded hides them too, for a try that ends before that step.
 */
namespace MatchGame.UI;

public sealed partial class GameUi
{
    private const string TextOutOfMoves = "1090005", TextOutOfTime = "1015105";
    private const float OutOfMovesInTime = .45f, OutOfMovesWaitTime = .8f, OutOfMovesOutTime = .3f,
        OutOfMovesStayY = 30, OutOfMovesShade = .6f, ShadeChangeTime = .2f;
    private const float FlashTime = .9f, FlashScale = 7;

    public Node OutOfMovesTrans = null!;
    public Label OutOfMovesText = null!;
    public Image EffectMask = null!;

    /// <summary>Lasts as long as the banner that drops in, stays and falls away.</summary>
    public IEnumerator<Wait> OutOfMovesAnima()
    {
        yield return DoOutOfMovesAnima();
    }

    public Sequence DoOutOfMovesAnima()
    {
        // Half the screen plus two banner heights: with 1280 and 200 the banner starts at 1040,
        // rests at 30 and leaves for -1040.
        var outside = Node.Height / 2 + OutOfMovesTrans.Height * 2;
        OutOfMovesText.TextKey = Scene.level.limitType == LimitType.Time ? TextOutOfTime : TextOutOfMoves;
        OutOfMovesTrans.AnchoredPosition = new Vector2(0, outside);
        OutOfMovesTrans.Active = Untouch = true;
        UntouchTransform.Alpha = 0;
        SoundManager.instance.PlaySound("level-lost");
        return Scene.attempt.Sequence()
            .Append(OutOfMovesTrans.MoveYTo(OutOfMovesStayY, OutOfMovesInTime, Space.Anchored).Ease(Ease.OutBack))
            .Join(UntouchTransform.FadeTo(OutOfMovesShade, OutOfMovesInTime))
            .Wait(OutOfMovesWaitTime)
            .Append(OutOfMovesTrans.MoveYTo(-outside, OutOfMovesOutTime, Space.Anchored).Ease(Ease.InBack))
            .Call(() =>
            {
                // The fade below is not part of the sequence, which ends after .45 + .8 + .3 =
                // 1.55 seconds; Untouch keeps blocking taps for another .2.
                OutOfMovesTrans.Active = false;
                // The offer opens now, and brings a shade of its own.
                UntouchTransform.FadeTo(0, ShadeChangeTime).Ease(Ease.InQuad).OnComplete(() => Untouch = false);
            });
    }

    /// <summary>A flash that spreads over the whole screen.</summary>
    public void EffectMaskPlay()
    {
        // Scale and alpha are reset on each call, since the last run left them at 7 and 0.
        var flash = EffectMask.Node;
        flash.Active = true;
        flash.Scale = 0;
        EffectMask.Alpha = 1;
        Scene.attempt.Sequence()
            .Append(flash.ScaleTo(FlashScale, FlashTime))
            .Join(EffectMask.FadeTo(0, FlashTime).Ease(Ease.InQuad))
            .Call(() => flash.Active = false);
    }
}
