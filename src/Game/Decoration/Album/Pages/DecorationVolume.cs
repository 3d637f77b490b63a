/*
 * Shows one album volume as a book with progress and rewards, and its themes as a set of cover
 * cells. RefreshUI has to run before the book is tapped, since it sets the volume that the tap
 * handler reads and writes the text that OnClickLocked toasts. The cells receive that same
 * OnClickLocked as their refusal, so a locked book and a locked cover answer alike. Place puts the
 * three blocks at a position at once, while VolumeMove returns a sequence that slides them there
 * one after another.
 */
namespace LumoGame;

/// <summary>A volume in the album: its book and rewards, how far it is, and the covers of its pages.</summary>
public sealed class DecorationVolume : Component
{
    private const string TextComplete = "30135", TextCollecting = "31036", TextLocked = "31040";
    private const float SlideTime = .4f, Stagger = .1f;

    public Node Top = null!, Middle = null!, Down = null!, MiddleUnlock = null!, MiddleLocked = null!, BookLock = null!;
    public Node RewardClose = null!, RewardOpen = null!;
    public Button Book = null!, Prizes = null!;
    public Label TopIndex = null!, TopName = null!, MiddleText = null!, LockedText = null!;
    public CountBar MiddleProgress = null!;
    public RewardItemCell[] Prize = [];
    public DecorationTheme[] ThemeCells = [];

    private Volume currentVolume = null!;

    [RuntimeOnly]
    public Action<Volume>? PreviewAsked { get; set; }

    /// <summary>
    /// The order sets the stagger in VolumeMove: the first block moves first.
    /// </summary>
    private Node[] Blocks => [Top, Middle, Down];

    public void RefreshUI(Volume volume, string previousVolumeName)
    {
        currentVolume = volume;
        var complete = volume.HasCollectedCompleted;
        Book.Get<Image>()!.Sprite = volume.GetVolumePreviewSprite();
        TopIndex.Text = $"{volume.volumeId}";
        if (volume.TownLook() is { } look) TopIndex.Color = look.VolColor;
        volume.ShowTitle(TopName);
        Prize.ShowRewards(volume.volumeRewards);
        MiddleUnlock.Active = volume.IsOpen;
        MiddleLocked.Active = !volume.IsOpen;
        BookLock.Active = !volume.IsOpen;
        RewardOpen.Active = complete;
        RewardClose.Active = !complete;
        MiddleText.TextKey = complete ? TextComplete : TextCollecting;
        // Filled even for an open volume; OnClickLocked takes its toast from this label.
        LockedText.Text = TextLocked.ToLocalizedString(previousVolumeName);
        MiddleProgress.Show(volume.CollectedCardCount, volume.CardCount);
        // The cells are fixed and the themes vary: with four cells and three themes the last cell
        // is hidden, and themes beyond the number of cells are not shown.
        foreach (var (index, cell) in ThemeCells.Index())
        {
            cell.Node.Active = index < volume.themes.Count;
            if (cell.Node.Active) cell.RefreshUI(new ThemeData(volume, volume.themes[index]), OnClickLocked);
        }
    }

    public void Place(float x)
    {
        foreach (var block in Blocks) block.AnchoredPosition = block.AnchoredPosition with { X = x };
    }

    /// <summary>
    /// With three blocks the slides start at 0, .1 and .2 seconds, so the whole move takes .6.
    /// </summary>
    public Sequence VolumeMove(float x)
    {
        var move = Motion.Sequence();
        foreach (var (index, block) in Blocks.Index())
            move.Insert(index * Stagger, block.MoveXTo(x, SlideTime, Space.Anchored));
        return move;
    }

    protected override void OnCreated()
    {
        // Added once; the volume is read at the tap, so the handler serves whichever volume
        // RefreshUI showed last.
        Book.Clicked.Add(() =>
        {
            if (currentVolume.IsOpen) PreviewAsked?.Invoke(currentVolume);
            else OnClickLocked();
        });
        Prizes.Clicked.Add(() =>
        {
            // A quick second tap would otherwise leave two pulses scaling the same node. The new
            // pulse ends at scale 1, whatever scale the stopped one left.
            Top.KillTweens();
            Motion.Sequence().On(Top).OwnedBy(Top).Append(Top.ScaleTo(1.05f, .08f)).Append(Top.ScaleTo(1, .08f));
        });
    }

    private void OnClickLocked() => UIManager.Toast(LockedText.Text);
}

public sealed record ThemeData(Volume currentVolume, Theme currentTheme);

/// <summary>The cover of a page; a tap opens the page.</summary>
public sealed class DecorationTheme : Component
{
    public Image ThemeBg = null!;
    public Label ThemeName = null!;
    public CountBar ThemeProgress = null!;
    public Node ThemeCompleted = null!, ThemeLocked = null!, ThemeRedDot = null!;

    private Action? tapped;

    public void RefreshUI(ThemeData data, Action refuse)
    {
        var (theme, isOpen) = (data.currentTheme, data.currentVolume.IsOpen);
        // Replaced on each refresh, while the button's handler is added once in OnCreated and
        // calls whatever stands here; before the first refresh a tap does nothing.
        tapped = isOpen ? () => GameEntry.UI.OpenUIForm(UIFormType.DecorationThemeDialog, data) : refuse;
        ThemeBg.Sprite = theme.GetThemeSprite();
        ThemeName.TextKey = theme.NameKey();
        ThemeName.Get<Outline>()!.OutlineColor = AlbumLooks.GetFontOutColor(theme.themeColor);
        ThemeProgress.Show(theme.CollectedCardCount, theme.cards.Count);
        ThemeCompleted.Active = theme.HasCollectCompleted;
        // The bar and the completed mark exclude each other.
        ThemeProgress.Node.Active = !theme.HasCollectCompleted;
        ThemeLocked.Active = !isOpen;
        ThemeRedDot.Active = theme.HasUnseenCard;
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => tapped?.Invoke());
}
