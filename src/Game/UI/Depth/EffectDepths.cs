namespace LumoGame;

/// <summary>Gives the pictures of an effect new orders, always counted from those that they were made with.</summary>
public abstract class AuthoredDepth : Component
{
    public int m_ManualDepth;

    private (Graphic Graphic, int Order)[]? renderers;

    protected (Graphic Graphic, int Order)[] Renderers =>
        renderers ??= [.. Node.FindAll<Graphic>().Select(static graphic => (graphic, graphic.Order ?? 0))];

    public abstract void Refresh();

    public void ManualDepth(int manualDepth)
    {
        m_ManualDepth = manualDepth;
        Refresh();
    }

    protected void Apply(Func<int, int> orderOf)
    {
        foreach (var (graphic, authored) in Renderers)
            if (graphic.Alive()) graphic.Order = orderOf(authored);
    }
}

/// <summary>Moves a whole effect by some orders.</summary>
[StandsReady]
public sealed class EffectDepth : AuthoredDepth
{
    public override void Refresh() => Apply(authored => authored + m_ManualDepth);
}

/// <summary>
/// Keeps the parts of an effect in their order, without gaps, around the canvas that it lies in: negative ones behind
/// it.
/// </summary>
public sealed class UIEffectDepth : AuthoredDepth
{
    private int baseDepth;

    public override void Refresh()
    {
        if (Node.FindUp<Canvas>() is { } canvas) baseDepth = canvas.ActualOrder;
        AutoSorting();
    }

    public void AutoSorting()
    {
        var orders = Renderers.Select(static part => part.Order).Distinct().Order().ToList();
        var behind = orders.Count(order => order < m_ManualDepth);
        Apply(authored => baseDepth + orders.IndexOf(authored) - behind + (authored < m_ManualDepth ? 0 : 1));
    }

    protected override void OnStarted() => Refresh();
}
