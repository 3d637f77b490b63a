namespace LumoGame;

/// <summary>Customers order what the stores make.</summary>
[NotBuilt]
public sealed class MallOrders(DodOvavManager mall) : MallTopic(mall);
