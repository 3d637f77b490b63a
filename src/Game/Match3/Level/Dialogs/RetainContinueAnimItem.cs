/*
 * Plays the loss of a streak on a strip of numbered cells. ShowUI lays the cells out for the kind
 * of streak, fills them up to the current progress and puts the highlight on the last filled one.
 * DoFailAnimation then blinks the highlight, empties the cells from last to first, and meanwhile
 * slides the highlight back and counts its number down to 1.
 */
namespace LumoGame;

public enum ActicityType { Gem_Rush, Coin_Rush, Super_LightBall }

/// <summary>A streak as a row of numbers, which blinks and then drains back to its start.</summary>
public sealed class RetainContinueAnimItem : Component
{
    private const int RushSound = 3036, BallSound = 3037;
    private const float BlinkTime = .2f, DrainAt = .85f, CountAt = .8f, CellTime = .1f;

    /// <summary>
    /// Needs at least 10 entries, the largest count, since the cell at progress - 1 is read
    /// directly.
    /// </summary>
    public RetainContinueAnimCell[] cells = [];
    public Image highlight = null!;
    public Label txtNum = null!;

    /// <param name="currentProgress">For a rush the wins so far; the level that is being lost is added.</param>
    public void ShowUI(int currentProgress, ActicityType type)
    {
        var (count, colour, outline, sound) = type switch
        {
            ActicityType.Gem_Rush => (7, "rose", "#7D0F47", RushSound),
            ActicityType.Coin_Rush => (10, "blue", "#0B3E96", RushSound),
            _ => (10, "leaf", "#1D6210", BallSound),
        };
        // A gem rush with 3 wins gives 4, and with 9 wins it stops at 7; a light ball with 0 gives
        // 1. The lower bound of 1 keeps the index progress - 1 valid below.
        var progress = Math.Clamp(currentProgress + (type == ActicityType.Super_LightBall ? 0 : 1), 1, count);
        var width = Node.Width / count;
        foreach (var (index, cell) in cells.Index())
        {
            cell.Node.Active = index < count;
            cell.Node.Width = width;
            // Positions count from the middle of the strip: at a width of 700 with 7 cells, each
            // is 100 wide, the first stands at -300 and the last at 300.
            cell.Node.AnchoredPosition = new Vector2(width * (index + .5f) - Node.Width / 2, 0);
            cell.RefreshUI(index + 1, showTop: index < progress);
        }
        highlight.Sprite = Node.App.Sprites.Get($"art/events/strip-cell:{colour}");
        highlight.Node.Active = true;
        highlight.Node.Width = width + 8;
        highlight.Node.AnchoredPosition = cells[progress - 1].Node.AnchoredPosition;
        txtNum.Text = $"{progress}";
        txtNum.Get<Outline>()!.OutlineColor = Color.Parse(outline);
        DoFailAnimation(progress, sound);
    }

    private void DoFailAnimation(int progress, int sound)
    {
        var (drain, time) = (Motion.Sequence().OwnedBy(Node, endWithHiding: true), CellTime * progress);
        // Two blinks of .4 s each, starting at 0 and .45 s, so the second ends at .85 s, just as
        // the drain begins.
        foreach (var start in (float[])[0, DrainAt - 2 * BlinkTime])
            drain.Insert(start, Fade(1, 0)).Insert(start + BlinkTime, Fade(0, 1));
        // Runs from the last filled cell to the first. With a progress of 4, index 3 empties at
        // .85 s and index 0 at 1.15 s, done at 1.25 s.
        for (var step = 0; step < progress; step++)
            drain.Insert(DrainAt + CellTime * step, cells[progress - 1 - step].Empty(CellTime));
        // The slide takes CellTime for each filled cell, so it ends together with the last cell.
        // At a progress of 1 both ends are the same place and the highlight stays put.
        var (from, to) = (highlight.Node.AnchoredPosition.X, cells[0].Node.AnchoredPosition.X);
        drain.Insert(DrainAt, Motion.Float(from, to, time, x => highlight.Node.AnchoredPosition = new(x, 0))
            .Ease(Ease.Linear))
            .Insert(CountAt, Motion.Float(progress, 1, time, n => txtNum.Text = $"{MathF.Round(n)}").Ease(Ease.Linear))
            .CallAt(DrainAt, () => GameEntry.Sound.PlaySound(sound))
            .OnComplete(() => highlight.Node.Active = false);
    }

    /// <summary>
    /// One value drives the highlight and its number, so they blink together. Each blink ends on a
    /// fade to 1, which leaves both visible for the drain.
    /// </summary>
    private Tween Fade(float from, float to) =>
        Motion.Float(from, to, BlinkTime, alpha => highlight.Alpha = txtNum.Alpha = alpha);
}

/// <summary>One number of the strip: grey, under a golden top while it is filled.</summary>
public sealed class RetainContinueAnimCell : Component
{
    public Image top = null!;
    public Label bottomNum = null!, topNum = null!;

    public void RefreshUI(int num, bool showTop)
    {
        bottomNum.Text = $"{num}";
        topNum.Text = $"{num}";
        top.Node.Active = showTop;
    }

    /// <summary>
    /// Leaves bottomNum alone, so the grey number stays readable once the golden top has faded.
    /// </summary>
    public Tween Empty(float seconds) => Motion.Float(1, 0, seconds, alpha => top.Alpha = topNum.Alpha = alpha);
}
