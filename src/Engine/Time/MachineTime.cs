namespace Engine;

/// <summary>How long the machine has run, asleep or awake, since which of its starts; no change of the date moves it.</summary>
public readonly record struct MachineTime(long Start, TimeSpan Passed);
