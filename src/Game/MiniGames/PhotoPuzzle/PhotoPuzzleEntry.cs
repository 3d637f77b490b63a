namespace LumoGame;

[NotBuilt]
public sealed class PhotoPuzzleEntry : EventEntry<PhotoPuzzleEntry>
{
    public void ShowGainItem(int pieces, Action done) => done();
}
