namespace LumoGame;

/// <summary>Tells that a turn of the puzzle begins or has ended.</summary>
[NotBuilt]
public sealed class PhotoPuzzleStatePanel : Component
{
    public sealed record PanelData(int PhotoID, bool IsStart = false, bool IsEnd = false, int GiftNum = 0);
}
