namespace LumoGame;

/// <summary>Marks a class that only gives neutral answers yet. Whoever builds it fills the class and takes the mark away.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NotBuiltAttribute : Attribute;
