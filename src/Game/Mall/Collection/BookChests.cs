namespace LumoGame;

/// <summary>
/// The chests of full groups stand in line, and are shown one at a time. One that is never opened stays owed.
/// </summary>
public sealed class BookChests(DodOvavManager mall) : MallTopic(mall)
{
    private const string TextTitle = "31901";

    /// <summary>Seconds after which a chest that is not to be seen has its turn no longer.</summary>
    private const float Patience = 2;

    private readonly Queue<(DRDodOvavCollection Group, Action? Closed)> line = [];
    private Routine? showing;

    /// <summary>A chest waits or is shown.</summary>
    public bool HasActiveCollectionRewardFlow => line.Count > 0;

    private static bool IsShown => UIManager.CheckHasUIForm(UIFormType.ChestRewardDialog);

    /// <summary>False if the group's chest is not owed, or stands in line already.</summary>
    public bool TryClaimCollectionReward(DRDodOvavCollection group, Action? closed = null)
    {
        if (line.Any(waiting => waiting.Group == group) || !Topics.BookRewards.CanClaimCollectionReward(group))
            return false;
        line.Enqueue((group, closed));
        // Between two chests the line may be empty for a frame.
        if (showing is not { Running: true }) showing = Mall.Run(ShowAll());
        return true;
    }

    private IEnumerator<Wait> ShowAll()
    {
        while (line.TryPeek(out var next))
        {
            var (closed, since) = (false, App.Current.Clock.Now);
            if (Topics.BookRewards.CanClaimCollectionReward(next.Group) && Show(next.Group, () => closed = true))
                yield return Wait.Until(() => closed || (App.Current.Clock.Now > since + Patience && !IsShown));
            line.Dequeue();
            next.Closed?.Invoke();
            yield return Wait.Frame;
        }
    }

    private bool Show(DRDodOvavCollection group, Action closed) => UIManager.ShowChestReward(
        BookRewards.ChestOf(group), TextTitle.ToLocalizedString(), BookLook.ChestOf(group), closed, revealAction: () =>
        {
            Topics.BookRewards.ClaimChest(group);
            return true;
        }) is not null;
}
