namespace LumoGame;

/// <summary>The first visit: a talk, a promise, and a reception that cleans itself.</summary>
[NotBuilt]
public sealed class FirstVisitGuide : MallPart
{
    public bool IsNewPlayerGuideActive => false;

    public bool IsNewPlayerGuidePresentationBusy => false;

    public void ResumeNewPlayerGuide() { }

    /// <summary>Hides what would lead away while the way to the merge board is shown.</summary>
    public void SetNewPlayerMergeGuideBubblesHidden(bool hidden) { }
}
