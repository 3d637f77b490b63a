namespace LumoGame;

// The two sheets that slide in from below: the town's looks, and what there is to say about a house.
public sealed partial class TownletPanel
{
    private const string TextAlbumShut = "31043";
    private const float SlideTime = .5f, HiddenBelow = 50, blackAlpha = .9f, MostLift = 122;

    public TownletThemeSelectPanel themeSelectPanel = null!;
    public TownletBuildingThemePanel ThemePanel = null!;
    public Image blackMask = null!;

    private Sequence? slide;

    /// <summary>The house that the sheet tells about.</summary>
    private TownLetBuilding? chosen;

    /// <summary>A sheet is on its way out; more taps must not make it begin again.</summary>
    private bool leaving;

    public static void TryShowTownletTheme(int skinId) => IfOpen(panel =>
    {
        if (panel.Map.Theme == TownLetBuildingTheme.Of(skinId)) return;
        Dissolve.Begin();
        panel.Map.ShowTheme(skinId);
    });

    public static void CloseTownletThemePanel() => IfOpen(static panel =>
    {
        if (!panel.leaving) panel.SlideOut(panel.themeSelectPanel.Sheet, SlideTime);
    });

    public static void ClickCloseThemePanel() => IfOpen(static panel =>
    {
        if (panel.leaving) return;
        panel.SlideOut(panel.ThemePanel.Sheet, SlideTime * 1.5f)
            .Join(panel.nevigation.Node.MoveYTo(0, SlideTime / 2, Space.Anchored))
            .Join(panel.blackMask.FadeTo(0, SlideTime));
    });

    public static void OnClickBuilding(int buildingId) => IfOpen(panel => panel.Focus(panel.Map.Buildings[buildingId]));

    /// <summary>Whether the album, which brings the looks, is open; a toast tells if it is not.</summary>
    internal static bool AskForAlbum()
    {
        if (DecorationManager.Instance.IsDecorationUnLock()) return true;
        UIManager.ToastLocalized(TextAlbumShut);
        return false;
    }

    private void OnClickTownletThemeSelect()
    {
        if (!AskForAlbum()) return;
        themeSelectPanel.Show();
        SlideIn(themeSelectPanel.Sheet, SlideTime);
    }

    private void Focus(TownLetBuilding building)
    {
        chosen = building;
        var scroll = nevigation.scrollRect!;
        var before = scroll.Position;
        ThemePanel.Open(building);
        var rise = Centre(building);
        scroll.Position = before;
        ScrollTo(building.Node, SlideTime);
        building.Highlight(true);
        var lift = nevigation.Node.MoveYTo(rise, SlideTime * .7f, Space.Anchored);
        SlideIn(ThemePanel.Sheet, SlideTime / 2).Join(blackMask.FadeTo(blackAlpha, SlideTime))
            .Insert(SlideTime * .3f, lift);
    }

    /// <summary>
    /// At the map's lower end a house can't be centred, and the sheet would cover it: tells how far the map must rise.
    /// </summary>
    private float Centre(TownLetBuilding building)
    {
        nevigation.Node.AnchoredPosition = Vector2.Zero;
        nevigation.NevigateImmediate(building.Node, isCenter: true);
        var covered = Node.Rect.Y + ThemePanel.Sheet.Height - building.Node.BoundsIn(Node).Y;
        return Math.Clamp(covered, 0, MostLift);
    }

    /// <summary>In another window the chosen house would lie elsewhere, perhaps over its own sheet.</summary>
    private void FollowChosen()
    {
        if (!chosen.Alive()) return;
        slide?.Complete();
        // That may have closed the sheet.
        if (chosen.Alive()) nevigation.Node.AnchoredPosition = new Vector2(0, Centre(chosen));
    }

    private Sequence SlideIn(Node sheet, float seconds)
    {
        GameEntry.Sound.PlaySound(PopSound);
        ShowPeople(false);
        Controls.Active = false;
        blackMask.Node.Active = true;
        blackMask.Alpha = 0;
        sheet.AnchoredPosition = new Vector2(0, -sheet.Height - HiddenBelow);
        return Slide(sheet, 0, seconds);
    }

    private Sequence SlideOut(Node sheet, float seconds) =>
        Slide(sheet, -sheet.Height - HiddenBelow, seconds).OnComplete(HideSkinAreas);

    private Sequence Slide(Node sheet, float to, float seconds)
    {
        slide?.Kill();
        leaving = to < 0;
        return slide = Motion.Sequence().OwnedBy(this).Append(sheet.MoveYTo(to, seconds, Space.Anchored));
    }

    private void HideSkinAreas()
    {
        slide?.Kill();
        chosen = null;
        themeSelectPanel.Node.Active = ThemePanel.Node.Active = blackMask.Node.Active = false;
        Controls.Active = true;
        RedHint.Node.Active = true;
        nevigation.Node.AnchoredPosition = Vector2.Zero;
        foreach (var building in Map.Buildings) building.Highlight(false);
        ShowPeople(true);
        UpdateHints();
    }
}
