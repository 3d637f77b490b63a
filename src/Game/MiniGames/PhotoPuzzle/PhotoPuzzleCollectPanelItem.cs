namespace LumoGame;

/// <summary>A photo in the collection tab; a negative id is an empty place.</summary>
[NotBuilt]
public sealed class PhotoPuzzleCollectPanelItem : Component
{
    public void SetData(int photoID) { }
}
