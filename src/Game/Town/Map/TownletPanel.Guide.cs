/*
 * Leads a new player from the map to one person. TryBeginGuide hides everybody and explains the
 * map, and a tap there goes to OnClickNewPlayerMapGuide, which brings out the guide's person and
 * hands the next tap to that avatar. Skipping, or finding nobody to point at, brings everybody
 * back.
 */
namespace LumoGame;

// The first visit: the map is shown, then one person, whose talk ends the guide.
public sealed partial class TownletPanel
{
    private const int MapStep = 2, WeekStep = 5;

    public Button mapGuideObj = null!;

    public static void TryShowAllNPC() => IfOpen(static panel => panel.ShowPeople(true));

    /// <summary>Points at the week's bar. The guide is over before that, so it comes only when asked for.</summary>
    public static void TryShowFinalGuide() => IfOpen(static panel =>
    {
        NewPlayerGuideUI.ShowTownletGuide(WeekStep, clickAction: () => panel.ShowPeople(true));
        Town.FinishNewPlayerGuide(WeekStep);
    });

    /// <summary>
    /// The answer tells OnOpen whether to run the usual jump of all residents instead.
    /// </summary>
    private bool TryBeginGuide()
    {
        if (!Town.TryGetNewPlayerGuide(out _)) return false;
        // The stored step is ignored: a guide broken off later on begins with the map again.
        Town.ForeceSetNewPlayerGuide(MapStep);
        ShowPeople(false);
        mapGuideObj.Node.Active = true;
        RedHint.Node.Active = false;
        NewPlayerGuideUI.ShowTownletGuide(MapStep, clickAction: OnClickNewPlayerMapGuide, skipped: SkipGuide);
        Town.FinishNewPlayerGuide(MapStep);
        return true;
    }

    private void OnClickNewPlayerMapGuide()
    {
        GameEntry.UI.CloseUIForm(UIFormType.NewUserGuideUI);
        mapGuideObj.Node.Active = false;
        RedHint.Node.Active = true;
        if (!Town.TryGetNewPlayerGuide(out var step) || !Tasks.TryGetGuideNpc(out var npcId)
            || Map.Avatars.FirstOrDefault(each => each.NPCID == npcId) is not { } avatar)
        {
            ShowPeople(true);
            return;
        }
        // The other houses stay without their people, as TryBeginGuide left them.
        Map.Buildings.First(building => building.Avatars.Contains(avatar)).JumpShowAllNPC();
        nevigation.NevigateImmediate(avatar.Node, isCenter: true);
        NewPlayerGuideUI.ShowTownletGuide(step, avatar.Name, avatar.OnClickAvatar, SkipGuide);
        Town.FinishNewPlayerGuide(step);
    }

    private void SkipGuide()
    {
        Town.ForeceSetNewPlayerGuide(TownletManager.GuideOver);
        mapGuideObj.Node.Active = false;
        RedHint.Node.Active = true;
        ShowPeople(true);
    }
}
