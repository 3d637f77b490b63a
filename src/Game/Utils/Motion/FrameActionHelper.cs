namespace LumoGame;

/// <summary>
/// Spreads work over frames: as many actions a frame as their weights allow, in order. One that is too heavy runs
/// alone.
/// </summary>
public sealed class FrameActionHelper(int weightPerFrame)
{
    private readonly Queue<(int Weight, Action? Action)> ActionList = new();

    public int WeightPerFrame => weightPerFrame;

    public int ActionCount => ActionList.Count;

    public void AddAction(int weight, Action? action) => ActionList.Enqueue((weight, action));

    /// <summary>Its owner calls this once a frame.</summary>
    public void OnUpdate()
    {
        var sum = 0;
        while (ActionList.TryPeek(out var next) && (sum == 0 || sum + next.Weight <= weightPerFrame))
        {
            ActionList.Dequeue();
            next.Action?.Invoke();
            sum += next.Weight;
        }
    }
}
