/*
 * Animates board items to their cells and keeps one flight per view id. Move, Spawn and Land check
 * their input, let Begin register the flight and lift the item into the board's air, then hand a
 * tween to Fly. Natural end, interruption and replacement by a newer flight all go through Finish,
 * which settles the item and calls the completion. Callers give starts in cells, multiplied by
 * Side here for local positions. The item must have a cell, and a false result means that no
 * flight began and no completion will come.
 */
namespace Merge;

/// <summary>Things of the board on their way to their cells. Each flight tells its end once, however it ends.</summary>
internal sealed class ItemFlights(MergeBoardView board)
{
    private const float Side = MergeItemView.Side;

    /// <param name="Reveals">The thing may be hidden on its way, and is seen again at its end.</param>
    private sealed record Flight(MergeItemView Item, int ViewId, bool Reveals, Action? Completed)
    {
        /// <summary>
        /// Null until Fly sets it, after Begin has registered the flight.
        /// </summary>
        public Tween? Tween { get; set; }

        /// <summary>None when the board has meanwhile used the view for another thing.</summary>
        public MergeItemView? Passenger => Item.Alive() && Item.ViewId == ViewId ? Item : null;

        public void Put(Vector2 place, float scale)
        {
            if (Passenger is { } item) (item.Node.LocalPosition, item.Node.Scale) = (place, scale);
        }

        public void Reveal()
        {
            if (Passenger is { } item) item.IsHidden = false;
        }
    }

    private readonly Dictionary<int, Flight> flights = [];

    public bool Any => flights.Count > 0;

    public bool Carries(MergeItemView item) => flights.TryGetValue(item.ViewId, out var flight) && flight.Item == item;

    /// <summary>Straight to the thing's cell.</summary>
    public bool Move(MergeItemView item, Vector2 start, float duration, Ease ease, float startScale, float endScale,
        Action? completed)
    {
        if (duration <= 0 || startScale <= 0 || endScale < 0) return false;
        var (target, rest) = board.RestIn(item.Cell!.Value);
        var flight = Begin(item, reveals: false, completed);
        Put(0);
        Fly(flight, Motion.Float(0, 1, duration, Put).Ease(ease));
        return true;

        // Scales multiply the cell's resting scale: halfway from 0.5 to 1, with a rest of 0.8,
        // gives 0.6.
        void Put(float way) =>
            flight.Put(Vector2.Lerp(start * Side, target, way), rest * float.Lerp(startScale, endScale, way));
    }

    /// <summary>In a curve to the thing's cell, after a delay for which it stays hidden.</summary>
    public bool Spawn(MergeItemView item, Vector2 start, float delay, float speed, Action? completed)
    {
        var (settings, (target, rest)) = (board.Spawning, board.RestIn(item.Cell!.Value));
        // The path is reckoned in cells, hence the division by Side.
        if (delay < 0 || SpawnFlight.Between(start, target / Side, Vector2.One, settings) is not { } path) return false;
        var flight = Begin(item, reveals: true, completed);
        item.IsHidden = delay > 0;
        flight.Put(start * Side, rest * settings.SpawnScale);
        // Runs through the path's own seconds, so speed changes only the playing time: a flight of
        // 0.4 seconds at speed 2 takes 0.2 but still passes the whole path.
        var way = Motion.Float(0, settings.FlightDuration, settings.FlightDuration / speed, seconds =>
            flight.Put(path.At(seconds) * Side, rest * path.ScaleAt(seconds))).Ease(Ease.Linear);
        Fly(flight, Land(flight, path.Landing * Side, target, rest, speed, Motion.Sequence().Wait(delay)
            .Call(flight.Reveal).Append(way)));
        return true;
    }

    /// <summary>The last piece of such a way, when the rest was drawn elsewhere.</summary>
    public bool Land(MergeItemView item, Vector2 start, Action? completed)
    {
        var (target, rest) = board.RestIn(item.Cell!.Value);
        if (!board.Spawning.IsValid || start * Side == target) return false;
        var flight = Begin(item, reveals: false, completed);
        item.IsHidden = false;
        flight.Put(start * Side, rest * board.Spawning.NormalScale);
        Fly(flight, Land(flight, start * Side, target, rest, 1, Motion.Sequence()));
        return true;
    }

    public void Finish(int viewId, bool putDown = true)
    {
        // Removal comes first, so a nested or second call for the same flight finds nothing and
        // the completion runs once.
        if (!flights.Remove(viewId, out var flight)) return;
        flight.Tween?.Kill();
        if (flight.Reveals) flight.Reveal();
        if (flight.Passenger is { } item)
        {
            if (putDown) board.PutDown(item);
            else item.IsMoving = false;
        }
        // Comes last, so that the listener finds the item settled and may begin another flight for
        // it.
        flight.Completed?.Invoke();
    }

    public void FinishAll(bool putDown = true)
    {
        // Loops over a copy, because Finish removes entries and completions may add some.
        foreach (var viewId in flights.Keys.ToArray()) Finish(viewId, putDown);
    }

    private Flight Begin(MergeItemView item, bool reveals, Action? completed)
    {
        // Whoever hears of an earlier flight's end may take the thing away.
        var viewId = item.ViewId;
        Finish(viewId);
        item.Node.SetParent(board.Air, keepWorld: false);
        item.IsMoving = true;
        return flights[viewId] = new Flight(item, viewId, reveals, completed);
    }

    /// <summary>
    /// Appends the common ending to the way: the touchdown effect, a pause, then a glide from the
    /// landing point to the cell. Spawn puts its delay and curve before it, the other Land nothing.
    /// </summary>
    private Sequence Land(Flight flight, Vector2 landing, Vector2 target, float rest, float speed, Sequence way)
    {
        var (settings, scale) = (board.Spawning, rest * board.Spawning.NormalScale);
        return way.Call(() => TouchDown(flight, target)).Wait(settings.GlideDelay / speed)
            .Append(Motion.Float(0, 1, settings.GlideDuration / speed,
                share => flight.Put(Vector2.Lerp(landing, target, share), scale)).Ease(Ease.OutSine));
    }

    private void TouchDown(Flight flight, Vector2 place)
    {
        // Bubbles land without the effect, and so does a flight whose view now shows another
        // thing.
        if (flight.Passenger is { Data.IsBubble: false }) board.PlayEffect(MergeEffectType.ItemLanding, place);
    }

    /// <summary>
    /// An older flight of the same id is removed and its tween killed before a newer one begins, so
    /// this callback ends only its own flight.
    /// </summary>
    private void Fly(Flight flight, Tween tween) =>
        flight.Tween = tween.RealTime().OwnedBy(board).OnComplete(() => Finish(flight.ViewId));
}
