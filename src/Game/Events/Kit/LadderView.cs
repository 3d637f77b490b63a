namespace LumoGame;

/// <summary>Lays the steps of a ladder out as a path that winds downwards, and is as tall as that.</summary>
public sealed class LadderView : Component
{
    /// <summary>Templates; a link or a bend holds an object "Lit" for the way that the player has come.</summary>
    public LadderCell Cell = null!;

    public Node Link = null!, Bend = null!;
    public int Columns = 4;
    public Vector2 Pitch = new(84, 120);

    /// <summary>The size of the last step where its row leaves room for a larger one.</summary>
    public float GoalScale = 1.4f;

    private readonly List<LadderCell> cells = [];
    private readonly List<Node> ways = [];

    public IReadOnlyList<LadderCell> Cells => cells;

    /// <param name="claim">Gets the step, from 0; none where steps pay by themselves.</param>
    public void Show(RewardLadder ladder, int points, ICollection<int> paid, Action<int>? claim = null)
    {
        if (cells.Count != ladder.Steps.Count) Build(ladder.Steps.Count);
        foreach (var (step, cell) in cells.Index())
        {
            var state = ladder.StateOf(step, points, paid);
            cell.Show(step + 1, ladder.Steps[step], state, claim is null ? null : () => claim(step));
            if (step > 0) ways[step - 1].Child("Lit")!.Active = state != StepState.Ahead;
        }
    }

    private void Build(int count)
    {
        Node.DestroyChildren();
        cells.Clear();
        ways.Clear();
        for (var step = 1; step < count; step++)
        {
            var (from, to) = (PlaceOf(step - 1, count), PlaceOf(step, count));
            var turns = step % Columns == 0 && Columns > 1;
            var way = Put(turns ? Bend : Link, (from + to) / 2);
            if (turns) way.LocalScale = new Vector2(Math.Sign(to.X), 1);
            else
            {
                way.Width = Vector2.Distance(from, to);
                way.LocalAngle = Columns > 1 ? 0 : 90;
            }
            ways.Add(way);
        }
        for (var step = 0; step < count; step++) cells.Add(Put(Cell.Node, PlaceOf(step, count)).Get<LadderCell>()!);
        if (RoomBesideGoal(count) > 0) cells[^1].Node.Scale = GoalScale;
        Node.Height = Pitch.Y * ((count + Columns - 1) / Columns);
    }

    private Vector2 PlaceOf(int step, int count)
    {
        var (row, column) = Math.DivRem(step, Columns);
        var shift = step == count - 1 ? RoomBesideGoal(count) / 2f : 0;
        return new Vector2((column + shift - (Columns - 1) / 2f) * (row.IsOdd() ? -1 : 1), -(row + .5f)) * Pitch;
    }

    // A goal that begins a row stays at its edge, below the bend that leads to it.
    private int RoomBesideGoal(int count) => count % Columns > 1 ? Columns - count % Columns : 0;

    private Node Put(Node template, Vector2 place)
    {
        var node = template.Copy(Node);
        node.AnchoredPosition = place;
        return node;
    }
}
