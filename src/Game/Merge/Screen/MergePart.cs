using Merge;

namespace LumoGame;

/// <summary>A part of the merge board's page with a state of its own.</summary>
public abstract class MergePart : Component
{
    public MergeMainPanel Panel => field.Alive() ? field : field = Node.FindUp<MergeMainPanel>()!;

    protected static MergeManager Board => MergeManager.Instance;

    protected static DodOvavManager Mall => DodOvavManager.Instance;

    /// <summary>The page goes, or opens anew: ends everything that runs.</summary>
    public virtual void Stop() { }
}
