namespace Engine;

/// <summary>Something could not be written, most likely for want of room.</summary>
public sealed class DiskFullException(string message, Exception cause) : IOException(message, cause);
