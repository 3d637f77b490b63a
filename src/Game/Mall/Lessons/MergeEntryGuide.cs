namespace LumoGame;

/// <summary>A new floor's keeper asks the player to the merge board.</summary>
[NotBuilt]
public sealed class MergeEntryGuide : MallPart
{
    public void ScheduleMergeEntryGuide() { }

    public void StopMergeEntryGuide(bool restoreGuideBubbles) { }

    public void RefreshMergeEntryGuideScale(float currentScale, float defaultScale) { }
}
