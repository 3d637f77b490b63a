/*
 * Ties the mall to the home page's life. Some time after opening, the mall's page is loaded ahead;
 * in the popup steps new guests are announced and the mall's button is taught. Closing home
 * withdraws the guide and ends a direct merge entry that is still under way.
 */
namespace LumoGame;

public sealed class MallAtHome : IHomeFeature
{
    private const string GuideKey = DodOvavManager.HomeEntryGuideKey, TextGuide = "31423";
    private const int MaxSpecialNpcCount = 2;
    private const float RestTime = 1;

    /// <summary>
    /// They stay pending until they have entered the mall, but nobody wants to hear of them after every level.
    /// </summary>
    private readonly HashSet<int> announced = [];

    private static DodOvavManager Mall => DodOvavManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Opened.Add(() => home.Hub.After(RestTime, () => LoadBuilding(home.Hub)));
        home.Popups.Add(HomeStep.SpecialCustomers, arrival => AnnounceCustomers(home, arrival));
        home.Popups.Add(HomeStep.MallGuide, () => Teach(home.Hub));
        home.Closed.Add(() =>
        {
            NewPlayerGuideUI.CloseCustomGuide(GuideKey);
            // Releases the input holds if home closes in the middle of an entry; without one it
            // does nothing.
            DirectMergeEntry.Finish();
        });
    }

    private static void LoadBuilding(MainPageUI hub)
    {
        if (!App.Current.Sprites.PaintsAhead || !Mall.IsEnable) return;
        Mall.TryInit();
        DodOvavDialog.LoadAhead(hub);
    }

    private void AnnounceCustomers(HomeHooks home, HomeArrival arrival)
    {
        List<int> npcIds = [];
        // The whole list is asked for, because a limit here could return only guests already
        // announced. With 4, 7 and 9 pending and 4 and 7 announced, the next lines still find 9.
        Mall.FillPendingNewSpecialNpcIds(npcIds, int.MaxValue);
        npcIds = [.. npcIds.Where(id => !announced.Contains(id)).Take(MaxSpecialNpcCount)];
        if (npcIds.Count == 0) return;
        announced.UnionWith(npcIds);
        var data = new DodOvavGetNewNPCDialog.Data(npcIds, enterMall =>
        {
            // Staying at home lets the remaining popups go on; leaving for the mall drops them
            // before the tab changes.
            if (!enterMall)
            {
                home.Popups.Resume();
                return;
            }
            home.Popups.Drop();
            home.Hub.ClickDodOvavBtn();
        });
        // The popups are held only if the dialog has opened, since its answer is what resumes or
        // drops them.
        if (GameEntry.UI.OpenUIForm(UIFormType.DodOvavGetNewNPCDialog, data) is not null) home.Popups.Hold(arrival);
    }

    private void Teach(MainPageUI hub)
    {
        if (!hub.IsHomeBottomPageActive || !Mall.IsEnable) return;
        // The state is initialised before IsDue reads the guide step.
        Mall.TryInit();
        if (!IsDue()) return;
        NewPlayerGuideUI.ShowCustomGuide(new NewPlayerGuideRequest
        {
            GuideKey = GuideKey,
            HighlightTarget = hub.GetBottomBtn(MainPageUI.BottomIconIndex.DodOvav).Node,
            GuideHeadType = NewPlayerGuideHeadType.Amy,
            Tips = TextGuide.ToLocalizedString(),
            HighlightScale = 2,
            ArrowOffset = new Vector2(0, 75),
            ArrowRotation = 180,
            TipsOffset = new Vector2(0, 250),
            UseTargetRectOnly = true,
            TargetClickable = true,
            IsEnQueue = true,
            IsValid = IsDue,
        });

        // Asked now and again through IsValid, because the guide is queued and the player may have
        // left home or passed step 0 by its turn.
        bool IsDue() => hub is { ActiveAndEnabled: true, IsHomeBottomPageActive: true }
            && Mall is { IsEnable: true, NewPlayerGuideStep: 0 };
    }
}
