/*
 * Moves a phone forward through Start, Receive, Talk and End, with Switch as the gate. StartPrefab
 * enters at Receive, or at Talk when the arrival is to be skipped; Arrive builds a timed sequence
 * to which the subclass's Lock adds, and Unlock leads on to ShowConversation. When the
 * conversation has finished, reaching End calls the endAction given at the start. The sequence
 * under way is kept in arrival, so that a step forward or EndPrefab can kill it.
 */
namespace LumoGame;

/// <summary>A message arrives on the locked phone, and then its conversation plays.</summary>
public abstract class StoryChatBeat : StoryPrefabUI
{
    /// <summary>
    /// RattlesEnd follows from the last vibration at 1.72, the .5 until its rattle and the .72
    /// which that lasts: 2.94 in all. Change Vibrations, RattleAfterVibration or the swings of
    /// Rattle, and this has to follow.
    /// </summary>
    protected const float PhoneFade = .5f, RattlesEnd = 2.94f;

    private const float FadeSeconds = .3f, UntilButton = 1, UntilOpened = 2, RattleAfterVibration = .5f;

    private static readonly float[] Vibrations = [.5f, 1.72f];

    /// <summary>
    /// The order counts: Switch compares these values, and TestNextStatus adds one.
    /// </summary>
    public enum MsgStatus { Start, Receive, Talk, End }

    public Node PhoneHold = null!;
    public StoryLockScreen ReceivePart = null!;
    public StoryMsgContentUI ContentUI = null!;
    public Button receiveMsgBtn = null!;
    public Label receiveMsgBtnText = null!;

    private Action endAction = static () => { };
    private Sequence? arrival;

    public MsgStatus currentStatus { get; private set; }

    protected StoryMessage storyMessage { get; private set; } = new();

    /// <summary>Seconds for which the finished conversation stays.</summary>
    protected virtual float Lingering => 0;

    public override void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction)
    {
        storyMessage = StoryMessage.Of(storyTalk);
        this.endAction = endAction;
        ReceivePart.Node.Active = ContentUI.Node.Active = receiveMsgBtn.Node.Active = false;
        receiveMsgBtn.Clicked.Add(() => Switch(MsgStatus.Talk));
        PhoneHold.Appear(storyMessage.skipReceiveMsgPart ? FadeSeconds : PhoneFade);
        Switch(storyMessage.skipReceiveMsgPart ? MsgStatus.Talk : MsgStatus.Receive);
    }

    public override void EndPrefab(StoryTalk storyTalk, StoryTalk? nextTalk, Action endCompletedAction)
    {
        // Set directly and not through Switch, so endAction isn't called from here, and a Switch
        // that a timer still holds is turned down.
        currentStatus = MsgStatus.End;
        arrival?.Kill();
        ContentUI.Stop();
        PhoneHold.Vanish(FadeSeconds).OnComplete(endCompletedAction);
    }

    public void TestNextStatus() => Switch(currentStatus + 1);

    public void SwitchEnd() => Switch(MsgStatus.End);

    /// <summary>Fills the locked screen, adds what it needs to the arrival, and tells when the notice comes.</summary>
    protected abstract float Lock(Sequence arrival);

    protected virtual void ShowConversation()
    {
        ContentUI.Node.Appear(FadeSeconds);
        ContentUI.Init(storyMessage);
        After(FadeSeconds, () => ContentUI.StartPlay(() => Later(Lingering, SwitchEnd)));
    }

    private void Switch(MsgStatus status)
    {
        if (status <= currentStatus || status > MsgStatus.End) return;
        var last = currentStatus;
        // Set before the branches, since ShowConversation may call SwitchEnd at once, and that has
        // to be measured against the new status.
        currentStatus = status;
        arrival?.Kill();
        // A rattle killed halfway would leave the phone tilted.
        PhoneHold.LocalAngle = 0;
        if (status == MsgStatus.Receive) Arrive();
        else if (status == MsgStatus.End) endAction();
        else if (last == MsgStatus.Receive) Unlock();
        else ShowConversation();
    }

    private void Arrive()
    {
        ReceivePart.Node.Active = true;
        arrival = Motion.Sequence().OwnedBy(this);
        foreach (var at in storyMessage.shakePhone ? Vibrations : [])
            arrival.CallAt(at, AndroidUtils.Instance.Vibrate)
                .Insert(at + RattleAfterVibration, StoryLockScreen.Rattle(PhoneHold));
        // For the chat with shaking, Lock returns 2.94 + .5 + 1 = 4.44: the notice stands at 4.74,
        // and then the button comes at 5.74 or the conversation opens by itself at 6.74.
        var notice = Lock(arrival);
        var stands = notice + StoryLockScreen.NoticeSeconds;
        arrival.CallAt(notice, ReceivePart.ShowNotice);
        receiveMsgBtnText.Text = storyMessage.ReceiveMsgLocalizationBtnText;
        if (storyMessage.showReceiveMsgButton)
            arrival.CallAt(stands + UntilButton, () => receiveMsgBtn.Node.Appear(FadeSeconds));
        else arrival.CallAt(stands + UntilOpened, () => Switch(MsgStatus.Talk));
    }

    private void Unlock()
    {
        if (receiveMsgBtn.Node.Active) receiveMsgBtn.Node.Vanish(FadeSeconds);
        // Kept in arrival, so that ending the beat during this fade also keeps the conversation
        // from being shown.
        arrival = Motion.Sequence().OwnedBy(this).Append(ReceivePart.Node.Vanish(FadeSeconds)).Call(ShowConversation);
    }
}

