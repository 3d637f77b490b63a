namespace LumoGame;

[Flags]
public enum MergeInputBlockReason
{
    None = 0, EnterTransition = 1, GameplayPresentation = 2, LevelUpPresentation = 4, GuideTransition = 8, Closing = 16,
}

/// <summary>
/// Why the merge board's page takes no taps just now. While there is any reason, or a lesson, the player can't leave by
/// the hub's bar either.
/// </summary>
public sealed class MergeInputBlocks(Node blocker, DodOvavMergePassEntry pass)
{
    private MergeInputBlockReason reasons;
    private bool hasLesson;

    /// <summary>The player may do whatever she likes again.</summary>
    public event Action? Freed;

    /// <summary>The player may do whatever she likes.</summary>
    public bool IsFree => reasons == MergeInputBlockReason.None && !hasLesson;

    /// <summary>Only what is taught can be done.</summary>
    public bool HasLesson
    {
        get => hasLesson;
        set
        {
            if (hasLesson == value) return;
            hasLesson = value;
            Refresh();
        }
    }

    public void Set(MergeInputBlockReason reason, bool blocked)
    {
        var before = reasons;
        reasons = blocked ? reasons | reason : reasons & ~reason;
        if (reasons != before) Refresh();
    }

    public void Reset()
    {
        reasons = MergeInputBlockReason.None;
        hasLesson = false;
        Refresh();
    }

    private void Refresh()
    {
        // What moves on the board never keeps a quick hand from it.
        blocker.Active = (reasons & ~MergeInputBlockReason.GameplayPresentation) != 0;
        pass.SetInteractionAllowed(IsFree);
        if (!IsFree)
        {
            UIManager.HoldMainBottom(this);
            return;
        }
        UIManager.ReleaseMainBottom(this);
        Freed?.Invoke();
    }
}
