/*
 * Answers for the turns of fortune boost and piggy bank with fixed values: the flags are false,
 * the remaining time is 0 and the actions do nothing, so callers that ask Enable first skip their
 * work.
 */
namespace LumoGame;

/// <summary>Fortune boost and piggy bank take turns.</summary>
[NotBuilt]
public sealed class FBAndPBManager : MonoSingleton<FBAndPBManager>
{
    public bool Enable => false;

    public bool ShowPiggyBankEntry => false;

    public bool ShowFortuneBoostEntry => false;

    public bool HasShowFirstActivityStart => false;

    public void Init() { }

    public void CheckAndSwitchActivity() { }

    public long GetCurrentActivityRemainTime() => 0;

    public void SetActivityIntevralTime() { }

    public void ShowFirstActivityStart() { }

    public void ShowActivityEndRewardDialog() { }

    public void ShowActivityLastBuyChance() { }
}
