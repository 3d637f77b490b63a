/*
 * Runs a chest show in fixed stages, each of which unlocks the next. OnOpen resets what an earlier
 * show left and starts Enter, which activates Btn_Show once the banner has settled. OnClickShow
 * asks revealAction, opens the lid and lets Leaps send the rewards to the places that ChestArc.Lay
 * gives; after the last one has landed the two closing buttons appear. OnClickClose starts the
 * flights to the counters and leaves. The stages share data and hasClickShow, and the animations
 * here run on sequences tied to the dialog's node.
 */
namespace LumoGame;

/// <summary>
/// Shows rewards as a chest: one tap opens it, the next sends them to their counters. It grants nothing.
/// </summary>
public sealed class ChestRewardDialog : RewardSheet
{
    private const string TextDefaultTitle = "30049";
    private const int EntrySound = 3058;
    private const float EntryTime = .55f, LidTime = .2f, BurstTime = .35f, GlitterBegins = 2, DustEnds = 3;

    public sealed class Data
    {
        public List<RewardItem> rewardItems = [];
        public ChestBoxType chestBoxType;
        /// <summary>
        /// Shown as it is, not looked up as a key; null or empty gives the localized default.
        /// </summary>
        public string title = "";
        /// <summary>
        /// Handed to Leave on both ways out, after a refused reveal as well as after collecting.
        /// </summary>
        public Action? closeAction;

        /// <summary>Is asked at the first tap and may still change the rewards; false ends the show.</summary>
        public Func<bool>? revealAction;

        /// <summary>
        /// Without it no flights start and the dialog leaves with no wait, but the rewards are
        /// still passed to Leave.
        /// </summary>
        public bool hasCloseAnima = true;
    }

    public RewardChest Skeleton_ChestReward = null!;
    public ChestRewardItem ChestRewardPrefab = null!;
    public Node Banner = null!, Text_Tap = null!, Trans_RewardItems = null!, Trans_FirePoint = null!;
    public Label Text_Title = null!;
    public Button Btn_Show = null!, Btn_Close = null!, Collect = null!;
    public Graphic Img_Mask = null!;

    /// <summary>Dust of the landing, glitter of the wait, and light and confetti of the opening.</summary>
    public Node VFX_A = null!, VFX_B = null!, VFX_C = null!, VFX_D = null!;

    /// <summary>Top, middle and bottom.</summary>
    public ChestArc[] Arcs = [];

    /// <summary>At the start and after the entry.</summary>
    public Vector2 MaskAlphaValue = new(.8f, .95f);

    public float IntervalDelay = .1f;

    private readonly SlotList<ChestRewardItem> RewardList = new();
    private Data data = new();
    private bool hasClickShow;

    public void OnClickShow()
    {
        if (hasClickShow) return;
        hasClickShow = true;
        Btn_Show.Node.Active = false;
        // No revealAction gives null, which is not equal to false, so the show goes on. The call
        // must come before Leaps, which reads the rewards it may have changed.
        if (data.revealAction?.Invoke() == false)
        {
            Leave(0, null, data.closeAction);
            return;
        }
        Skeleton_ChestReward.Play(RewardChest.Opening);
        // Two timelines run side by side from the tap: sound and leaps begin after .2 seconds,
        // light and confetti after .35, while the first rewards are already in the air.
        Timeline().Wait(BurstTime).Call(() => VFX_C.Active = VFX_D.Active = true);
        Timeline().Wait(LidTime).Call(() => PlayUISound(RewardSound)).Append(Leaps()).Call(() =>
        {
            Btn_Close.Node.Active = true;
            Collect.Node.PopIn();
        });
    }

    public void OnClickClose()
    {
        // Btn_Close and Collect both lead here, so a second tap must not start the flights again.
        if (IsLeaving) return;
        if (data.hasCloseAnima) EffectMoveManager.ShowItemsAnima([.. RewardList]);
        FadeBackdrop();
        Get<CanvasGroup>()!.Alpha = 0;
        Leave(data.hasCloseAnima ? FlightsTime : 0, data.rewardItems, data.closeAction);
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        RewardList.Init(ChestRewardPrefab, Trans_RewardItems, hidePrefab: false);
        Btn_Show.Clicked.Add(OnClickShow);
        Btn_Close.Clicked.Add(OnClickClose);
        Collect.Clicked.Add(OnClickClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (userData is not Data given)
        {
            Close(ignoreFade: true);
            return;
        }
        data = given;
        hasClickShow = false;
        VFX_A.Active = VFX_B.Active = VFX_C.Active = VFX_D.Active = Btn_Show.Node.Active =
            Btn_Close.Node.Active = false;
        Skeleton_ChestReward.SetSkin(data.chestBoxType);
        Text_Title.Text = string.IsNullOrEmpty(data.title) ? TextDefaultTitle.ToLocalizedString() : data.title;
        // Removes the cells of the last show. New ones are not made until Leaps, when the rewards
        // are final.
        RewardList.SetCount(0);
        Enter();
    }

    private Sequence Timeline() => Motion.Sequence().OwnedBy(Node, endWithHiding: true);

    private void Enter()
    {
        Banner.Scale = 0;
        Text_Tap.Scale = 0;
        Img_Mask.Alpha = MaskAlphaValue.X;
        VFX_A.Active = true;
        Skeleton_ChestReward.Play(RewardChest.Entry);
        PlayUISound(EntrySound);
        Timeline().RealTime().CallAt(GlitterBegins, () => VFX_B.Active = true)
            .CallAt(DustEnds, () => VFX_A.Active = false);
        // The chest idles after .55 seconds, and Btn_Show turns active at .55 + .2 + .1 + .1 =
        // .95, just before the hint pops up. Until then a tap can't open the chest.
        Timeline().Append(Img_Mask.FadeTo(MaskAlphaValue.Y, EntryTime))
            .Call(() => Skeleton_ChestReward.Play(RewardChest.Idle))
            .Append(Banner.ScaleTo(1.1f, .2f)).Append(Banner.ScaleTo(.9f, .1f)).Append(Banner.ScaleTo(1, .1f))
            .Call(() => Btn_Show.Node.Active = true)
            .Append(Text_Tap.ScaleTo(1.2f, .15f)).Append(Text_Tap.ScaleTo(1, .1f));
    }

    /// <summary>Every reward leaps from the chest's mouth to its place, one after another.</summary>
    private Sequence Leaps()
    {
        var leaps = Motion.Sequence();
        // Lay yields the rewards arc by arc, not in the order of the list, so each cell takes its
        // reward from the place it is paired with. With the default delay the fifth starts at .4
        // seconds and lands at .82.
        RewardList.SetCount(data.rewardItems.Count);
        foreach (var (turn, (item, place)) in RewardList.Zip(ChestArc.Lay(Arcs, data.rewardItems)).Index())
        {
            item.RefreshUI(place.Reward);
            item.SetPath(Trans_FirePoint.LocalPosition, place.Position);
            leaps.Join(item.Move(IntervalDelay * turn, place.Scale));
        }
        return leaps;
    }
}
