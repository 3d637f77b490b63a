using Merge;

namespace LumoGame;

/// <summary>
/// The way from the floor that is being built to its merge board: a gift box that floats in the floor.
/// </summary>
public sealed class MallMergeButton : MallPart
{
    private const float EntryDelay = .5f, MaskAlpha = .78f, FadeTime = .3f;

    /// <summary>As large as a floor. While no floor has it, it rests here.</summary>
    public Button Face = null!;

    public Image Mask = null!, Gift = null!;
    public Label Boxes = null!;

    private Routine? entry;
    private Tween? fade;

    /// <summary>The floor that has it now.</summary>
    public DodOvavFloor? Floor { get; private set; }

    private static bool BoardIsOpen => UIManager.CheckHasUIForm(UIFormType.MergeMainDialog);

    /// <summary>Opens the board of the floor that is being built; false if there is none, or if it is open.</summary>
    public bool TryOpenMergeEntry()
    {
        if (!Floor.Alive() || Floor.Config is not { } row || BoardIsOpen) return false;
        int? serial;
        try
        {
            serial = GameEntry.UI.OpenUIForm(UIFormType.MergeMainDialog,
                new MergeMainDialog.Data(row, Floor, Face.Node, Panel.Floors.Root), isEnQueue: false);
        }
        catch
        {
            DirectMergeEntry.Fail();
            throw;
        }
        if (serial is not { } id) return false;
        DirectMergeEntry.Track(id);
        if (!BoardIsOpen) return false;
        DodOvavSound.PlayMergeEntry(row);
        Mall.CompleteMergeEntryGuide(row.Id);
        Panel.MergeEntryGuide.StopMergeEntryGuide(restoreGuideBubbles: true);
        Face.Node.Active = false;
        Panel.Header.PlayMergeControlsHideAnimation();
        return true;
    }

    /// <summary>From home straight onto the board, once the building has been seen.</summary>
    public void OpenMergeEntryAfterDelay()
    {
        entry?.Stop();
        entry = Run(OpenAfterDelay());
    }

    /// <summary>Puts the button into the floor that is being built, unless something else is shown there.</summary>
    public void AttachMergeButtonToCollectingFloor()
    {
        if (Panel.FirstVisit.IsNewPlayerGuideActive || Panel.IsScreenCleared || Panel.Opening.IsPlaying
            || Panel.Floors.GetCollectingFloorView() is not { Config: { } row } floor)
        {
            DetachMergeButton();
            return;
        }
        Floor = floor;
        Face.Node.SetParent(floor.Node, keepWorld: false);
        Face.Node.SetLast();
        Face.Node.Active = true;
        Gift.Sprite = MallArt.Coloured(row.AssetPrefix, "board/gift");
        var boxes = MergeManager.Instance.GiftBoxCount;
        Boxes.Text = $"{boxes}";
        Boxes.Node.Parent!.Active = boxes > 0;
        SetMergeMaskVisible(false);
    }

    /// <summary>Takes it out of its floor.</summary>
    public void DetachMergeButton()
    {
        Floor = null;
        SetMergeMaskVisible(false);
        Face.Node.Active = false;
        Face.Node.SetParent(Node, keepWorld: false);
    }

    /// <summary>Darkens the floor behind the button.</summary>
    public void SetMergeMaskVisible(bool visible) => Mask.Alpha = visible ? MaskAlpha : 0;

    /// <summary>Fades in, and answers from then on.</summary>
    public void PlayCoinUnlockMergeButtonReveal(Action shown)
    {
        var group = Face.Get<CanvasGroup>()!;
        fade?.Kill();
        MallHeader.SetMergeControlInteraction(group, false);
        group.Alpha = 0;
        fade = group.FadeTo(1, FadeTime).RealTime().OnComplete(() =>
        {
            MallHeader.SetMergeControlInteraction(group, true);
            shown();
        });
    }

    /// <summary>Seen and ready at once, wherever it was on its way.</summary>
    public void Show()
    {
        fade?.Kill();
        var group = Face.Get<CanvasGroup>()!;
        group.Alpha = 1;
        MallHeader.SetMergeControlInteraction(group, true);
    }

    public override void Stop()
    {
        entry?.Stop();
        Show();
    }

    protected override void OnCreated()
    {
        Face.Clicked.Add(() => TryOpenMergeEntry());
        MergeMainDialog.LoadAhead();
    }

    private IEnumerator<Wait> OpenAfterDelay()
    {
        yield return Wait.RealSeconds(EntryDelay);
        if (TryOpenMergeEntry()) yield break;
        DirectMergeEntry.Finish();
        if (!BoardIsOpen) Panel.PendingDialogs.TryOpenPendingProsperityDialogsNextFrame();
    }
}
