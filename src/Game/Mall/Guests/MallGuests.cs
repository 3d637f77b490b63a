namespace LumoGame;

/// <summary>Special guests who visit levels, and come to the mall once they are won over.</summary>
[NotBuilt]
public sealed class MallGuests(DodOvavManager mall) : MallTopic(mall);
