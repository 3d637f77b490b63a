/*
 * Shows one person on the map and plays their coming and going. SetAvatar must run first: it sets
 * the ids and the state that the bubble, the clock, Turn and the click handler depend on, and it
 * can be called again for another person. JumpShow and JumpHide return their sequences, so a
 * caller can wait for them. All three begin with Rest, which clears what an earlier jump left
 * behind.
 */
using static LumoGame.TownletTaskState;

namespace LumoGame;

/// <summary>Somebody on the map, with the state of their task in a bubble over the head.</summary>
public sealed class TownLetAvatar : Component
{
    private const float Height = 73, BubbleRoom = 53, StepTime = .3f, JumpHeight = 20;

    // The people of the story are drawn slender, and would be lost between the houses at the townsfolk's height.
    private const float CastHeight = 104, CastBreadth = 1.15f;

    private const float FloatHeight = 5, RewardFloatHeight = 10, FloatTime = 1;

    public Node avatarRoot = null!, Bubble = null!, Clock = null!, rewardEffect = null!;
    public Figure Person = null!;
    public LookSwitch Badge = null!;
    public Label cutDownText = null!;

    /// <summary>
    /// Passed to Badge as a number, so the order has to match the looks set up there.
    /// </summary>
    private enum BadgeLook { Waiting, WaitingTimed, Doing, DoingTimed, Done }

    public int NPCID { get; private set; }

    public int TaskID { get; private set; }

    public TownletTaskState State { get; private set; }

    /// <summary>Who has a reward comes first, then who waits with a wish.</summary>
    public int Turn => State switch { TaskDone => 0, TaskWaiting => 1, _ => 2 };

    public void SetAvatar(int npcId, TownletTaskState state, int taskId, bool timeLimited)
    {
        NPCID = npcId;
        State = state;
        TaskID = taskId;
        Node.Name = $"Person{npcId}";
        Rest(scale: 1);
        var (height, breadth) = TownPeople.HasOwnFigure(npcId) ? (Height, 1) : (CastHeight, CastBreadth);
        TownPeople.Show(Person, npcId, height, happy: state == TaskDone);
        Person.Node.LocalScale = new Vector2(breadth, 1);
        // The node leaves room for the bubble over the head: 73 + 53 = 126 for townsfolk, 104 + 53
        // = 157 for the story's people.
        Node.Height = height + BubbleRoom;
        Badge.Show((int)(state switch
        {
            TaskDone => BadgeLook.Done,
            TaskDoing => timeLimited ? BadgeLook.DoingTimed : BadgeLook.Doing,
            _ => timeLimited ? BadgeLook.WaitingTimed : BadgeLook.Waiting,
        }));
        // Otherwise the countdown of an earlier task would go on ticking.
        StopTimers();
        // Assigns and tests at once: the clock is visible exactly when the countdown runs.
        if (Clock.Active = state == TaskDoing && timeLimited)
        {
            ShowTimeLeft();
            Every(1, ShowTimeLeft);
        }
        // Lifts the bubble by the extra height: 0 for townsfolk, 104 - 73 = 31 for the story's
        // people.
        DoFloat(from: height - Height);
    }

    public void OnClickAvatar()
    {
        // Somebody without a task has nothing to say.
        if (TaskID <= 0) return;
        GameEntry.UI.CloseUIForm(UIFormType.NewUserGuideUI);
        TownletTaskManager.Instance.TryShowTalk(TaskID, null);
    }

    /// <summary>
    /// Grows from nothing for .3 seconds and hops for .3; the sound and the greeting come only when
    /// both are done.
    /// </summary>
    public Sequence JumpShow()
    {
        Rest(scale: 0);
        return Move().Append(avatarRoot.ScaleTo(1, StepTime)).Append(Hop()).OnComplete(() =>
        {
            GameEntry.Sound.PlaySound(TownletPanel.PopSound);
            TownPeople.Greet(Person);
        });
    }

    public Sequence JumpHide(bool withReward)
    {
        StopTimers();
        Rest(scale: 1);
        // Has to follow Rest, which turns the effect off.
        rewardEffect.Active = withReward;
        // Ends at scale 0; the next Rest, from SetAvatar or on disabling, makes the avatar full
        // size again.
        return Move().Wait(StepTime).Append(Hop()).Append(avatarRoot.ScaleTo(0, StepTime));
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(OnClickAvatar);

    // A hidden avatar's jump is killed half-way.
    protected override void OnDisabled() => Rest(scale: 1);

    private Sequence Move() => Motion.Sequence().On(avatarRoot).OwnedBy(this);

    /// <summary>
    /// The target is the resting place itself, so this is a hop on the spot.
    /// </summary>
    private Tween Hop() => avatarRoot.JumpTo(Vector2.Zero, JumpHeight, 1, StepTime, Space.Anchored);

    private void Rest(float scale)
    {
        avatarRoot.KillTweens();
        avatarRoot.AnchoredPosition = Vector2.Zero;
        avatarRoot.Scale = scale;
        rewardEffect.Active = false;
    }

    private void DoFloat(float from)
    {
        // Ends the loop of an earlier call, which would fight over the same position.
        Bubble.KillTweens();
        Bubble.AnchoredPosition = new Vector2(0, from);
        Bubble.MoveYTo(from + (State == TaskDone ? RewardFloatHeight : FloatHeight), FloatTime, Space.Anchored)
            .Ease(Ease.InOutSine).Loop(mode: LoopMode.BackAndForth);
    }

    private void ShowTimeLeft()
    {
        TownletTaskManager.Instance.TryGetTaskCutDownTime(TaskID, out var left);
        cutDownText.Text = left.ToLiteString();
    }
}
