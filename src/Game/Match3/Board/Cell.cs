namespace MatchGame.Common;

/// <summary>A place on the board: columns run to the right, rows downward.</summary>
public readonly record struct Cell(int x, int y);
