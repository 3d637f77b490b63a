/*
 * Shows a task's reward as a chest or as an item with its amount, and drives the cell's animator
 * and burst. SetData chooses between the two and resets what an earlier OpenChest left behind, so
 * it comes first whenever a cell is used again. OpenChest fades the chest and then hides the whole
 * cell.
 */
namespace LumoGame;

/// <summary>What one task of the gathering event gives: an item with its amount, or a chest.</summary>
public sealed class GatherItemRewardCell : Component
{
    private const float FadeTime = .0625f, BurstTime = 1;

    /// <summary>
    /// Both the name and the numbers reach the animator, as its integer parameter "Status" with 0,
    /// 1 or 2, so renaming or reordering breaks that link.
    /// </summary>
    private enum Status { Idle, Enlarge, Shrink }

    public Image rewardImg = null!, bannerImg = null!;
    public Label rewardTxt = null!;
    public RewardChest treasureSG = null!;
    public Animator shrinkEnlargeAnimator = null!;
    public Node burstParticle = null!;
    public float closeTime = .3f, endTime = .25f, shrinkTime = .3f, enlargeTime = .25f;

    private Sequence? closing;

    public DRCollectItemTask? task { get; private set; }

    public bool IsTreasure { get; private set; }

    private CanvasGroup ChestGroup => treasureSG.Node.GetOrAdd<CanvasGroup>();

    public void SetData(DRCollectItemTask task, bool setIdleStatus)
    {
        this.task = task;
        // Without a collection the cell keeps its former look, although task is already the new
        // one.
        if (GatherItemUtils.GetItemCollection(task) is not { } collection) return;
        // The cell may be used again while its last chest fades, or after that.
        closing?.Kill();
        // A finished fade leaves the group at 0, which would make the next chest invisible.
        ChestGroup.Alpha = 1;
        treasureSG.Node.Active = IsTreasure = collection.Type != 0;
        rewardImg.Node.Active = bannerImg.Node.Active = !IsTreasure;
        if (IsTreasure) treasureSG.Play(RewardChest.Stand);
        else if (GatherItemUtils.GetTaskRewards(task) is [var reward, ..]
            && GatherItemUtils.GetItem(reward) is { } item)
        {
            rewardImg.Sprite = ItemManager.GetItemIcon(item.Id);
            rewardTxt.Text = ItemUtils.GetBannerStyleNum(item, reward.RewardNum);
        }
        else return;
        // Not reached when an item task has no usable reward: the animator then stays as it was.
        if (setIdleStatus) Idle();
    }

    public void Idle() => Show(Status.Idle);

    public void Enlarge() => Show(Status.Enlarge);

    public void Shrink() => Show(Status.Shrink);

    public void DisableAnimator() => shrinkEnlargeAnimator.Enabled = false;

    /// <summary>Opens the chest, calls, and hides the cell. A cell without a chest does none of it.</summary>
    public void OpenChest(Action? action)
    {
        if (!treasureSG.Node.Active) return;
        treasureSG.Play(RewardChest.OpenSlow);
        if (action is not null) After(endTime, action);
        // Kept so that SetData can stop it before it hides a cell in new use. The action has its
        // own timer: with the default times it runs at 0.25 s, the fade starts at 0.3 s, and the
        // cell is hidden at about 0.36 s.
        closing = Motion.Sequence().OwnedBy(this).Wait(closeTime).Append(ChestGroup.FadeTo(0, FadeTime))
            .Call(() => Node.Active = false);
    }

    public void ShowBurst()
    {
        burstParticle.Active = true;
        burstParticle.DelayActive(BurstTime, false);
    }

    private void Show(Status status)
    {
        // DisableAnimator may have switched it off.
        shrinkEnlargeAnimator.Enabled = true;
        shrinkEnlargeAnimator.SetInteger(nameof(Status), (int)status);
    }
}
