/*
 * Plays the passage from a finished stage to the next as a chain: one sequence up to the opened
 * bundle, then the flying rewards, then any card packs, then OpenStage with a second sequence.
 * Until that second sequence completes, currentStage and showIndex keep their old values, so Board
 * and Bubble mean the outgoing pair and NextIndex the incoming one. The click that finished the
 * stage has set Obj_Mask, and only the end of the chain lifts it.
 */
namespace LumoGame;

// The curtain falls, the next case comes, the bundle opens, and the curtain rises on the next outfit.
public sealed partial class BabyCareMainPanel
{
    private const int CurtainFallsSound = 3040, CurtainRisesSound = 3041;
    private const float BubbleTime = .3f, SlideStart = .5f, SlideTime = 1.667f, SlideWay = 400, CurtainTime = 2;

    public Animator Curtain = null!;

    /// <summary>Cuts the boards off while they slide; at other times things fly out of it.</summary>
    public Mask Slot = null!;

    /// <summary>
    /// Flips between 0 and 1, so boards and bubbles need two entries each.
    /// </summary>
    private int NextIndex => 1 - showIndex;

    private void DoCurrentStageCompletedAnimation(List<RewardItem> rewards)
    {
        if (Care.GetStageData(currentStage + 1) is not { } next)
        {
            Dialog.Close();
            return;
        }
        BabyCareFilms.PreloadStageVideos(next.stage);
        var isLast = next.stage == BabyCareManager.MAX_STAGE;
        // The local copy lets later callbacks tell whether this very sequence is still the current
        // show.
        var change = show = Motion.Sequence().OwnedBy(this)
            .Append(Bubble.DoBubbleSmall(BubbleTime))
            .Join(Board.DoRemainPiecesAnimation())
            .CallAt(BubbleTime, () => MoveCurtain("Close", CurtainFallsSound, silent: isLast));
        // The board slides from 0.5 s to 2.167 s, and the bundle starts to open at that moment.
        // The last stage brings no new board, but its bundle keeps the same start.
        if (!isLast) change.Insert(SlideStart, SlideIn(next));
        var pack = Way.packItems[currentStage - 1];
        change.Insert(SlideStart + SlideTime, pack.DoOpenAnimation()).OnComplete(() =>
            TrailPlayUI.Instance.ShowGainItems(TrailPlayUI.Instance.PlaceOf(pack.Gains), rewards,
                UnlessClosed(OpenPacks)));

        void OpenPacks() =>
            DecorationManager.Instance.CheckShowPackReward(rewards, 0, UnlessClosed(() => OpenStage(next, isLast)));

        // Flights and card packs outlive the screen.
        Action UnlessClosed(Action call) => () =>
        {
            // OnClosed sets show to null and a new blow replaces it, so either one stops the chain
            // here.
            if (this.Alive() && show == change) call();
        };
    }

    /// <summary>
    /// The new board starts 400 above its place and the old one ends 400 below, both at the same
    /// pace, so they move as one strip.
    /// </summary>
    private Sequence SlideIn(BabyCareStageData next)
    {
        var board = boards[NextIndex];
        Slot.Enabled = true;
        board.Node.Active = true;
        board.Node.AnchoredPosition = new Vector2(0, SlideWay);
        board.RefreshUI(next, panelData.hasFinger);
        return Motion.Sequence()
            .Append(board.Node.MoveYTo(0, SlideTime, Space.Anchored).Ease(Ease.InOutCubic))
            .Join(Board.Node.MoveYTo(-SlideWay, SlideTime, Space.Anchored).Ease(Ease.InOutCubic))
            .Call(() => Board.Node.Active = Slot.Enabled = false);
    }

    private void OpenStage(BabyCareStageData next, bool isLast)
    {
        Films.InitPlayVideo(next.stage);
        MoveCurtain("Open", CurtainRisesSound, silent: isLast);
        var bubble = bubbles[NextIndex];
        bubble.Node.Active = true;
        bubble.Node.Scale = 0;
        bubble.RefreshUI(next);
        show = Motion.Sequence().OwnedBy(this).Wait(CurtainTime)
            .Append(bubble.DoBubbleBig(BubbleTime))
            .Join(Way.DoAnimBackgroundImage(next.stage))
            .OnComplete(() =>
            {
                GameEntry.Sound.PlaySound(OpeningSound);
                // Board is still the outgoing one here. No board slid in for the last stage, so
                // the clear view goes on the one in sight.
                if (isLast) Board.ShowClear();
                Bubble.Node.Active = Curtain.Node.Active = Obj_Mask.Active = false;
                currentStage = next.stage;
                // Must come after the lines that use Board and Bubble, because both read showIndex
                // and would switch to the new pair.
                showIndex = NextIndex;
                Effects_ribbon.Active = isLast;
            });
    }

    private void MoveCurtain(string clip, int sound, bool silent)
    {
        Curtain.Node.Active = true;
        Curtain.Play(clip);
        if (!silent) GameEntry.Sound.PlaySound(sound);
    }
}
