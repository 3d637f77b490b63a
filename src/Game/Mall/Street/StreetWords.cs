/*
 * Two named commands bring the mall into a wanted state, one by preparing special guests and one
 * by running its shoppers ahead.
 */
namespace LumoGame;

internal static class StreetWords
{
    private const float Step = 1 / 30f;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    [SituationWord("at-the-door", "these guests are won over and announced, and will drive up to the mall; after mall")]
    private static void Announce(int[] ids)
    {
        foreach (var id in ids)
        {
            Mall.AddNpcAffection(id,
                MallGuests.Find(id)?.AffectionRequired ?? throw new FormatException($"{id} is no special guest"));
            Mall.Topics.Record.PendingNewSpecialNpcIds.Remove(id);
        }
        // Saved once for all guests; an unknown id throws before this is reached.
        Mall.Save();
    }

    [Act("mall-crowd", "the shoppers of the open mall walk on for so many seconds at once")]
    private static void WalkOn(int seconds)
    {
        var people = GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.AmbientController;
        // All steps run within this call: 2 seconds make about 60 ticks, zero makes none.
        for (var time = 0f; time < seconds; time += Step) people.Tick(Step);
    }
}
