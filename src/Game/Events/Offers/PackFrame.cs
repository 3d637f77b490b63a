namespace LumoGame;

/// <summary>The decorated frame of an offer, with its name and the time that is left.</summary>
public sealed class PackFrame : Component
{
    public Image Picture = null!;
    public Label Title = null!;
    public CountdownLabel Timer = null!;
}
