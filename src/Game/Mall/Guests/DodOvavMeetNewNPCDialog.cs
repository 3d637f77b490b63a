/*
 * Shows the given guests and resumes the level once the player has answered. Present fills one
 * view per guest and keeps their ids in the same order; Answer marks them as met, sends hearts
 * from those views to the cards and closes. The callback runs after the flight, or at once if
 * there is none.
 */
namespace LumoGame;

/// <summary>Guests introduce themselves at the start of a level. Then they take their places over the board.</summary>
public sealed class DodOvavMeetNewNPCDialog : PeopleDialog
{
    /// <param name="closeCallBack">The level goes on.</param>
    public sealed record Data(List<int> npcIds, Action? closeCallBack);

    public GuestIntroduction[] guests = [];

    private readonly List<int> shown = [];

    protected override bool Present(object? userData, out Action? onClosed)
    {
        var data = userData as Data;
        onClosed = data?.closeCallBack;
        shown.Clear();
        foreach (var (guest, view) in GuestsOf(data?.npcIds).Zip(guests))
        {
            // Zip stops at the shorter side, so a guest without a view is neither listed here nor
            // marked as met later.
            shown.Add(guest.Id);
            view.Show(guest, stays: false);
        }
        foreach (var (index, view) in guests.Index()) view.Node.Active = index < shown.Count;
        if (shown.Count > 0) SoundManager.instance.PlaySound("meet_new");
        return shown.Count > 0;
    }

    protected override void Answer()
    {
        DodOvavManager.Instance.MarkLevelNpcsEncountered(shown);
        var goOn = TakeClosed();
        var places = guests.Take(shown.Count).Select(static view => view.card.Node.ToScreen(Vector2.Zero)).ToList();
        var isFlying = TileEntryManager.InTileGame
            && MatchGameScene.Instance.gameUi.levelNpcView.PlayMeetEffects(shown, places, () => goOn?.Invoke());
        Close(ignoreFade: true);
        if (!isFlying) goOn?.Invoke();
    }

    /// <summary>
    /// Drops repeated and unknown ids; null gives an empty sequence.
    /// </summary>
    internal static IEnumerable<DRDodOvavNPC> GuestsOf(IEnumerable<int>? npcIds) =>
        (npcIds ?? []).Distinct().Select(MallGuests.Find).OfType<DRDodOvavNPC>();
}
