namespace LumoGame;

/// <summary>A photo that can be pieced together.</summary>
public sealed class DRPhotoPool : DataRow
{
    public string Name { get; private set; } = "";
    public string Describe { get; private set; } = "";
    public string Photo { get; private set; } = "";
    public string Video { get; private set; } = "";

    /// <summary>Higher ones come first.</summary>
    public int SortId { get; private set; }
}

/// <summary>A puzzle of a round: its grid, and the price of each piece.</summary>
public sealed class DRPhotoPuzzle : DataRow
{
    public int Specification { get; private set; }
    public int[] Pieces { get; private set; } = [];
    public string Rewards { get; private set; } = "";
}

/// <summary>A case to pack.</summary>
public sealed class DRBabyCare : DataRow
{
    public int Stage { get; private set; }
    public string Banner { get; private set; } = "";
    public string Loop { get; private set; } = "";
    public string AnimationInteractive { get; private set; } = "";

    /// <summary>Cells along a side.</summary>
    public int Size { get; private set; }

    public int[] Item { get; private set; } = [];
    public string Rewards { get; private set; } = "";
    public string Box { get; private set; } = "";
}

/// <summary>A thing that goes into a case.</summary>
public sealed class DRBabyCareProps : DataRow
{
    public int PropId { get; private set; }
    public string Img { get; private set; } = "";
    public int SizeW { get; private set; }
    public int SizeH { get; private set; }
    public int Type { get; private set; }
}
