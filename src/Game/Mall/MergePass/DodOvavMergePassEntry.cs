/*
 * Runs the button that opens a floor's pass, with a count of the rewards that wait. The owner
 * names the floor through Refresh, and from then on StateChanged keeps the button up to date while
 * the component is enabled. The pass dialog calls PlayFirstCloseEffect after its first automatic
 * showing, and a spark then flies from the dialog to the button.
 */
namespace LumoGame;

/// <summary>The pass's button in the mall and on the merge board. It hides while the floor has no pass.</summary>
public sealed class DodOvavMergePassEntry : Component
{
    private const float SwellTime = .3f, SwellScale = 1.2f;

    public Button Btn_Entry = null!;
    public Node RedHint = null!, FirstCloseTrail = null!, FirstCloseBurst = null!;
    public Label Txt_RedHintCount = null!;

    private int currentFloorId;
    private Sequence? firstCloseSequence;

    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    private bool IsShown => ActiveAndEnabled && Pass.CanClaimInFloor(currentFloorId);

    public void Refresh(int floorId)
    {
        // A new floor ends the effect, while a refresh for the same floor lets it play on.
        if (currentFloorId != floorId) StopFirstCloseEffect();
        currentFloorId = floorId;
        Refresh();
    }

    public void SetInteractionAllowed(bool allowed) => Btn_Entry.Interactable = allowed;

    public void SetLayoutScale(float scale)
    {
        // An unchanged scale returns early, so that repeated layout does not cut off the effect. A
        // real change ends it, because its flight aims at a position read at the start.
        if (Node.Scale == scale) return;
        StopFirstCloseEffect();
        Node.Scale = scale;
    }

    /// <summary>Shows where the pass has gone.</summary>
    public void PlayFirstCloseEffect(Vector2 worldPosition)
    {
        // Comes before the check, so that an older effect is cleared even if the button is hidden.
        StopFirstCloseEffect();
        if (!IsShown) return;
        var face = Btn_Entry.Node;
        FirstCloseTrail.WorldPosition = worldPosition;
        FirstCloseTrail.Active = true;
        firstCloseSequence = Motion.Sequence().OwnedBy(Node, endWithHiding: true).RealTime()
            .Append(FirstCloseTrail.FlyTo("spark", face.WorldPosition))
            .Call(() =>
            {
                FirstCloseTrail.Active = false;
                FirstCloseBurst.Active = true;
            })
            .Append(face.ScaleTo(SwellScale, SwellTime)).Append(face.ScaleTo(1, SwellTime))
            .Call(StopFirstCloseEffect);
    }

    protected override void OnCreated() => Btn_Entry.Clicked.Add(OnClick);

    protected override void OnEnabled()
    {
        Pass.StateChanged += OnStateChanged;
        Refresh();
    }

    protected override void OnDisabled()
    {
        Pass.StateChanged -= OnStateChanged;
        Refresh();
    }

    /// <summary>
    /// The floor that changed is not compared; the button is simply drawn anew for its own.
    /// </summary>
    private void OnStateChanged(int floorId) => Refresh();

    private void Refresh()
    {
        // Just the button is switched off. The component must stay enabled to hear StateChanged
        // and bring it back.
        Btn_Entry.Node.Active = IsShown;
        if (!IsShown)
        {
            StopFirstCloseEffect();
            return;
        }
        var count = Pass.GetClaimableRewardCount(currentFloorId);
        RedHint.Active = count > 0;
        Txt_RedHintCount.Text = $"{count}";
    }

    private void OnClick()
    {
        // The pass may have ended since the last drawing, so the state is checked anew before the
        // dialog opens.
        Refresh();
        if (IsShown)
            GameEntry.UI.OpenUIForm(UIFormType.DodOvavMergePassDialog,
                new DodOvavMergePassDialog.Data(currentFloorId, IsAutoPopup: false, this));
    }

    /// <summary>
    /// Also the last step of the sequence itself, so a finished effect and a broken one leave the
    /// same state, with the button back at scale 1.
    /// </summary>
    private void StopFirstCloseEffect()
    {
        firstCloseSequence?.Kill();
        firstCloseSequence = null;
        FirstCloseTrail.Active = false;
        FirstCloseBurst.Active = false;
        Btn_Entry.Node.Scale = 1;
    }
}
