namespace Engine;

public sealed partial class Node
{
    private readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        return component;
    }

    /// <summary>Adds a component whose fields are filled already; its created moment runs now.</summary>
    public void Attach(Component component)
    {
        Hold(component);
        Wake(component);
    }

    /// <summary>Adds a component that wakes when <see cref="Wake()"/> is called on the finished tree.</summary>
    internal void Hold(Component component)
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Name} is destroyed.");
        component.Node = this;
        components.Add(component);
        LayoutChanged();
        App.TreeVersion++;
    }

    private void Wake(Component component)
    {
        if (!ActiveInTree) return;
        Create(component);
        RefreshShown(component);
    }

    private void Create(Component component)
    {
        if (component.Created || component.IsDestroyed) return;
        component.Created = true;
        App.Guard(component, component.OnCreated);
    }

    /// <summary>The component of that class, base class or interface on this very node.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first one on this node or under it, depth first.</summary>
    public T? Find<T>(bool withHidden = false) where T : class =>
        withHidden || ActiveInTree ? First<T>(withHidden) : null;

    public List<T> FindAll<T>(bool withHidden = false) where T : class
    {
        var found = new List<T>();
        FindAll(found, withHidden);
        return found;
    }

    public void FindAll<T>(List<T> into, bool withHidden = false) where T : class
    {
        if (withHidden || ActiveInTree) Gather(into, withHidden);
    }

    // Both go by a child's own switch: it wakes after its parent, whose components may already be looking for it.
    private T? First<T>(bool withHidden) where T : class
    {
        if (Get<T>() is { } own) return own;
        for (var i = 0; i < children.Count; i++)
            if ((withHidden || children[i].active) && children[i].First<T>(withHidden) is { } found) return found;
        return null;
    }

    private void Gather<T>(List<T> into, bool withHidden) where T : class
    {
        foreach (var component in components)
            if (component is T found) into.Add(found);
        foreach (var child in children)
            if (withHidden || child.active) child.Gather(into, withHidden);
    }

    /// <summary>The nearest one on the way up to the root.</summary>
    public T? FindUp<T>(bool withSelf = true) where T : class
    {
        for (var node = withSelf ? this : parent; node is not null; node = node.parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    internal void Remove(Component component)
    {
        if (component.IsDestroyed) return;
        components.Remove(component);
        End(component);
        LayoutChanged();
        App.TreeChanged();
    }

    private void End(Component component)
    {
        if (component.Shown) Hide(component);
        component.IsDestroyed = true;
        component.EndOwned();
        if (component.Created) App.Guard(component, component.OnDestroyed);
    }

    /// <summary>Brings "active in tree" of this node and all below up to date, with the moments that follow.</summary>
    internal void RefreshActive()
    {
        var now = active && !IsDestroyed && (parent is null || parent.ActiveInTree);
        if (now == ActiveInTree) return;
        ActiveInTree = now;
        if (now)
        {
            for (var i = 0; i < components.Count && ActiveInTree; i++) Wake(components[i]);
            for (var i = 0; i < children.Count && ActiveInTree; i++) children[i].RefreshActive();
        }
        else
        {
            for (var i = children.Count - 1; i >= 0; i--)
                if (i < children.Count) children[i].RefreshActive();
            for (var i = components.Count - 1; i >= 0; i--)
                if (i < components.Count) RefreshShown(components[i]);
        }
    }

    internal void RefreshShown(Component component)
    {
        var now = component.ActiveAndEnabled;
        if (now == component.Shown) return;
        if (now) Show(component);
        else Hide(component);
    }

    private void Show(Component component)
    {
        component.Shown = true;
        App.Loop.Enter(component);
        App.Guard(component, component, static component => component.OnEnabled());
        App.TreeChanged();
    }

    private void Hide(Component component)
    {
        component.Shown = false;
        App.Loop.Leave(component);
        if (!ActiveInTree) component.StopRoutines();
        App.Guard(component, component, static component => component.OnDisabled());
        App.TreeChanged();
    }
}
