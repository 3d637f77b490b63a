namespace Framework;

/// <summary>The managers of one running game, in the order in which they were made.</summary>
internal sealed class Managers : IDisposable
{
    private readonly List<FrameworkComponent> inOrder = [];
    private readonly Dictionary<Type, FrameworkComponent> byType = [];
    private readonly App app;

    public Managers(App app)
    {
        this.app = app;
        app.Updated += Tick;
    }

    public T? Get<T>() where T : FrameworkComponent => byType.GetValueOrDefault(typeof(T)) as T;

    public void Add(FrameworkComponent manager)
    {
        if (!byType.TryAdd(manager.GetType(), manager))
            throw new FrameworkException($"There is a {manager.GetType().Name} already.");
        inOrder.Add(manager);
    }

    public void Remove(FrameworkComponent manager)
    {
        inOrder.Remove(manager);
        byType.Remove(manager.GetType());
    }

    public void Dispose() => app.Updated -= Tick;

    private void Tick()
    {
        for (var i = 0; i < inOrder.Count; i++)
        {
            try
            {
                inOrder[i].Tick(app.Clock.Delta, app.Clock.RealDelta);
            }
            catch (Exception e)
            {
                app.Report(inOrder[i], e);
            }
        }
    }
}
