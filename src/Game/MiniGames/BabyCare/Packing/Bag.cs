namespace LumoGame;

public readonly record struct BagContainer(int width, int height);

/// <summary>A rectangle of cells. Two of the same size are still two items.</summary>
public sealed class BagItem(int id, int width, int height)
{
    public readonly int id = id, width = width, height = height;

    public int Area => width * height;
}

public sealed record Bag(BagContainer bagContainer, IReadOnlyList<BagItem> bagItems);
