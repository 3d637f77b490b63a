/*
 * Draws one task of the pass from the manager's record and passes its taps on. Open has to come
 * first, since it stores the floor and the task that the queries and the drawing ask about;
 * Refresh then draws the present state, and PlayCompletion leads a task that is news over to done.
 * Nothing is claimed here: taps leave through the two callbacks, and Show reads both cards from
 * the record anew.
 */
namespace LumoGame;

/// <summary>
/// A task of the pass, on the line that leads to the next, between its free reward and that of the premium row.
/// </summary>
public sealed class DodOvavMergePassRewardItem : Component
{
    private const int CompletionSound = 3055;
    private const float ProgressTime = .5f;

    public Button Btn_Card = null!;
    public Image Img_Target = null!, Img_Progress = null!;
    public Node Check = null!;
    public MergePassCard Free = null!, Premium = null!;

    private int floorId;
    private Sequence? completion;
    private Action<DodOvavMergePassRewardItem, bool>? rewardTapped;
    private Action<DodOvavMergePassRewardItem>? taskTapped;

    public DRDodOvavMergePassReward Task { get; private set; } = null!;

    public bool IsDone => Pass.IsTaskCompleted(floorId, Task.Id);

    public bool HasClaimable =>
        Pass.CanClaimReward(floorId, Task.Id, premium: false) || Pass.CanClaimReward(floorId, Task.Id, premium: true);

    /// <summary>It is done, and the player has not seen that yet.</summary>
    public bool IsNews => IsDone && !Pass.HasPlayedTaskCompletion(floorId, Task.Id)
        && !Pass.IsClaimed(floorId, Task.Id, premium: false) && !Pass.IsClaimed(floorId, Task.Id, premium: true);

    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    public MergePassCard Card(bool premium) => premium ? Premium : Free;

    public void Open(DRDodOvavFloor floor, DRDodOvavMergePassReward task,
        Action<DodOvavMergePassRewardItem, bool> onReward, Action<DodOvavMergePassRewardItem> onTask)
    {
        floorId = floor.Id;
        Task = task;
        rewardTapped = onReward;
        taskTapped = onTask;
        // Without a row for the thing, the picture keeps what it had.
        if (GameEntry.DataTable.Row<DRBrioMergeItems>(task.Unlock_Item_ID) is { } thing)
            Img_Target.Sprite = MallArt.Thing(floor.AssetPrefix, (MergeItemType)thing.ItemType, thing.Level);
        Free.Reward.RefreshUI(ItemManager.String2Reward(task.FreeReward), numberOnly: true);
        Premium.Reward.RefreshUI(ItemManager.String2Reward(task.PremiumReward), numberOnly: true);
    }

    public void Refresh()
    {
        // A completion that still runs would go on writing the fill and the cards over what is
        // drawn next.
        completion?.Kill();
        // A task that is news is drawn as undone, so that PlayCompletion has a line to fill.
        Show(IsDone && !IsNews);
    }

    /// <summary>The line reaches the task, and one reward lights up after the other.</summary>
    public void PlayCompletion()
    {
        // Booked before the motion starts: if it is cut short, IsNews is already false and the
        // next Refresh draws the task as done.
        Pass.MarkTaskCompletionPlayed(floorId, Task.Id);
        completion = Motion.Sequence().OwnedBy(Node, endWithHiding: true).RealTime()
            .Append(Motion.Float(0, 1, ProgressTime, share => Img_Progress.Fill = share))
            .Call(() =>
            {
                Show(done: true);
                GameEntry.Sound.PlaySound(CompletionSound);
            })
            .Append(Free.Swell()).Append(Premium.Swell());
    }

    protected override void OnCreated()
    {
        // The handlers are added once and read the fields at each tap, so another Open swaps the
        // callbacks without doubling them.
        Btn_Card.Clicked.Add(() => taskTapped?.Invoke(this));
        Free.Face.Clicked.Add(() => rewardTapped?.Invoke(this, false));
        Premium.Face.Clicked.Add(() => rewardTapped?.Invoke(this, true));
    }

    private void Show(bool done)
    {
        Img_Progress.Fill = done ? 1 : 0;
        Check.Active = done;
        Free.Show(Pass.IsClaimed(floorId, Task.Id, premium: false), calls: done, locked: false);
        Premium.Show(Pass.IsClaimed(floorId, Task.Id, premium: true), calls: done, locked: !Pass.HasPremium(floorId));
    }
}

/// <summary>One of the two rewards of a task.</summary>
public sealed class MergePassCard : Component
{
    private const float SwellScale = 1.15f, SwellTime = .2f;

    public Button Face = null!;
    public RewardItemCell Reward = null!;
    public Node Check = null!, Lock = null!, Call = null!, Glow = null!;
    public Sprite Waiting = null!, Taken = null!;

    public void Show(bool claimed, bool calls, bool locked)
    {
        Face.Get<Image>()!.Sprite = claimed ? Taken : Waiting;
        Reward.Get<CanvasGroup>()!.Alpha = claimed ? .55f : 1;
        Check.Active = claimed;
        Lock.Active = locked;
        Reward.Node.Scale = 1;
        // Claimed or locked silences a card: a done task's premium reward shows its lock, but
        // neither call nor glow, until the row is bought.
        Call.Active = Glow.Active = calls && !claimed && !locked;
    }

    /// <summary>
    /// Takes .4 seconds, up and back. PlayCompletion appends one after the other, so with the .5 of
    /// the line it lasts 1.3 seconds.
    /// </summary>
    public Tween Swell()
    {
        var icon = Reward.Node;
        return Motion.Sequence().Append(icon.ScaleTo(SwellScale, SwellTime)).Append(icon.ScaleTo(1, SwellTime));
    }
}
