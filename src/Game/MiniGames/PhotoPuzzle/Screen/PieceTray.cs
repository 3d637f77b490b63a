/*
 * Shows the number of pieces and throws copies of Flyer from the heap to a target. Toss only
 * builds the sequence and hands it over, so the caller can add steps and decide who owns it. The
 * copies are collected in flyers and removed when the tray is disabled.
 */
namespace LumoGame;

/// <summary>The pieces that the player holds: a handful of them in a tray, and their number.</summary>
public sealed class PieceTray : Component
{
    private const string Flight = "photo-piece";
    private const int LandingSound = 3016;

    public Node[] Heap = [];
    public Label Txt_PieceCount = null!;
    public Node Flyer = null!;

    private readonly List<Node> flyers = [];

    public void Show(int count)
    {
        Txt_PieceCount.Text = $"{count}";
        // The label is exact, but the heap shows no more pieces than it has nodes: a count of 3
        // lights the first three, a large one the whole heap.
        foreach (var (index, piece) in Heap.Index()) piece.Active = index < count;
    }

    /// <summary>Throws pieces at a cell, one after the other; each lands with a tick.</summary>
    public Sequence Toss(int count, Node target, Action? landed = null)
    {
        // The target's place is taken once, here, so a target that moves later is not followed.
        var (toss, goal) = (Motion.Sequence(), Node.ToLocal(target.WorldPosition));
        var interval = FlightLook.Named(Flight).interval;
        for (var i = 0; i < count; i++)
        {
            var flyer = Flyer.Copy(Node);
            flyers.Add(flyer);
            flyer.WorldPosition = Heap[Node.App.Looks.Range(0, Heap.Length)].WorldPosition;
            var flight = flyer.FlyTo(Flight, goal, Space.Local);
            // Starts are one interval apart and flights may overlap. Even and odd throws spin
            // opposite ways.
            toss.Insert(i * interval, flight.CallAt(0, () => flyer.Active = true)
                .Join(flyer.TurnBy(i % 2 == 0 ? 300 : -300, flight.Length))
                .Call(() =>
                {
                    flyer.Active = false;
                    GameEntry.Sound.PlaySound(LandingSound);
                    landed?.Invoke();
                }));
        }
        return toss;
    }

    /// <summary>
    /// Landed copies are only hidden, so this clears them along with those still flying.
    /// </summary>
    protected override void OnDisabled()
    {
        foreach (var flyer in flyers.Where(static flyer => flyer.Alive())) flyer.Destroy();
        flyers.Clear();
    }
}
