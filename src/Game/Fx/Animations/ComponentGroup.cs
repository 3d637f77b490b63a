namespace LumoGame;

[StandsReady]
public sealed class ComponentGroupItem : ISettingGroup
{
    public int id;
    public Component? component;
}

/// <summary>Components that code finds by the name of their node, or by their class.</summary>
[StandsReady]
public sealed class ComponentGroup : Component
{
    public List<ComponentGroupItem> items = [];

    private IEnumerable<Component> All => items.Select(static item => item.component).Where(static one => one.Alive())!;

    /// <summary>True when the name is there, even if its component is of another class.</summary>
    public bool TryGetComponentByName<T>(string name, out T? component) where T : Component
    {
        var found = All.FirstOrDefault(one => one.Name == name);
        component = found as T;
        return found.Alive();
    }

    public bool TryFindFirstComponent<T>([NotNullWhen(true)] out T? component) where T : Component
    {
        component = All.OfType<T>().FirstOrDefault();
        return component.Alive();
    }
}
