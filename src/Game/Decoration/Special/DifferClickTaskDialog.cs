/*
 * Lays out one tappable node per row of the task and puts each into the scene when it is tapped.
 * The list of things drives the dialog: LayOut fills it, SpriteClickAction empties it, and the tap
 * that leaves it empty completes the task and starts the scene's animation. The end of that
 * animation leads to the close through the callback that SetScene installed. A finger points at
 * the first thing until a first tap has been made with this skeleton.
 */
namespace LumoGame;

/// <summary>Things lie about; each tap puts one in, and after the last the scene plays.</summary>
public sealed class DifferClickTaskDialog : SceneTaskDialog
{
    private const float PopGap = .12f, LastTitleTime = 2;

    public DifferClickTaskSkeletonManager SkeletonManager = null!;
    public Label HomeTitle = null!;
    public Node ClickGameObj = null!, Things = null!, FingerAnimator = null!;

    private readonly List<Node> things = [];
    private DifferClickTaskCommonDialogData data = null!;

    /// <summary>What is still to be tapped.</summary>
    public IReadOnlyList<Node> ClickSpritesObjs => things;

    protected override SceneTaskData TaskData => data;

    /// <summary>
    /// Kept per skeleton, so each scene shows the finger until it has had a tap of its own.
    /// </summary>
    private string FingerKey => $"SpecialClickTaskHasShowFinger_{data.SkeletonId}";

    private bool HasShowFingerGuide
    {
        get => PrefsUtils.GetInt(FingerKey) == 1;
        set => PrefsUtils.SetInt(FingerKey, value ? 1 : 0);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (DifferClickTaskCommonDialogData)userData!;
        SetScene(SkeletonManager, data.SkeletonId, data);
        Things.DestroyChildren();
        things.Clear();
        // Ids without a row are dropped here, so the checks on the number of rows count only what
        // can be laid out.
        DRSpecialClickTaskSkin[] rows =
            [.. data.task.SkinsArr.Select(GameEntry.DataTable.Row<DRSpecialClickTaskSkin>)
                .OfType<DRSpecialClickTaskSkin>()];
        foreach (var row in rows)
        {
            // It is in already if the game was closed while she packed.
            ProxyManager.userProxy.RemoveSpecialClickSkeletonSkin(row.SkinPath);
            things.Add(LayOut(row));
        }
        RefreshHomeTitle(rows.FirstOrDefault());
        // Comes after the loop, because the finger needs the first thing and its position.
        RefreshFinger();
        // With nothing to tap no animation would ever start, so the timer closes the form instead.
        if (rows.Length == 0) AutoClose();
    }

    private Node LayOut(DRSpecialClickTaskSkin row)
    {
        var thing = GameEntry.Resource.Instantiate(ClickGameObj, Things);
        (thing.AnchoredPosition, thing.Size) = (row.SpritePosition.AsVector2(), row.SpriteSize);
        thing.LocalAngle = row.SpriteRotation.Z;
        thing.Active = true;
        thing.Get<Image>()!.Sprite = LookPictures.Find(row.SpriteName);
        thing.Get<Button>()!.Clicked.Add(() => SpriteClickAction(row, thing));
        // The thing is not in the list yet, so the first gets 0, the second 0.12 and the third
        // 0.24, and they pop in one after another.
        thing.PopIn(things.Count * PopGap);
        return thing;
    }

    private void SpriteClickAction(DRSpecialClickTaskSkin row, Node thing)
    {
        // A thing leaves the list with its first tap, so another tap on the same node ends here
        // and saves nothing twice.
        if (!things.Remove(thing)) return;
        var task = data.task;
        // This shows the skin as a candidate and starts its way in; only AddSkinPath saves it and
        // redraws from the saved list.
        SkeletonManager.ChangeSkin((SpecialClickTaskSkinType)task.Type, (SpecialClickTaskSubType)row.TaskSubType,
            row.SkinPath);
        SkeletonManager.AddSkinPath(row.SkinPath);
        RefreshHomeTitle(row);
        thing.Destroy();
        HasShowFingerGuide = true;
        RefreshFinger();
        PlayUISound(DoneSound);
        if (things.Count > 0) return;
        Complete();
        // The title of the last thing stays for two seconds while the animation is already
        // playing.
        After(LastTitleTime, () => RefreshHomeTitle(null));
        PlayTaskSound(task);
        SkeletonManager.StartAnimation(task.AnimationName, task.AnimationSkinPath);
    }

    private void RefreshHomeTitle(DRSpecialClickTaskSkin? row)
    {
        HomeTitle.Text = row is null ? "" : TitleOf(row.DialogTitle, row.DialogTitleLocalId);
        // The title's parent goes with it, so no empty frame is left when the row is null or its
        // title is "-1.0".
        HomeTitle.Node.Parent!.Active = HomeTitle.Text.Length > 0;
    }

    private void RefreshFinger()
    {
        FingerAnimator.Active = !HasShowFingerGuide && data.SkeletonNeedShowFinger && things.Count > 0;
        if (FingerAnimator.Active) FingerAnimator.AnchoredPosition = things[0].AnchoredPosition;
    }
}
