/*
 * Runs a story beat in which the player picks one of several pictures, and the pick decides the
 * next talk. StartPrefab shows the default picture and makes a cell for each selection; a tap on a
 * cell ends in OnClickSelections, which previews it and brings up the confirm button.
 * OnConfirmBtnClick then locks the choice, lets the picture stand for a while, sets the next talk
 * and calls endAction. The preview is drawn by Img or, when the choice names a film, by Stills.
 */
namespace LumoGame;

/// <summary>A choice between pictures: each can be tried on the whole screen, and the one confirmed leads on.</summary>
public sealed class StoryImageSelectionsUI : StoryPrefabUI
{
    private const float FadeSeconds = .3f, Admiring = 3;
    private const int TrySound = 2005, ConfirmSound = 4013;

    public Button ConfirmBtn = null!;
    public Image Img = null!;
    public FilmPlayer Stills = null!;
    public Node SelectionPrefab = null!, ParticleObj = null!, SelectionsHGroup = null!, SelectionsBanner = null!;

    private readonly List<StoryImageSelectionUI> storySelectionUIs = [];
    private StoryImageSelection? currentSelection;
    private Action endAction = static () => { };
    private bool confirmed;

    public override void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction)
    {
        if (storyTalk.foreground.prefabData is not StoryImageSelections choice)
            throw new FormatException("Prefab Data格式不对，应该使用Image Selections");
        if (choice.Selections is []) throw new FormatException("Image Selections内的selections列表不能为空");
        this.endAction = endAction;
        ConfirmBtn.Node.Active = ParticleObj.Active = false;
        // ShowPicture reads this flag to decide between Img and Stills, so it has to be set before
        // the first picture is shown.
        Stills.Node.Active = choice.film is not null;
        Stills.Film = choice.film ?? "";
        ShowPicture(choice.DefaultSprite, 0);
        foreach (var selection in choice.Selections)
        {
            var cell = SelectionPrefab.Copy(SelectionsHGroup).Get<StoryImageSelectionUI>()!;
            cell.Init(selection, OnClickSelections);
            storySelectionUIs.Add(cell);
        }
        Img.Node.Parent!.Appear(FadeSeconds);
        SelectionsBanner.Appear(FadeSeconds).Ease(Ease.InOutCubic);
    }

    public void OnClickSelections(StoryImageSelection selection)
    {
        if (confirmed) return;
        currentSelection = selection;
        ConfirmBtn.Node.Active = true;
        // Still 0 is the default picture, so cell n takes still n + 1: the first cell shows 0 + 1
        // = 1, the second 2.
        ShowPicture(selection.Image, storySelectionUIs.FindIndex(cell => cell.Selection == selection) + 1);
        foreach (var cell in storySelectionUIs) cell.SetSelected(cell.Selection == selection);
        GameEntry.Sound.PlaySound(TrySound);
    }

    public void OnConfirmBtnClick()
    {
        // Without the check on confirmed, a second tap during the pause below would plan another
        // endAction.
        if (confirmed || currentSelection is not { } picked) return;
        confirmed = ParticleObj.Active = true;
        foreach (var cell in storySelectionUIs) cell.SetSelected(false);
        SelectionsBanner.Vanish(FadeSeconds).Ease(Ease.InOutCubic);
        GameEntry.Sound.PlaySound(ConfirmSound);
        After(Admiring, () =>
        {
            // The target is set first, so that it is in place when endAction runs.
            TalkUI.SetNextTalk(picked.nextTalk);
            endAction();
        });
    }

    protected override void OnCreated() => ConfirmBtn.Clicked.Add(OnConfirmBtnClick);

    protected override void OnRectChanged() => FixImageSize();

    private void ShowPicture(Sprite? picture, int second)
    {
        Img.Sprite = picture;
        Img.Enabled = picture is not null && !Stills.Node.Active;
        FixImageSize();
        if (Stills.Node.Active) Stills.ShowStill(second);
    }

    /// <summary>
    /// Makes the picture cover the node without distortion by using the larger of the two ratios. A
    /// 500 by 500 picture in a 1000 by 2000 node has ratios 2 and 4, so it becomes 2000 by 2000 and
    /// overhangs at the sides.
    /// </summary>
    private void FixImageSize()
    {
        if (Img.Sprite is { Size: var size })
            Img.Node.Size = size * MathF.Max(Node.Width / size.X, Node.Height / size.Y);
    }
}

/// <summary>One cell of the picture choice.</summary>
public sealed class StoryImageSelectionUI : Component
{
    public Label Desc = null!;
    public Image Icon = null!;
    public Node SelectedBg = null!;

    public StoryImageSelection? Selection { get; private set; }

    public void Init(StoryImageSelection selection, Action<StoryImageSelection> clickAction)
    {
        Selection = selection;
        Icon.Sprite = selection.Icon;
        Desc.Text = selection.Desc;
        // Needs a Button on the cell itself. Each Init adds a listener, so a cell is initialised
        // once.
        Get<Button>()!.Clicked.Add(() => clickAction(selection));
    }

    public void SetSelected(bool selected) => SelectedBg.Active = selected;
}
