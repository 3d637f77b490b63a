namespace Tools;

/// <summary>Every layout reads, binds and comes to life without an error.</summary>
internal sealed class LayoutsCheck : CheckSection
{
    public override IEnumerable<string> Errors()
    {
        using var preview = new Preview();
        return preview.Check();
    }
}
