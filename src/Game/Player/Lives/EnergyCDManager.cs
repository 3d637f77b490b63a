namespace LumoGame;

/// <summary>
/// Runs the one countdown of the lives: until the next life comes back, or until unlimited lives end.
/// </summary>
public sealed partial class EnergyCDManager : MonoSingleton<EnergyCDManager>
{
    public const int CD_TYPE_NONE = 0, CD_TYPE_NO_FULL = 1, CD_TYPE_NO_CONSUME = 2;

    private const string TextFull = "20055";

    private float currentCountDown;

    /// <summary>Seconds that one life takes to come back.</summary>
    public float MAX_NO_FULL_CD => ABTestManager.Instance.RefillLiveExp() == ExpGroup.Exp_1 ? 1200 : 900;

    public int CountDownType { get; private set; }

    /// <summary>"14:59", with minutes that count beyond the hour; or the word for full lives.</summary>
    public string CountDown =>
        ShowCD() ? MTimeUtil.FormatTwoTime((int)MathF.Max(0, currentCountDown)) : TextFull.ToLocalizedString();

    private static UserProxy Player => ProxyManager.userProxy;

    private static int MissingLives => UserModel.MAX_LIVE_POINT - Player.Model.LiveCount;

    private bool Refilling => CountDownType == CD_TYPE_NO_FULL;

    public bool ShowCD() => CountDownType != CD_TYPE_NONE;

    /// <summary>Lives are unlimited: a level costs none.</summary>
    public bool IsInNoConsumeStatus() => CountDownType == CD_TYPE_NO_CONSUME;

    /// <summary>Seconds until all lives are back.</summary>
    public float GetFullLiveSpan() => Refilling ? currentCountDown + MAX_NO_FULL_CD * (MissingLives - 1) : 0;

    public bool CheckIfFullLive(DateTime time) =>
        !Refilling || (time - TimeUtils.Now).TotalSeconds >= GetFullLiveSpan();

    public void StartLifeNotFullCountDown()
    {
        if (!ShowCD() && MissingLives > 0) Begin(CD_TYPE_NO_FULL, MAX_NO_FULL_CD);
    }

    public void ResetNoFullCountDown()
    {
        if (Refilling) Begin(CD_TYPE_NO_FULL, MAX_NO_FULL_CD);
    }

    public void ClearCountDownCD() => Begin(CD_TYPE_NONE, 0);

    /// <summary>Starts or lengthens unlimited lives. A running refill rests in the store meanwhile.</summary>
    public void StartLifeNotConsumeCountDown(float maxSec)
    {
        if (Refilling) SaveCountDownData();
        else if (!IsInNoConsumeStatus()) Store.Delete(kLiveNoFullCountDown);
        Begin(CD_TYPE_NO_CONSUME, MathF.Max(0, maxSec + (IsInNoConsumeStatus() ? currentCountDown : 0)));
        Player.SetReadyToMinusLive(false);
    }

    /// <summary>Takes the life of a level that was lost or left.</summary>
    public void CheckThreeMatchGameFail()
    {
        if (!Player.Model.ReadyToMinusLive) return;
        Player.SetReadyToMinusLive(false);
        // Unlimited lives may end between the tap on "Play" and the start of the level.
        if (Player.Model.LiveCount > 0) Player.AddLive(-1);
    }

    /// <summary>Lets seconds pass, those of a frame or those of a night.</summary>
    public void HandleOffTime(float offTime)
    {
        while (ShowCD() && offTime >= currentCountDown)
        {
            offTime -= currentCountDown;
            if (Refilling) OnNoFullCDCompleted();
            else OnNoConsumeCDCompleted();
        }
        if (ShowCD()) currentCountDown -= offTime;
    }

    protected override void OnEnabled()
    {
        EventManager.Instance.AddEventListener(Constant.Event.UserDataLiveChangeNotify, OnLivesChanged);
        LoadLimitTime();
    }

    protected override void OnDisabled() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.UserDataLiveChangeNotify, OnLivesChanged);

    protected override void OnUpdate()
    {
        var delta = TakePassedTime();
        HandleOffTime(delta);
        if (RunDownLimitTime(delta)) SaveLimitTime();
        SaveNowAndThen(delta);
    }

    private void OnLivesChanged(object?[]? args)
    {
        if (MissingLives > 0) StartLifeNotFullCountDown();
        else if (Refilling) ClearCountDownCD();
    }

    private void OnNoFullCDCompleted()
    {
        ClearCountDownCD();
        // A reward may have filled the lives without telling.
        if (MissingLives > 0) Player.AddLive(1);
    }

    private void OnNoConsumeCDCompleted()
    {
        if (MissingLives > 0) Begin(CD_TYPE_NO_FULL, Store.GetFloat(kLiveNoFullCountDown, MAX_NO_FULL_CD));
        else ClearCountDownCD();
    }

    private void Begin(int type, float seconds)
    {
        (CountDownType, currentCountDown) = (type, seconds);
        SaveCountDownData();
        EventManager.Instance.NotifyEvent(Constant.Event.LiveCountDownTypeChangeNotify);
    }
}
