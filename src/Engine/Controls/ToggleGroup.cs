namespace Engine;

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Whether the one that is on can be switched off by itself.</summary>
    public bool CanBeEmpty { get; set; }

    public Toggle? Chosen => toggles.Find(static toggle => toggle.On);

    internal void Enter(Toggle toggle)
    {
        if (toggles.Contains(toggle)) return;
        toggles.Add(toggle);
        if (toggle.On) TurnedOn(toggle);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal bool Needs(Toggle toggle) => !CanBeEmpty && toggles.TrueForAll(other => other == toggle || !other.On);

    internal void TurnedOn(Toggle toggle)
    {
        foreach (var other in toggles.ToArray())
            if (other != toggle) other.On = false;
    }
}
