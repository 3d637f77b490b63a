namespace LumoGame;

/// <summary>A bar with "35/50" on it.</summary>
public sealed class CountBar : Component
{
    private const float RunTime = .5f, LapTime = .3f;
    private const int MostLaps = 3;

    /// <summary>It grows from the left end of its parent.</summary>
    public Node Fill = null!;

    public Label? Count;
    public string Format = "{0}/{1}";

    private float count;
    private int goal;

    public float Share => goal > 0 ? Math.Clamp(count / goal, 0, 1) : 0;

    public void Show(float current, int total)
    {
        count = current;
        goal = total;
        if (Count.Alive()) Count.Text = string.Format(Format, (int)MathF.Round(count), goal);
        Stretch();
    }

    /// <summary>Runs to a new count; on its way it runs full once for each goal that was passed.</summary>
    public Sequence RunTo(int current, int total, int goalsPassed = 0)
    {
        var (run, from) = (Motion.Sequence().OwnedBy(this), count);
        for (var lap = 0; lap < Math.Min(goalsPassed, MostLaps); lap++, from = 0)
        {
            var full = lap == 0 ? goal : total;
            run.Append(Motion.Float(from, full, LapTime, value => Show(value, full)));
        }
        return run.Append(Motion.Float(from, current, RunTime, value => Show(value, total)));
    }

    protected override void OnRectChanged() => Stretch();

    // Its round ends need a width of their own.
    private void Stretch()
    {
        Fill.Active = Share > 0;
        Fill.Width = Fill.Height + (Fill.Parent!.Width - Fill.Height) * Share;
    }
}
