/*
 * Runs the one button that both unpacks gift boxes and returns reserved things to the board. A tap
 * goes to PutBack while the reserve holds anything, and otherwise to Unpack unless generation is
 * locked; the result becomes a lesson notice, a dialog, a toast or a log line. The picture and
 * count draw on two sources, the reserve list handed to OnReserveItemsChanged and the board's box
 * count, and a change in either ends in RefreshMergeGiftPresentation.
 */
using Merge;

namespace LumoGame;

/// <summary>
/// Unpacks a gift box onto the board. While things wait beside the board it shows the next of them, and puts that back
/// first.
/// </summary>
public sealed class MergeGiftButton : MergePart
{
    private const string TextNoRoom = "31406";
    private const float SwingTime = .06f;

    // In degrees; the last is rest.
    private static readonly float[] Swings = [5, -5, 3, -3, 0];

    public Button Face = null!;
    public Image Picture = null!;
    public Label Count = null!;

    /// <summary>Tells where more boxes come from.</summary>
    public Node More = null!;

    public Outline MoreEdge = null!;

    private MergeItemViewData? next;
    /// <summary>
    /// The floor's own box picture, set by Dress and used when there is no reserved thing to show.
    /// </summary>
    private Sprite? box;
    private Sequence? shaking;
    private int waiting;

    public bool Usable { get => Face.Interactable; set => Face.Interactable = value; }

    private Vector2 Place => Picture.Node.ToWorld(Picture.Node.Rect.Center);

    public void Dress(DRDodOvavFloor floor)
    {
        box = MallArt.Coloured(floor.AssetPrefix, "board/gift");
        MoreEdge.OutlineColor = floor.MergeTipTxtColor.ToColor();
        // Forgets the previous floor's reserve and redraws with the new box; the panel hands over
        // the real list once the session is open.
        OnReserveItemsChanged([]);
    }

    public void OnReserveItemsChanged(IReadOnlyList<MergeItemViewData> reserve)
    {
        // The last entry counts as the next to come out: of three, the one at index 2.
        next = reserve.Count > 0 ? reserve[^1] : null;
        waiting = reserve.Count;
        RefreshMergeGiftPresentation();
    }

    public override void Stop()
    {
        shaking?.Kill();
        // A shake that is killed halfway leaves the picture tilted.
        Picture.Node.LocalAngle = 0;
        Usable = true;
    }

    protected override void OnCreated() => Face.Clicked.Add(OnClickMergeGift);

    protected override void OnEnabled()
    {
        Board.GiftBoxCountChanged += OnGiftBoxCountChanged;
        // The count may have changed while the button was disabled and not listening.
        RefreshMergeGiftPresentation();
    }

    protected override void OnDisabled() => Board.GiftBoxCountChanged -= OnGiftBoxCountChanged;

    private void OnGiftBoxCountChanged(int count) => RefreshMergeGiftPresentation();

    private void RefreshMergeGiftPresentation()
    {
        // Falls back to the box both when nothing is reserved and when the reserved thing has no
        // sprite.
        Picture.Sprite = next is not null
            && MallArt.Thing(Panel.Floor?.AssetPrefix ?? "", next.ItemType, next.Level) is { } thing
            ? thing
            : box;
        // Added as long, because the sum of two ints could overflow. With 2 waiting and 3 boxes it
        // shows 5; anything above int.MaxValue is held there.
        var count = (int)Math.Min((long)waiting + Board.GiftBoxCount, int.MaxValue);
        Count.Text = $"{count}";
        Count.Node.Parent!.Active = count > 0;
        More.Active = count == 0;
    }

    private void OnClickMergeGift()
    {
        if (Panel.Commands is not { } board) return;
        // The generation lock holds back new boxes only; reserved things are tried regardless of
        // it.
        if (board.ReserveItemCount > 0) PutBack(board);
        else if (!board.IsGiftBoxGenerationLocked) Unpack(board);
    }

    private void Unpack(IMergeShopCommands board)
    {
        var result = board.TryGenerateGiftBoxItem(Place, out _, out var cell);
        switch (result)
        {
            case MergeGiftBoxGenerateResultType.Success:
                Panel.Lesson.NotifyGuideGiftBoxGenerated(cell);
                break;
            // A quick hand's tap too many is no question.
            case MergeGiftBoxGenerateResultType.InsufficientGiftBox when board.IsGiftBoxItemAnimating:
                break;
            // Reached only when no box item is still moving, since the guarded case above takes
            // the same result first.
            case MergeGiftBoxGenerateResultType.InsufficientGiftBox:
                GameEntry.UI.OpenUIForm(UIFormType.MergeGiftBoxGetDialog, Picture.Sprite, isEnQueue: false);
                break;
            case MergeGiftBoxGenerateResultType.VisibleAreaFull:
                HandleMergeVisibleAreaFull();
                break;
            default:
                Log.Warning(GiftButtonMessages.BoxStaysShut(result));
                break;
        }
    }

    private void PutBack(IMergeShopCommands board)
    {
        var result = board.TryReleaseNextReserveItem(Place, out _, out _);
        if (result is MergeReserveReleaseResultType.Success or MergeReserveReleaseResultType.Busy) return;
        if (result == MergeReserveReleaseResultType.VisibleAreaFull)
        {
            HandleMergeVisibleAreaFull();
            return;
        }
        // Reads the reserve afresh, so that the picture and count match the board after an
        // unexpected result.
        OnReserveItemsChanged(board.GetReserveItemsViewData());
        Log.Warning(GiftButtonMessages.ThingStaysAside(result));
    }

    private void HandleMergeVisibleAreaFull()
    {
        UIManager.ToastLocalized(TextNoRoom);
        PlayMergeGiftShake();
    }

    private void PlayMergeGiftShake()
    {
        // Quick taps would otherwise run several shakes on the same angle, so the old one ends and
        // the picture is set upright first.
        shaking?.Kill();
        Picture.Node.LocalAngle = 0;
        shaking = Motion.Sequence().OwnedBy(this).RealTime();
        // Appended one after another, the five turns of .06 seconds take .3 in all.
        foreach (var angle in Swings) shaking.Append(Picture.Node.TurnTo(angle, SwingTime).Ease(Ease.InOutSine));
    }
}
