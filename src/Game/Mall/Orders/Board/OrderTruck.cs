/*
 * Plays the loading of a delivery: LoadUp sends copies of the goods' icons towards free seats and
 * fills each seat when its piece lands. Unload empties the seats again, and has to come before the
 * next loading.
 */
namespace LumoGame;

/// <summary>The truck of an order. Its goods jump in and look over its side.</summary>
public sealed class OrderTruck : Component
{
    private const int MostPieces = 3;
    private const string Flight = "goods";
    private const float Pause = .15f, PieceSize = 42, EmptyTime = .15f;

    public Image[] Seats = [];

    public void Unload()
    {
        foreach (var seat in Seats) seat.Node.Active = false;
    }

    /// <summary>Ends when the last piece has landed.</summary>
    public Sequence LoadUp(DodOvavOrderItemView[] goods, OrderFlights flights)
    {
        var (all, taken, at) = (Motion.Sequence().OwnedBy(this, endWithHiding: true), 0, Pause);
        var look = FlightLook.Named(Flight);
        foreach (var kind in goods.Where(static kind => kind.Asked > 0))
        {
            // At most three pieces stand for one kind, and never more than there are seats: with 5
            // seats, orders of 4 and 3 load 3 and then 2.
            for (var left = Math.Min(kind.Asked, MostPieces); left > 0 && taken < Seats.Length; left--)
            {
                var seat = Seats[taken++];
                all.CallAt(at, () => flights.Fly(Flight, kind.Icon.Sprite, kind.Icon.Node, seat.Node, PieceSize));
                all.CallAt(at + look.seconds, () => Land(seat, kind.Icon.Sprite));
                at += look.interval;
            }
            // The kind shrinks away after its last piece has taken off; the item view's Show sets
            // the scale back to 1.
            all.Insert(at, kind.Node.ScaleTo(0, EmptyTime).Ease(Ease.InBack));
        }
        return all.Wait(Pause);
    }

    private void Land(Image seat, Sprite? piece)
    {
        DodOvavSound.Play(DodOvavSound.ProductEnterWarehouse);
        seat.Sprite = piece;
        seat.Node.Active = true;
        // Ends the previous jolt first, so that close landings do not add up.
        Node.KillTweens(complete: true);
        Node.PunchScale(new Vector2(.06f, -.1f), .22f, vibrato: 2);
    }
}
