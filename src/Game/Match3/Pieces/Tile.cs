namespace MatchGame.Common;

/// <summary>A piece that stands in a cell of the board.</summary>
public abstract partial class Tile : Component;
