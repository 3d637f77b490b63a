namespace Tools;

/// <summary>Thrown by a command that was called wrongly.</summary>
internal sealed class Usage(string message) : Exception(message);
