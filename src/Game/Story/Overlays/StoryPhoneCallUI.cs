/*
 * Counts the talks that pass while the call is on screen and lets that count drive it. OnInit sets
 * the call up invisible; the first OnEnterTalk fades it in and starts the ring routine, and the
 * second turns the layout of an incoming call into that of a running one. OnLeaveTalk silences the
 * ring and, once the count has reached talkNum, removes the overlay.
 */
namespace LumoGame;

/// <summary>
/// The telephone beside the talks. It rings or dials during its first talk, and is a running call from the second on.
/// </summary>
public sealed class StoryPhoneCallUI : StoryPendantUI
{
    private const float IconOffsetX = 54, RingingAngle = 135, ShowSeconds = .3f, AnswerSeconds = .5f, RingEvery = 2.2f;
    private const int RingSound = 4180, DialSound = 4181, MostRings = 4;

    public Image phoneBgImg = null!, avatarImg = null!, leftRejectImg = null!, rightRejectImg = null!,
        rightReceiveImg = null!;
    public Label nameTxt = null!;
    public Node rightIcon = null!;
    public Button btn = null!;

    private StoryPhoneCall? phoneCallData;
    private int currentTalkIndex;
    private int? ring;

    private CanvasGroup canvasGroup => Node.GetOrAdd<CanvasGroup>();

    private bool Incoming => phoneCallData?.phoneCallType == StoryPhoneCall.PhoneCallType.ReceiveCall;

    public override void OnInit(StoryPendant pendant, StoryTalkUI talkUI)
    {
        base.OnInit(pendant, talkUI);
        phoneCallData = DataAs<StoryPhoneCall>("Phone call data错误，请检查配置");
        if (phoneCallData is not { } call) return;
        phoneBgImg.Sprite = call.phoneBg;
        avatarImg.Sprite = call.characterAvatar;
        nameTxt.Text = call.characterName;
        // An incoming call has two icons, reject at -54 and receive at 54; an outgoing one has a
        // lone reject icon at 0.
        leftRejectImg.Node.AnchoredPosition =
            leftRejectImg.Node.AnchoredPosition with { X = Incoming ? -IconOffsetX : 0 };
        rightIcon.AnchoredPosition = rightIcon.AnchoredPosition with { X = IconOffsetX };
        rightIcon.Active = Incoming;
        rightIcon.LocalAngle = RingingAngle;
        rightRejectImg.Alpha = 0;
        canvasGroup.Alpha = 0;
        canvasGroup.BlocksTaps = call.firstTalkClickable;
        btn.Interactable = false;
        btn.Clicked.Add(talkUI.EndCurrentTalk);
    }

    public override void OnEnterTalk(StoryTalk talk)
    {
        if (phoneCallData is null) return;
        if (++currentTalkIndex == 1)
        {
            canvasGroup.FadeTo(1, ShowSeconds).OnComplete(() => btn.Interactable = true);
            Run(Ring());
        }
        else if (currentTalkIndex == 2) Answer();
    }

    public override void OnLeaveTalk(StoryTalk talk)
    {
        base.OnLeaveTalk(talk);
        StopRinging();
        // With talkNum 3, the third OnEnterTalk brings the index to 3, and leaving that talk
        // removes the call. Without call data the comparison with null is false, so this line does
        // nothing.
        if (currentTalkIndex >= phoneCallData?.talkNum) DelayDestroySelf();
    }

    private IEnumerator<Wait> Ring()
    {
        // A player who has gone away isn't called for ever.
        for (var rings = 0; rings < MostRings; rings++)
        {
            ring = GameEntry.Sound.PlaySound(Incoming ? RingSound : DialSound);
            if (Incoming) phoneBgImg.Node.ShakeAngle(1, 3, vibrato: 16);
            yield return Wait.Seconds(RingEvery);
        }
    }

    private void StopRinging()
    {
        // The routine goes first, so that it can't start another ring once the sound is stopped.
        StopRoutines();
        canvasGroup.BlocksTaps = false;
        if (ring is { } serial) GameEntry.Sound.StopSound(serial, .1f);
        ring = null;
    }

    /// <summary>
    /// The right icon turns from 135 to 0 and slides from 54 to 0 while its picture changes from
    /// receive to reject. That leaves the single middle icon which an outgoing call has from the
    /// start.
    /// </summary>
    private void Answer()
    {
        if (!Incoming) return;
        leftRejectImg.FadeTo(0, AnswerSeconds);
        rightIcon.TurnTo(0, AnswerSeconds).Ease(Ease.Linear);
        rightIcon.MoveXTo(0, AnswerSeconds, Space.Anchored).Ease(Ease.InOutCirc);
        rightReceiveImg.FadeTo(0, AnswerSeconds).Ease(Ease.Linear);
        rightRejectImg.FadeTo(1, AnswerSeconds).Ease(Ease.Linear);
    }
}
