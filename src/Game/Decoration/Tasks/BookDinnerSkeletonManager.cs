namespace LumoGame;

/// <summary>Lays the table of the dinner.</summary>
[NotBuilt]
public sealed class BookDinnerSkeletonManager : Component
{
    public bool isStoryMode;

    public void ResetLastSkin() { }

    public void SetTestSkin(CharacterModel model) { }
}
