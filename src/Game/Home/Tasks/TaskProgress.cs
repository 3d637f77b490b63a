namespace LumoGame;

/// <summary>A bar of the chapter's tasks, with its percentage.</summary>
public abstract class TaskProgressBase : Component
{
    public const float MoveTime = .5f;

    private const float GiftTime = 1;

    public Image imgProgress = null!;
    public Label ProgressText = null!;
    public Node? ProgressBarParticle, GiftParticlesObj;

    private Tween? move;

    /// <summary>The share that is shown now, from 0 to 1.</summary>
    public float Shown { get; private set; }

    /// <summary>The part of the track that stands for the whole chapter.</summary>
    protected virtual float FullAt => 1;

    /// <summary>Counts the tasks anew; the completion hears whether the chapter is finished.</summary>
    public void RefreshUI(bool Animation, Action<bool>? completion = null)
    {
        var progress = TaskDataHelper.GetProgress();
        if (ProxyManager.userProxy.Model.IsReachAllStroyEnd) completion = null;
        Show(progress, Animation ? MoveTime : 0, () =>
        {
            if (!Animation || progress < 1) completion?.Invoke(progress >= 1);
            else Celebrate(completion);
        });
    }

    public void Show(float progress, float seconds = 0, Action? arrived = null)
    {
        move?.Kill();
        Sparkle(seconds > 0);
        if (seconds > 0) move = Motion.Float(Shown, progress, seconds, Draw).OwnedBy(this).OnComplete(Arrive);
        else Arrive();

        void Arrive()
        {
            Draw(progress);
            Sparkle(false);
            arrived?.Invoke();
        }
    }

    private void Celebrate(Action<bool>? completion)
    {
        if (GiftParticlesObj.Alive()) GiftParticlesObj.PlayEffect();
        if (Node.ActiveInTree) After(GiftTime, () => completion?.Invoke(true));
        else completion?.Invoke(false);
    }

    private void Sparkle(bool on)
    {
        if (ProgressBarParticle.Alive()) ProgressBarParticle.Active = on;
    }

    private void Draw(float progress)
    {
        // 0.29f * 100 falls a hair short of 29.
        const float Slack = 1e-4f;
        var bar = imgProgress.Node;
        Shown = progress;
        ProgressText.Text = $"{(int)(progress * 100 + Slack)}%";
        bar.Active = progress > 0;
        bar.Width = Math.Max(bar.Height, bar.Parent!.Width * progress * FullAt);
    }
}

/// <summary>The task list's bar, whose end lies behind the chapter's gift.</summary>
public sealed class TaskProgress : TaskProgressBase
{
    public float fullAt = .8f;

    protected override float FullAt => fullAt;
}

public sealed class TaskProgressSmall : TaskProgressBase
{
    public void ShowCompletedUI() => Show(1);

    public void ShowZeroUI() => Show(0);
}
