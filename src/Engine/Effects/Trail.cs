namespace Engine;

/// <summary>
/// A band along the way that its node has just come; the first point is the node, the last the oldest.
/// </summary>
public sealed class Trail : Band, IMoving
{
    private const int MostMarks = 64;

    private readonly record struct Mark(Vector2 Place, double Time);

    /// <summary>Places in the world, the oldest first.</summary>
    private readonly List<Mark> marks = [];
    private double now;

    /// <summary>How long a piece of the way stays.</summary>
    public float Seconds { get; set; } = .3f;

    public bool RealTime { get; set; }

    /// <summary>Forgets the way so far, after a jump.</summary>
    public void Clear()
    {
        marks.Clear();
        Changed();
    }

    protected internal override void OnDisabled() => Clear();

    protected internal override void OnLateUpdate()
    {
        now += RealTime ? Node.App.Clock.RealDelta : Node.App.Clock.Delta;
        var mark = new Mark(Node.WorldPosition, now);
        if (marks is [var only] && only.Place == mark.Place)
        {
            marks[0] = mark;
            return;
        }
        // On a fast display the newest mark moves along until it is worth keeping.
        if (marks is [.., var kept, var newest] && newest.Time - kept.Time < Seconds / (MostMarks - 4))
            marks[^1] = mark;
        else marks.Add(mark);
        while (marks.Count > MostMarks || marks.Count > 1 && marks[1].Time <= now - Seconds) marks.RemoveAt(0);
        if (HasRested()) marks.RemoveRange(0, marks.Count - 1);
        Changed();
    }

    private bool HasRested()
    {
        foreach (var mark in marks)
            if (mark.Place != marks[0].Place) return false;
        return true;
    }

    protected internal override void Paint(QuadList quads)
    {
        if (marks is not [var oldest, var next, ..]) return;
        Span<Vector2> points = stackalloc Vector2[marks.Count];
        for (var i = 0; i < points.Length; i++) points[i] = Node.ToLocal(marks[^(i + 1)].Place);
        var expired = next.Time > oldest.Time ? (now - Seconds - oldest.Time) / (next.Time - oldest.Time) : 0;
        points[^1] = Vector2.Lerp(points[^1], points[^2], (float)Math.Clamp(expired, 0, 1));
        Paint(quads, points);
    }
}
