namespace Framework;

/// <summary>
/// Something in a text file of design data is wrong; the message begins with its file, line and column.
/// </summary>
public sealed class TableFormatException(string file, int line, int column, string problem)
    : Exception($"{file}({line},{column}): error: {problem}");
