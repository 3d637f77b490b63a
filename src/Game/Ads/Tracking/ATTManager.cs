/*
 * Decides when the tracking question may be offered, and pays coins once for a yes. Init resets
 * the daily counters, and the home screen and tasks consult them. Request stores a waiting flag
 * that ReadAnswer consumes on return, while the text overload takes an answer directly and also
 * starts the advertisements. All state lives in the store, so it outlasts a restart.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>
/// Counting on from -1 gives 0 to 3 for the others. Answers are compared as these plain numbers, so
/// the order of members matters.
/// </summary>
public enum ATTAuthorizationStatus
{
    ATTAuthorizationStatusSystemTooLow = -1,
    ATTAuthorizationStatusNotDetermined,
    ATTAuthorizationStatusRestricted,
    ATTAuthorizationStatusDenied,
    ATTAuthorizationStatusAuthorized,
}

/// <summary>
/// When the player may be asked to be recognised across applications, and the coins for a yes.
/// This platform has no such question, so its answer is always unknown and nothing offers it.
/// </summary>
public sealed class ATTManager : MonoSingleton<ATTManager>
{
    public const int CoinCount = 300;

    private const string ATTShowTime = "ATTShowTime", AttCachestate = "AttCachestate",
        HasShowATTDialogKey = "HasShowATTDialogKey";
    private const string EnterGameCount = "EnterGame", CanydGameToHome = "CanydGameToHome";
    private const string EnterGameState = "EnterGameState", TaskShowTime = "TaskShowTime";
    private const int Unknown = (int)ATTAuthorizationStatus.ATTAuthorizationStatusSystemTooLow;
    private const int Allowed = (int)ATTAuthorizationStatus.ATTAuthorizationStatusAuthorized;
    private const int TaskOffersADay = 2, NewAccountDays = 2;

    private Store Store => Node.App.Store;

    private bool WasAllowed => Store.GetBool(HasShowATTDialogKey);

    public void Init()
    {
        // The reset comes before this start is counted, so the first start of a day leaves the
        // count at 1.
        if (!TimeUtils.IsToday(Store.GetLong(ATTShowTime)))
        {
            foreach (var key in (string[])[EnterGameCount, CanydGameToHome, EnterGameState, TaskShowTime])
                Store.SetInt(key, 0);
            Store.SetLong(ATTShowTime, TimeUtils.GetTimeStamp(true));
        }
        AddEnterGameTimeCount();
    }

    public void AddEnterGameTimeCount() => PrefsUtils.Count(EnterGameCount);

    public void AddCanydGameToHomeCount() => PrefsUtils.Count(CanydGameToHome);

    /// <summary>True once a day: at its second start or its first return from a level.</summary>
    public bool HomeGetAttreward()
    {
        if (WasAllowed || Store.GetBool(EnterGameState)) return false;
        // The counts must match exactly: a third start no longer qualifies by itself, but a first
        // return from a level still does.
        if (Store.GetInt(EnterGameCount) != 2 && Store.GetInt(CanydGameToHome) != 1) return false;
        // Asking uses up the day's offer, so call this only when a true result will be acted on.
        Store.SetBool(EnterGameState, true);
        return true;
    }

    public bool GetTaskShowTimes() => Store.GetInt(TaskShowTime) < TaskOffersADay;

    public void SetTaskShow() => PrefsUtils.Count(TaskShowTime);

    /// <summary>
    /// With checkAge, an account 2 days old still qualifies and one of 3 days doesn't. A
    /// registration time of 0 passes the check.
    /// </summary>
    public bool CanGetATTReward(bool checkAge) =>
        !WasAllowed && !(checkAge && Store.GetLong("registTime") is > 0 and var since
            && TimeUtils.DiffNatureDays(since) > NewAccountDays);

    /// <summary>A request waits for its answer.</summary>
    public bool GetAttCacheRewardState() => Store.GetBool(AttCachestate);

    public void Request()
    {
        // Stored before the question is asked, so that the resume that follows finds a request
        // waiting.
        Store.SetBool(AttCachestate, true);
        NativeSample.Instance.IOSRequestOpenTracking();
    }

    /// <summary>For the moment at which the game comes back from the platform's question.</summary>
    public void ReadAnswer()
    {
        if (!GetAttCacheRewardState()) return;
        // Cleared before handling, so one request is answered at most once.
        Store.SetBool(AttCachestate, false);
        HandleATTRequestAuthorization(NativeSample.Instance.GetIOSATTAuthorizationStatus());
    }

    public void HandleATTRequestAuthorization(int status)
    {
        if (status != Allowed || WasAllowed) return;
        // The yes is saved before the reward opens, and the check above then blocks a second
        // payment.
        Store.SetBool(HasShowATTDialogKey, true);
        CommonRewardDialog.ShowDialog(0, CoinCount, "att");
    }

    public void HandleATTRequestAuthorization(string answer)
    {
        Log.Info("HandleATTRequestAuthorization==" + answer);
        // Unreadable text counts as 0, not determined: the guide closes, "not allow" is logged and
        // advertisements start. Only -1 stops at the next line.
        var status = int.TryParse(answer, CultureInfo.InvariantCulture, out var number) ? number : 0;
        if (status == Unknown) return;
        GameEntry.UI.CloseUIForm(UIFormType.ATTGuideDialog);
        TLog.ad_tracking_action(status == Allowed ? "allow" : "not allow");
        HandleATTRequestAuthorization(status);
        AdManager.Instance.Init();
    }
}
