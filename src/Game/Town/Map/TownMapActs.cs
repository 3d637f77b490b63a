/*
 * Offers named commands that put the town into a wanted state or work its map; those that go
 * through Panel need exactly one open town dialog.
 */
namespace LumoGame;

internal static class TownMapActs
{
    private static TownletPanel Panel => GameEntry.UI.GetForms<TownletDialog>().Single().Panel;

    [SituationWord("town-look", "the town owns and wears this look; after town")]
    private static void Wear(int skin)
    {
        var town = TownletManager.Instance;
        town.UnlockTheme(skin);
        // Follows the unlocking, so that the look worn is also owned.
        town.Data!.CurrentSkin = skin;
        town.Save();
    }

    [Act("town-scroll", "scrolls the town's map: 0 is its lower end, 100 the upper")]
    private static void Scroll(int percent) => Panel.nevigation.scrollRect!.VerticalPosition = percent / 100f;

    /// <summary>
    /// Calls what the house's button calls, so it also reaches houses that take no taps.
    /// </summary>
    [Act("town-house", "chooses a house on the map by its id, in sight or not")]
    private static void Choose(int id) => TownletPanel.OnClickBuilding(id);

    [Act("town-talk", "scrolls to the person of a slot's task and taps them")]
    private static IEnumerable<string> Talk(int slot)
    {
        // Fails unless exactly one person on the map has the task.
        var avatar = Panel.Map.Avatars.Single(each => each.TaskID == TownletTaskManager.Instance.Tasks[slot].TaskID);
        Panel.nevigation.NevigateImmediate(avatar.Node, isCenter: true);
        // The tap is handed back as a step, after the scroll has brought the person into view.
        return [$"tap {avatar.Name}"];
    }

    [Act("town-talk-alone", "opens the talk of a slot's task without the map")]
    private static void TalkAlone(int slot) => GameEntry.UI.OpenUIForm(UIFormType.TownletNpcTalkDialog,
        new TownletNpcTalkPanelData(TownletTaskManager.Instance.Tasks[slot]));
}
