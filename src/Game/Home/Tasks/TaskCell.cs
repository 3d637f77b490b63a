/*
 * Draws one row of the task list and plays its motions. The dialog reuses its rows: it sets
 * ClickAction, then calls RefreshUI, which stores the entry and puts the row back into its resting
 * state. A tap on the button hands that stored entry to ClickAction, so a row must be filled
 * before it can be tapped. Stamping and spawning share one motion, and starting either ends the
 * other.
 */
namespace LumoGame;

/// <summary>A row of the task list: a task with its price, or coins for an advertisement.</summary>
public sealed class TaskCell : Component
{
    private const string TextWatch = "10017", TextFree = "10236", AdPicture = "interface/film";
    private const string StampSound = "task-done";
    private const float Pulse = 1.07f, PulseTime = .6f, SpawnTime = .175f, FadeTime = .125f;

    public Image IconImg = null!;
    public Label TitleTxt = null!, AdCoinTextLab = null!;
    public PriceButton ConfirmBtn = null!;
    public Node CompletionImg = null!, AdTextContain = null!, ParticleObj = null!;

    /// <summary>
    /// Kept apart because they move different things: pulse loops on the button, motion runs once
    /// on the row.
    /// </summary>
    private Tween? pulse, motion;

    public DressUpSectionModel? model { get; private set; }

    public Action<DressUpSectionModel, TaskCell>? ClickAction { get; set; }

    public Node CoinIcon => ConfirmBtn.Sign.Node;

    private CanvasGroup Group => Get<CanvasGroup>()!;

    /// <summary>
    /// Undoes whatever an earlier use left behind: a finished row has alpha 0, a visible stamp and
    /// no button, and one caught while spawning may be small and half transparent.
    /// </summary>
    public void RefreshUI(DressUpSectionModel entry)
    {
        model = entry;
        motion?.Kill();
        StopBtnAnimation();
        var isAd = entry.type == DressUpTaskType.DressUpTaskTypeAd;
        CompletionImg.Active = false;
        ParticleObj.Active = false;
        AdTextContain.Active = isAd;
        TitleTxt.Node.Active = !isAd;
        Node.Scale = 1;
        Group.Alpha = 1;
        ShowConfirmBtn(true);
        IconImg.Sprite = LookPictures.Find(isAd ? AdPicture : entry.task.TaskListSprite);
        if (isAd)
        {
            AdCoinTextLab.Text = $"{entry.AdCoinCount}";
            ConfirmBtn.ShowAd(TextWatch);
            BtnAnimation();
            return;
        }
        TitleTxt.Text = entry.Title;
        // A price of 1 or more is shown in coins; 0 or less counts as free.
        if (DressUpManager.Instance.GetRealUnlockCost(entry.task) is >= 1 and var price) ConfirmBtn.ShowCoins(price);
        else ConfirmBtn.ShowFree(TextFree);
    }

    public void ShowConfirmBtn(bool show) => ConfirmBtn.Node.Active = show;

    public void BtnAnimation()
    {
        // Back to scale 1 first, or a second call would pulse from whatever size the button has
        // just reached.
        StopBtnAnimation();
        pulse = ConfirmBtn.Node.ScaleTo(Pulse, PulseTime).Ease(Ease.Linear).Loop(mode: LoopMode.BackAndForth);
    }

    public void StopBtnAnimation()
    {
        pulse?.Kill();
        ConfirmBtn.Node.Scale = 1;
    }

    /// <summary>Stamps the task as done and fades the row away.</summary>
    public void ComleteAnimation(Action? completionBlock = null)
    {
        ShowConfirmBtn(false);
        CompletionImg.Active = true;
        CompletionImg.Scale = 2.2f;
        // Lasts .15 + .1 + .1 + .25 + .125 = .725 s. Particles and sound come at .1, shortly
        // before the stamp reaches its size at .15.
        Begin(completionBlock)
            .Append(CompletionImg.ScaleTo(1, .15f))
            .Append(CompletionImg.ScaleTo(1.25f, .1f))
            .Append(CompletionImg.ScaleTo(1, .1f))
            .Wait(.25f)
            .Append(Group.FadeTo(0, FadeTime))
            .CallAt(.1f, () =>
            {
                ParticleObj.Active = true;
                SoundManager.instance.PlaySound(StampSound);
            });
    }

    /// <summary>
    /// Grows from half size and fades in at the same time, both within .175 s.
    /// </summary>
    public void SpawnAnimation(Action? completionBlock = null)
    {
        Node.Scale = .5f;
        Group.Alpha = 0;
        Begin(completionBlock).Append(Node.ScaleTo(1, SpawnTime)).Join(Group.FadeTo(1, SpawnTime));
    }

    protected override void OnCreated() =>
        ConfirmBtn.Get<Button>()!.Clicked.Add(() => ClickAction?.Invoke(model!, this));

    private Sequence Begin(Action? completion)
    {
        motion?.Kill();
        var sequence = Motion.Sequence().OwnedBy(this, endWithHiding: true).OnComplete(() => completion?.Invoke());
        motion = sequence;
        return sequence;
    }
}
