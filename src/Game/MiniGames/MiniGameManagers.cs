/*
 * Holds the photo puzzle's singleton manager, whose Init does nothing.
 */
namespace LumoGame;

[NotBuilt]
public sealed class PhotoPuzzleManager : MonoSingleton<PhotoPuzzleManager>
{
    public void Init() { }
}
