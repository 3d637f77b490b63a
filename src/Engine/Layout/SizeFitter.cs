namespace Engine;

public enum SizeRule { Free, Min, Preferred }

/// <summary>Makes its node as large as its text, picture or children ask.</summary>
public class SizeFitter : LayoutFitter
{
    private SizeRule width, height;

    public SizeRule FitWidth { get => width; set => Set(ref width, value); }

    public SizeRule FitHeight { get => height; set => Set(ref height, value); }

    protected internal override void Fit(Axis axis)
    {
        var rule = axis == Axis.Horizontal ? width : height;
        if (rule != SizeRule.Free)
            Node.SetSize(axis, rule == SizeRule.Min ? Node.AskedMin(axis) : Node.AskedPreferred(axis));
    }
}
