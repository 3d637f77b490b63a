namespace LumoGame;

/// <summary>The book of things made and customers met.</summary>
[NotBuilt]
public sealed class MallBook(DodOvavManager mall) : MallTopic(mall);
