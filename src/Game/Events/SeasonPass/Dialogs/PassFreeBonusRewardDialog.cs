/*
 * Offers one grade's free reward alone, or together with its bonus for an advertisement. The
 * button actions claim through the manager and note the outcome in tookFree and tookBonus; OnClose
 * then turns these flags into the caller's two shows. The way with the bonus first plays the
 * opening of the bubble.
 */
namespace LumoGame;

/// <summary>A free reward beside a bonus in a locked bubble, which an advertisement opens.</summary>
public sealed class PassFreeBonusRewardDialog : BaseDialog
{
    private const string Source = "pass_free_bonus_reward", TextBoth = "1016305", TextOne = "1016304";
    private const float UnlockTime = 1.15f;

    /// <summary>The two actions only show what this dialog has granted.</summary>
    public sealed record Data(AmorelSeasonGradeReward rewardData, Action? showGetFree, Action? showGetBonus);

    public RewardItemCellV1 FreeReward = null!, BonusReward = null!;
    public Animator Bubble = null!;
    public PriceButton ClaimButton = null!, BonusButton = null!;

    private Data? data;
    private bool tookFree, tookBonus;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data;
        // Flags left over from an earlier opening would show rewards that were not granted this
        // time.
        tookFree = false;
        tookBonus = false;
        // Without a row the buttons get no action here, and closing shows nothing.
        if (data?.rewardData is not { } row) return;
        FreeReward.Refresh(row.free_reward, hasGlow: true);
        BonusReward.Refresh(row.bonus_reward);
        Bubble.Play("idle");
        ClaimButton.AskNothing(() =>
        {
            tookFree = Pass.ClaimFreeReward(row.grade, Source);
            Close(ignoreFade: true);
        }, TextOne);
        BonusButton.AskAd(AdsTuKey.AD_pass_bonus_reward, () => ClaimBoth(row), InOpenForm(() =>
        {
            // Read from the season's record, which lists the claimed grades, not from the list
            // that ClaimBoth returns.
            tookFree = row.free_claim;
            tookBonus = row.bonus_claim;
            Run(Unlock());
        }), TextBoth);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // Only the show is lost on a shutdown; the claims were made before.
        if (isShutdown) return;
        if (tookFree) data?.showGetFree?.Invoke();
        if (tookBonus) data?.showGetBonus?.Invoke();
    }

    private static List<RewardItem> ClaimBoth(AmorelSeasonGradeReward row)
    {
        List<RewardItem> claimed = [];
        // Each claim stands alone: if the free one is refused, the bonus can still be granted and
        // listed.
        if (Pass.ClaimFreeReward(row.grade, Source)) claimed.Add(row.free_reward!);
        if (Pass.ClaimBonusReward(row, Source)) claimed.Add(row.bonus_reward!);
        return claimed.Summed();
    }

    private IEnumerator<Wait> Unlock()
    {
        Usable = false;
        Bubble.Play("open");
        yield return Wait.Seconds(UnlockTime);
        Close(ignoreFade: true);
    }
}
