namespace Engine;

/// <summary>Which cameras see a node.</summary>
public static class Layers
{
    public const int Default = 0, UI = 1, BaseUI = 2, HighLight = 3, UIHighLight = 4, Merge = 5, BehindBoard = 6, Board = 7, LevelUI = 8;

    private static readonly string[] Names = ["Default", "UI", "BaseUI", "HighLightLayer", "UIHighLightLayer", "BrioMerge", "BehindBoard", "Board", "LevelUI"];

    public static int Of(string name) => Array.IndexOf(Names, name);

    public static string Name(int layer) => Names[layer];

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers) mask |= 1 << layer;
        return mask;
    }
}

/// <summary>Named ranks that count before the order within them.</summary>
public enum SortingLayer { Default, LevelNpcStamp, HighLightLayer, Overlay }
