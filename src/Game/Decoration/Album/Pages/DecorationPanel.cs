/*
 * Shows the album volume by volume and slides between two page views, with a cross-fading
 * background. RefreshSelf is the way in: it copies the list of volumes, picks the one to show and
 * sets everything without motion. Turn changes currentVolumeIndex first, and then RefreshVolume
 * and SwitchBg both read it for the new page. A second component shows the progress towards the
 * level at which packs begin.
 */
namespace LumoGame;

/// <summary>The album: one volume at a time, on two pages that take turns.</summary>
public sealed class DecorationPanel : Component
{
    private const float FadeTime = .4f;

    public DecorationVolume[] VolumesPanel = [];

    /// <summary>One for each volume; later volumes begin again with the first.</summary>
    public CanvasGroup[] Backgrounds = [];

    public Button Btn_Store = null!, Btn_Tips = null!, LeftButton = null!, RightButton = null!, Preview = null!;
    public DecorationVolumePreviewPanel PreviewPanel = null!;
    public Label StarCount = null!;
    public Node Img_RedDot = null!, Mask = null!;

    private List<Volume> volumesData = [];
    private int currentVolumeIndex;

    private static DecorationManager Album => DecorationManager.Instance;

    /// <summary>
    /// Built on first use; the mask is active for as long as a slide lasts.
    /// </summary>
    private PageTurn<DecorationVolume> Pages => field ??= new(VolumesPanel, slide => Mask.Active = slide);

    public void RefreshSelf()
    {
        if (Album.IsFirstOpen)
        {
            Album.RefreshFirstOpen();
            GameEntry.UI.OpenUIForm(UIFormType.DecorationTipsDialog);
        }
        Pages.Settle();
        volumesData = [.. Album.Data.Volumes];
        // With no volumes the rest is skipped, and a requested displayVolumeId stays in place for
        // a later call.
        if (volumesData.Count == 0) return;
        var wanted = Album.TryGetVolumeById(Album.displayVolumeId, out var asked) ? asked : Album.GetCollectingVolume();
        // FindIndex gives -1 when nothing matches or wanted is null, and Max turns that into the
        // first volume.
        currentVolumeIndex = Math.Max(0, volumesData.FindIndex(volume => volume.volumeId == wanted?.volumeId));
        // A request counts once; the next refresh goes back to the collecting volume.
        Album.displayVolumeId = -1;
        Preview.Node.Active = false;
        Pages.Front.Place(0);
        RefreshVolume();
        // Completed at once, so the background is right without waiting for a tween.
        SwitchBg(0).Complete();
        Album.PlayVolumeSound(volumesData[currentVolumeIndex].volumeId);
    }

    public void RefreshVolume()
    {
        if (volumesData.ElementAtOrDefault(currentVolumeIndex) is not { } volume) return;
        // The second argument is the title of the volume before; the first volume passes its own.
        Pages.Front.RefreshUI(volume, volumesData[Math.Max(0, currentVolumeIndex - 1)].Title());
        LeftButton.Node.Active = currentVolumeIndex > 0;
        RightButton.Node.Active = currentVolumeIndex < volumesData.Count - 1;
        StarCount.Text = $"{Album.Data.starsCount}";
    }

    public void SetShopRedDot(bool isShow) => Img_RedDot.Active = isShow;

    protected override void OnCreated()
    {
        Btn_Store.Clicked.Add(() => GameEntry.UI.OpenUIForm(UIFormType.DecorationStarStoreDialog));
        Btn_Tips.Clicked.Add(() => GameEntry.UI.OpenUIForm(UIFormType.DecorationTipsDialog));
        LeftButton.Clicked.Add(() => Turn(-1));
        RightButton.Clicked.Add(() => Turn(1));
        Preview.Clicked.Add(() => Preview.Node.Active = false);
        foreach (var page in VolumesPanel) page.PreviewAsked = ShowPreview;
    }

    private void ShowPreview(Volume volume)
    {
        Preview.Node.Active = true;
        PreviewPanel.RefreshUI(volume);
        PreviewPanel.Node.PopIn();
    }

    private void Turn(int step)
    {
        var way = step * Node.Width * 1.2f;
        // Adding the count keeps the remainder from going negative: with 4 volumes, step -1 from
        // index 0 gives 3. The arrows are hidden at both ends, so they don't normally lead there.
        currentVolumeIndex = (currentVolumeIndex + step + volumesData.Count) % volumesData.Count;
        Pages.Turn((old, next) =>
        {
            // The new page waits 1.2 widths away on the side it comes from, and the old one leaves
            // as far the other way.
            next.Place(way);
            RefreshVolume();
            return Motion.Sequence().OwnedBy(this)
                .Append(old.VolumeMove(-way)).Join(SwitchBg(FadeTime))
                .Insert(.04f, next.VolumeMove(0));
        });
    }

    private Sequence SwitchBg(float seconds)
    {
        var fade = Motion.Sequence();
        // Volume index 5 with 4 backgrounds uses index 1. With no backgrounds the loop body is
        // skipped, so there is no division by zero.
        foreach (var (index, background) in Backgrounds.Index())
            fade.Insert(0, background.FadeTo(index == currentVolumeIndex % Backgrounds.Length ? 1 : 0, seconds));
        return fade;
    }
}

/// <summary>What stands in the album's place until the first pack.</summary>
public sealed class DecorationComingSoon : Component
{
    private const string TextLevel = "31032";

    public CountBar BgBar2 = null!;
    public Node BgBar1 = null!;
    public Label TXT_ReachLevel = null!;

    /// <summary>
    /// Reads the level anew whenever it is enabled; the bar gives way to BgBar1 once packs are
    /// shown.
    /// </summary>
    protected override void OnEnabled()
    {
        const int Needed = ItemManager.FirstLevelWithPacks;
        var level = PuzzleMatchManager.CurrentLevel;
        BgBar1.Active = ItemManager.ShowsPacks;
        BgBar2.Node.Active = !ItemManager.ShowsPacks;
        BgBar2.Show(level, Needed);
        TXT_ReachLevel.Text = TextLevel.ToLocalizedString(level, Needed);
    }
}
