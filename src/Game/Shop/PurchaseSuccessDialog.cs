/*
 * Carries what a reward popup shows and runs; Delivery fills Data with the granted rewards and a
 * close action, and UIManager.ShowGranted receives it.
 */
namespace LumoGame;

/// <summary>Shows what was bought or won.</summary>
[NotBuilt]
public sealed class PurchaseSuccessDialog : BaseDialog
{
    public enum RewardTitleStyle { PurchassSuccess = 0, Congratulation = 1, GrowthBonus = 2, DodOvavReward = 4 }

    public sealed class Data
    {
        public List<RewardItem> rewardItems = [];
        public Func<bool>? ConfirmAction;
        public Action? CloseAction, AfterPackReward;
        public RewardTitleStyle rewardTitleStyle;
        public bool turnReward;
        public string dodOvavContent = "";
        /// <summary>
        /// Of these, Delivery sets only AutoHideTop, from the purchase request.
        /// </summary>
        public bool hasEffect = true, AutoShowTop = true, AutoHideTop = true, playExitAnima = true;
    }
}
