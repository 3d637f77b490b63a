namespace LumoGame;

/// <summary>
/// Keeps the moments at which the next life comes back and unlimited lives end. The refill rests while lives are
/// unlimited, so the next life then comes that much later.
/// </summary>
public sealed class EnergyCDManager : MonoSingleton<EnergyCDManager>
{
    private const string TextFull = "20055";
    private const string UnlimitedKey = "UnlimitedLivesUntil", NextLifeKey = "NextLifeAt";

    /// <summary>Seconds that one life takes to come back.</summary>
    public int MAX_NO_FULL_CD => ABTestManager.Instance.RefillLiveExp() == ExpGroup.Exp_1 ? 1200 : 900;

    /// <summary>"14:59", with minutes that count beyond the hour; or the word for full lives.</summary>
    public string CountDown => CountDownEnd is { } end
        ? ((int)Math.Max(0, end - Now)).SecondsToMinutesAndSeconds()
        : TextFull.ToLocalizedString();

    /// <summary>The stamp at which the running countdown ends; none while lives are full.</summary>
    public long? CountDownEnd => IsInNoConsumeStatus() ? UnlimitedUntil : Refilling ? NextLifeAt : null;

    private static UserProxy Player => ProxyManager.userProxy;

    private static long Now => TimeUtils.GetTimeStamp(true);

    private static int MissingLives => UserModel.MAX_LIVE_POINT - Player.Model.LiveCount;

    /// <summary>0 for never, as the next.</summary>
    private long UnlimitedUntil
    {
        get => Node.App.Store.GetLong(UnlimitedKey);
        set => Node.App.Store.SetLong(UnlimitedKey, value);
    }

    private long NextLifeAt
    {
        get => Node.App.Store.GetLong(NextLifeKey);
        set => Node.App.Store.SetLong(NextLifeKey, value);
    }

    private long LatestRefill => Math.Max(Now, UnlimitedUntil) + MAX_NO_FULL_CD;

    private bool Refilling => NextLifeAt > 0 && !IsInNoConsumeStatus();

    public bool ShowCD() => CountDownEnd is not null;

    /// <summary>Lives are unlimited: a level costs none.</summary>
    public bool IsInNoConsumeStatus() => UnlimitedUntil > 0;

    /// <summary>Seconds until all lives are back.</summary>
    public long GetFullLiveSpan() => Refilling ? NextLifeAt - Now + MAX_NO_FULL_CD * (MissingLives - 1) : 0;

    public bool CheckIfFullLive(DateTime time) => (time - TimeUtils.Now).TotalSeconds >= GetFullLiveSpan();

    /// <summary>When the game starts.</summary>
    public void CheckCountDownData()
    {
        EarlierCountdowns.TakeBoosters();
        if (EarlierCountdowns.TakeLives() is var (unlimitedUntil, nextLifeAt))
        {
            UnlimitedUntil = unlimitedUntil;
            NextLifeAt = nextLifeAt;
        }
        // Where a clock had been put right, earlier versions moved the next life away.
        NextLifeAt = Math.Min(NextLifeAt, LatestRefill);
        CheckRefill();
    }

    /// <summary>Lets the next life come back, unless it is on its way or none is missing.</summary>
    public void StartLifeNotFullCountDown()
    {
        if (MissingLives > 0 && NextLifeAt == 0) NextLifeAt = LatestRefill;
    }

    public void ResetNoFullCountDown()
    {
        if (Refilling) NextLifeAt = Now + MAX_NO_FULL_CD;
    }

    /// <summary>Starts or lengthens unlimited lives.</summary>
    public void StartLifeNotConsumeCountDown(int seconds)
    {
        // What is due belongs to the time before.
        HandleOffTime();
        if (NextLifeAt > 0) NextLifeAt += seconds;
        UnlimitedUntil = Math.Max(Now, UnlimitedUntil) + seconds;
        Player.SetReadyToMinusLive(false);
        EventManager.Instance.NotifyEvent(Constant.Event.LiveCountDownTypeChangeNotify);
    }

    /// <summary>Takes the life of a level that was lost or left.</summary>
    public void CheckThreeMatchGameFail()
    {
        if (!Player.Model.ReadyToMinusLive) return;
        Player.SetReadyToMinusLive(false);
        // Unlimited lives may end between the tap on "Play" and the start of the level.
        if (Player.Model.LiveCount > 0) Player.AddLive(-1);
    }

    /// <summary>Ends one countdown after the other that has run out since the last call.</summary>
    public void HandleOffTime()
    {
        while (CountDownEnd <= Now) EndCountDown();
    }

    /// <summary>Neither a refill nor unlimited lives run any more.</summary>
    public void ClearCountDownCD()
    {
        UnlimitedUntil = 0;
        NextLifeAt = 0;
    }

    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.UserDataLiveChangeNotify, OnLivesChanged);

    protected override void OnDisabled() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.UserDataLiveChangeNotify, OnLivesChanged);

    private void OnLivesChanged(object?[]? args) => CheckRefill();

    private void EndCountDown()
    {
        if (IsInNoConsumeStatus()) UnlimitedUntil = 0;
        else
        {
            NextLifeAt += MAX_NO_FULL_CD;
            // A reward may have filled the lives without telling.
            if (MissingLives > 0) Player.AddLive(1);
        }
        CheckRefill();
        EventManager.Instance.NotifyEvent(Constant.Event.LiveCountDownTypeChangeNotify);
    }

    /// <summary>A refill runs exactly while lives are missing.</summary>
    private void CheckRefill()
    {
        if (MissingLives > 0) StartLifeNotFullCountDown();
        else if (!IsInNoConsumeStatus()) ClearCountDownCD();
    }
}
