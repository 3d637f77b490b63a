/*
 * Answers with constants for experiments whose outcome is fixed, so a caller gets the same group,
 * switch or number for every player. None of these members reads the table or the store or goes
 * through GetABExpGroupType, so a group forced under ForcedGroupPrefix does not reach them. To
 * change an answer, change the constant here.
 */
namespace LumoGame;

// Experiments that have ended: everybody gets the answer that won.
public sealed partial class ABTestManager
{
    public bool TranslationToHome => false;
    public ExpGroup DirSystemOptimizeExp => ExpGroup.Ref;
    public bool DirSystemScrollNaturally => true;
    public ExpGroup LevelPositionUI => ExpGroup.Ref;
    public ExpGroup CppUserLayer => ExpGroup.Ref;
    public ExpGroup LevelPopUp => ExpGroup.Exp_1;
    public ExpGroup HideCollectActivity => ExpGroup.Exp_1;
    public bool NoAdRetryRequestExceptDoubleMachine => true;
    public ExpGroup GetStepOptimize0705 => ExpGroup.Exp_1;
    public int GetStepAdDiamondStrategy => 1;
    public float PurchaseDeduct => 1;
    public bool RecordPurchaseDataByNexbase => true;
    public bool LogRemoteAdImprRevenue => false;
    public bool LogRemoteTCPA => false;
    public float ValveRemoteAdImprRevenue => .01f;
    public float ValveRemoteOneDayRevenueTop10 => .72f;
    public float ValveRemoteOneDayRevenueTop20 => .47f;
    public float ValveRemoteOneDayRevenueTop30 => .35f;
    public float ValveRemoteOneDayRevenueTop40 => .26f;
    public float ValveRemoteOneDayRevenueTop50 => .15f;
    public bool HasFlyCandy => false;
    public ExpGroup TaskAddProgress => ExpGroup.Exp_1;
    public ExpGroup LocalPriceExp => ExpGroup.Exp_1;
    public ExpGroup WardrobeExp => ExpGroup.Ref;
    /// <summary>
    /// Does not follow from WardrobeExp: it is true although that group is Ref.
    /// </summary>
    public bool WardrobeEnable => true;

    public ExpGroup NumericalChange() => ExpGroup.Ref;
    /// <summary>
    /// A constant of its own that matches Ref in NumericalChange, so the two have to be changed
    /// together.
    /// </summary>
    public bool IsExpByNumericalChange() => false;
    /// <summary>
    /// None is -1 while Ref is 0, so a caller that compares with Ref finds no match here.
    /// </summary>
    public ExpGroup ATTGuidExp() => ExpGroup.None;
    public ExpGroup RefillLiveExp() => ExpGroup.None;
    public ExpGroup ZoviTaskExp() => ExpGroup.Ref;
    public ExpGroup DuzaExpGroup() => ExpGroup.Exp_1;
    public ExpGroup VavedExpGroup() => ExpGroup.Exp_1;
    public ExpGroup IapCoinBagExperience() => ExpGroup.Exp_1;
    /// <summary>
    /// Stands beside IapCoinBagExperience and is not computed from it; changing one leaves the
    /// other as it is.
    /// </summary>
    public bool HasIapCoinBag() => true;
    public ExpGroup ConsecutiveSuccessExp() => ExpGroup.Exp_2;
    public ExpGroup BonusLevelExp() => ExpGroup.Ref;
    public bool HasStayTimeBooster() => false;
    public ExpGroup BoosterOptimizeExp() => ExpGroup.Exp_2;
    public bool HasSuggestedMatchOptimize() => false;
    public ExpGroup IAPPriceExp() => ExpGroup.Exp_1;
    public ExpGroup StorySkipExp() => ExpGroup.Ref;
    public ExpGroup ExtraCoinExp() => ExpGroup.Exp_1;
    public bool ReturnLevelExp() => false;
}
