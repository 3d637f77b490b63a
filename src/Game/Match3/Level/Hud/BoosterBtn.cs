/*
 * Shows one tool as locked, in stock or used up, and passes taps on. RefreshBtn reads level and
 * stock afresh and sets all parts; while enabled, the button repeats it at each stock event. A tap
 * shakes the picture, then either names the level that opens the tool or goes to BoosterAim.
 */
namespace MatchGame.UI;

/// <summary>A tool in the bottom bar: its picture and stock, or a lock with the level that opens it.</summary>
public sealed class BoosterBtn : Component
{
    private const string LockKey = "1090017", OpensAtKey = "30730";
    private const float LockedAlpha = .3f;

    public BoosterType boosterType;
    public Button button = null!;
    public Image boosterIcon = null!;
    public Node amountGroup = null!, moreGroup = null!, lockTrans = null!;
    public Label amountText = null!, lockText = null!;

    public int UnlockLevel => LevelRewardProcessManager.Instance.GetBoosterUnlockLevel(boosterType);

    // The level on the screen counts: a win books the next one while the bar is still seen.
    public bool IsLocked => MatchGameScene.Instance.currentSelectLevel < UnlockLevel;

    /// <summary>
    /// Here only the stock event calls it, so a change of level needs a call from outside.
    /// </summary>
    public void RefreshBtn()
    {
        var (locked, amount) = (IsLocked, BoosterHelper.GetBoosterCount(boosterType));
        boosterIcon.Sprite = GameUi.GetBoosterSprite(boosterType);
        boosterIcon.Alpha = locked ? LockedAlpha : 1;
        lockTrans.Active = locked;
        lockText.Text = GameEntry.Localization.GetString(LockKey, UnlockLevel);
        // Just one of lock, amount and more is seen: a locked tool shows the lock whatever its
        // stock, an open one its amount from 1 up.
        amountGroup.Active = !locked && amount > 0;
        moreGroup.Active = !locked && amount < 1;
        amountText.Text = $"{amount}";
    }

    protected override void OnCreated() => button.Clicked.Add(OnClick);

    protected override void OnEnabled() => EventManager.Instance.AddEventListener(Constant.Event.CandyBoosterNumUpdate, OnStockChanged);

    /// <summary>
    /// Must name the same method as OnEnabled, or the listener would stay.
    /// </summary>
    protected override void OnDisabled() => EventManager.Instance.RemoveEventListener(Constant.Event.CandyBoosterNumUpdate, OnStockChanged);

    private void OnStockChanged(object?[]? _) => RefreshBtn();

    private void OnClick()
    {
        var picture = IsLocked ? lockTrans : boosterIcon.Node;
        // Ends a shake still running, so that quick taps do not start the next one from a tilted
        // angle.
        picture.KillTweens(complete: true);
        picture.ShakeAngle(.4f, 12);
        if (IsLocked) OnClickLock();
        else BoosterAim.HandleBoosterClick(boosterType);
    }

    private void OnClickLock()
    {
        SoundManager.instance.PlaySound("locked");
        UIManager.ToastLocalized(OpensAtKey, UnlockLevel);
    }
}
