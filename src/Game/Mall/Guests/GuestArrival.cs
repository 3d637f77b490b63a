namespace LumoGame;

/// <summary>A special guest who was won over drives up and enters a store.</summary>
[NotBuilt]
public sealed class GuestArrival : MallPart
{
    public bool IsSpecialNpcEntryPresentationPlaying => false;

    public bool TryStartSpecialNpcEntryPresentation() => false;

    public void ContinueAfterSpecialNpcEntryPresentation() { }
}
