/*
 * Draws the cover of one cell and its animations, without paying or touching the record. RefreshUI
 * places the cover and writes its price, Refuse and Flinch move only the price, and Tremble and
 * ShowUnlock return sequences that the caller plays.
 */
namespace LumoGame;

/// <summary>The cover of one cell, with its price.</summary>
public sealed class PhotoPuzzleCollectPieces : Component
{
    private const int UnlockSound = 3025, TickSound = 3016;
    private const float LiftTime = .1f, FallTime = .34f, FadeTime = .2f, Lifted = 1.14f, Shrunk = .6f;
    private const float SmallestPrice = .86f, UsualSize = 150;

    /// <summary>Seconds between the ticks of the last cover.</summary>
    private static readonly float[] Ticks = [.2f, .16f, .13f, .1f, .08f, .06f, .05f, .05f];

    public Image Img_Piece = null!;
    public Node Price = null!, VFX_Piece = null!;
    public Label Text_PieceNum = null!;

    public bool Clickable { set => Img_Piece.TakesTaps = value; }

    public void RefreshUI(PhotoGrid grid, int cell, int cost)
    {
        grid.Lay(Img_Piece, cell);
        Text_PieceNum.Text = $"{cost}";
        // The price scales with the cover but stays readable: a width of 180 gives 1.2, while 120
        // gives .8 and is raised to .86.
        Price.Scale = MathF.Max(SmallestPrice, Node.Width / UsualSize);
    }

    public void Refuse()
    {
        // Completing a running tween first brings the price back to rest, so quick repeats do not
        // add up to a lasting tilt.
        Price.KillTweens(complete: true);
        Price.ShakeAngle(.4f, 14);
    }

    /// <summary>Gives way under a piece that lands on it.</summary>
    public void Flinch()
    {
        if (!Node.Alive()) return;
        Price.KillTweens(complete: true);
        Price.PunchScale(new Vector2(.25f), .15f, vibrato: 2);
    }

    /// <summary>The last cover holds on for a moment, ever more weakly.</summary>
    public Sequence Tremble()
    {
        var tremble = Motion.Sequence();
        foreach (var (index, seconds) in Ticks.Index())
        {
            // The turns change sides and widen, 2, -3, 4 and so on to -9, while the steps get
            // shorter.
            tremble.Call(static () => GameEntry.Sound.PlaySound(TickSound))
                .Append(Node.TurnTo((index % 2 == 0 ? 1 : -1) * (2 + index), seconds));
        }
        // Inserted at 0 only after the ticks are in, because Length must already be their sum, .83
        // seconds, for the growth to span them all.
        return tremble.Insert(0, Node.ScaleTo(Lifted, tremble.Length).Ease(Ease.InQuad));
    }

    /// <summary>The cover comes loose, and tumbles off the photo.</summary>
    public Sequence ShowUnlock()
    {
        var side = Node.App.Looks.Range(-1f, 1f);
        var fall = Node.AnchoredPosition + new Vector2(side * 40, -110);
        // The cover lifts for .1 seconds and falls for .34; the fade starts at .24, so it ends
        // with the fall.
        return Motion.Sequence()
            .Call(ComeLoose)
            .Append(Node.ScaleTo(Lifted, LiftTime))
            .Append(Node.JumpTo(fall, 46, 1, FallTime, Space.Anchored))
            .Join(Node.TurnBy(-side * 70, FallTime))
            .Join(Node.ScaleTo(Shrunk, FallTime).Ease(Ease.InQuad))
            .Insert(LiftTime + FallTime - FadeTime, Img_Piece.FadeTo(0, FadeTime));
    }

    private void ComeLoose()
    {
        if (!Node.Alive()) return;
        GameEntry.Sound.PlaySound(UnlockSound);
        // Moved out of the cover, so that the effect does not fall, turn and shrink with it.
        VFX_Piece.SetParent(Node.Parent);
        Node.SetLast();
        Price.Active = false;
        VFX_Piece.Active = true;
    }
}
