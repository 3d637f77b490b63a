/*
 * Answers questions about the offers with fixed values: yes-or-no methods return false, actions
 * return without effect. Callers can run their usual paths and turn away from an offer by its
 * answer, without a special case. The few settable members keep what is written to them, but no
 * answer here depends on them.
 */
namespace LumoGame;

[NotBuilt]
public sealed class LuckySpinManager : Singleton<LuckySpinManager>
{
    /// <summary>Until the wheel is there, no milestone promises it.</summary>
    public bool IsOffered => false;

    public bool NeedAutoOpen => false;

    /// <summary>
    /// Starts false and keeps what a caller sets; WhenEntryHome and OpenUI don't read it.
    /// </summary>
    public bool AutoShowSpinDialogWhenToHome { get; set; }

    public void Init() { }

    public void WhenEntryHome() { }

    public void OpenUI(string source) { }
}

[NotBuilt]
public sealed class VibeThemeManager : Singleton<VibeThemeManager>
{
    public bool IsEnable => false;

    public bool CanBuyGift => false;

    public int NowVibeShopId => 0;

    public void Init() { }

    public bool CanOpenDialog() => false;

    public bool NeedOpenDialog() => false;
}

[NotBuilt]
public sealed class DailyLoginManager : MonoSingleton<DailyLoginManager>
{
    public void Init() { }

    public bool CheckShowDailyLoginDialog() => false;
}

/// <summary>Fortune boost and piggy bank take turns.</summary>
[NotBuilt]
public sealed class FBAndPBManager : MonoSingleton<FBAndPBManager>
{
    /// <summary>
    /// While this is false, a bank entry that asks for it first stays hidden.
    /// </summary>
    public bool Enable => false;

    public void Init() { }

    public void CheckAndSwitchActivity() { }
}

[NotBuilt]
public sealed class FortuneBoostManager : MonoSingleton<FortuneBoostManager>
{
    /// <summary>Tokens of a won level by its difficulty.</summary>
    public static readonly IReadOnlyDictionary<int, int> levelTokenDict = new Dictionary<int, int> { [0] = 5, [1] = 10, [2] = 15 };

    public bool HasCollectedMaxTokens => false;

    public bool CanShowFortuneBoostEntry() => false;
}

[NotBuilt]
public sealed class PiggyBankManager : MonoSingleton<PiggyBankManager>
{
    /// <summary>
    /// Both start false and change only from outside the class. CanShowPiggyBankEntry stays false
    /// whatever they hold.
    /// </summary>
    public bool afterFull, hasAutoPopup;

    public bool CanShowPiggyBankEntry() => false;
}

[NotBuilt]
public sealed class GiftPackManager : TSingleton<GiftPackManager>
{
    private GiftPackManager() { }

    public void Init() { }

    public bool CheckStartAndShowGiftPack() => false;

    public bool CheckGetNewPlayerProGift() => false;
}

[NotBuilt]
public sealed class NewPlayerGiftManager : MonoSingleton<NewPlayerGiftManager>
{
    /// <summary>Seconds left; -1 without an offer.</summary>
    public int CurrentCd => -1;

    public void Init() { }

    public void OnPurchaseNewPlayerGift() { }

    /// <summary>When the offer ends, if it has begun.</summary>
    public bool TryGetOverDay(out DateTime end)
    {
        // An out parameter must be set before returning, so the current time is only a filler.
        // Callers must look at the false result before they use it.
        end = TimeUtils.Now;
        return false;
    }
}

[NotBuilt]
public sealed class EndlessTreasureManager : MonoSingleton<EndlessTreasureManager>
{
    public void Init() { }

    public bool CheckDayFirstOpen() => false;

    public bool HasFreeReward() => false;
}