/// <summary>Messages between two. They can't be left to auto play.</summary>
public sealed class StoryMessageUI : StoryChatBeat
{
    protected override float Lingering => 1.5f;

    public override void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction)
    {
        base.StartPrefab(storyTalk, lastTalk, endAction);
        // With the arrival skipped and no messages, the beat reaches End inside the base call.
        // Hiding the button then could come after EndPrefab had shown it again, and it would stay
        // hidden.
        if (currentStatus != MsgStatus.End) ShowAutoPlay(false);
    }

    public override void EndPrefab(StoryTalk storyTalk, StoryTalk? nextTalk, Action endCompletedAction)
    {
        ShowAutoPlay(true);
        base.EndPrefab(storyTalk, nextTalk, endCompletedAction);
    }

    protected override float Lock(Sequence arrival)
    {
        ReceivePart.Init(storyMessage, storyMessage.highlightTalk.LocalizationName, lit: true);
        return 0;
    }

    protected override void ShowConversation()
    {
        if (storyMessage.talkList.Count == 0) SwitchEnd();
        else base.ShowConversation();
    }

    private static void ShowAutoPlay(bool show) =>
        EventManager.Instance.NotifyEvent(Constant.Event.StoryAutoPlayButtonShow, show);
}

/// <summary>A chat of many, on the phone in her hand.</summary>
public sealed class StoryInsChatUI : StoryChatBeat
{
    private const float UntilNotice = 1;

    private static readonly string[] Cuffs = ["coat-cuff-right", "cuff-right"];

    public Image PhoneHoldImg = null!, Sleeve = null!;

    public override void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction)
    {
        // The base call comes first, as it reads the storyMessage used below.
        base.StartPrefab(storyTalk, lastTalk, endAction);
        PhoneHoldImg.Sprite = storyMessage.phoneHoldImg ?? PhoneHoldImg.Sprite;
        var heroine = TalkUI.FigureOf(SkinChange.Heroine);
        // The first cuff in the list for which she has a picture wins; without her, or without a
        // picture, the sleeve is hidden.
        Sleeve.Sprite = Cuffs.Select(cuff => heroine?.PictureLike(cuff, static piece => $"art/story/phone/{piece}"))
            .FirstOrDefault(static sleeve => sleeve is not null);
        Sleeve.Node.Active = Sleeve.Sprite is not null;
        // The arm comes from the lower edge of a tall screen too.
        PhoneHold.AnchoredPosition += new Vector2(0, MathF.Min(0, Screen.ReferenceHeight - Node.Height) / 2);
    }

    protected override float Lock(Sequence arrival)
    {
        var (notice, lightsUp) = (storyMessage.highlightTalk, storyMessage.shakePhone ? RattlesEnd : 0);
        ReceivePart.Init(storyMessage, $"[{notice.targetName}]{notice.LocalizationName}", lit: false);
        arrival.Insert(lightsUp, ReceivePart.Lit.FadeTo(1, PhoneFade));
        return lightsUp + PhoneFade + UntilNotice;
    }
}
