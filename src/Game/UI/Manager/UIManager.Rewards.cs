namespace LumoGame;

public static partial class UIManager
{
    /// <summary>
    /// Grants a list of rewards, unless that is done already, and shows it. Returns what the opening returns.
    /// </summary>
    public static int? PopRewards(
        string title, string source, List<RewardItem> rewards, Action? CloseCB = null,
        CommonRewardsOptions options = CommonRewardsOptions.GlowEffect,
        bool isEnQueue = true, bool jumpTheQueue = false,
        PurchaseSuccessDialog.RewardTitleStyle titleStyle = PurchaseSuccessDialog.RewardTitleStyle.Congratulation,
        bool showTop = true, bool playExitAnima = true, Action? AfterPackReward = null, bool autoHideTop = true,
        bool skipClaimReward = false, bool notifyReward = false, Func<bool>? confirmAction = null,
        bool turnReward = false, string dodOvavContent = "", bool? overrideExitAnimation = null)
    {
        if (!skipClaimReward) ItemManager.Instance.GetRewards(rewards, source, notifyReward);
        return UI.OpenUIForm(UIFormType.PurchaseSuccessDialogExp, new PurchaseSuccessDialog.Data
        {
            rewardItems = rewards,
            ConfirmAction = confirmAction,
            CloseAction = CloseCB,
            hasEffect = playExitAnima
                && GameEntry.Procedure.CurrentProcedure is not (ProcedurePreload or ProcedureStory),
            AutoHideTop = autoHideTop,
            rewardTitleStyle = titleStyle,
            AutoShowTop = showTop,
            playExitAnima = overrideExitAnimation ?? true,
            AfterPackReward = AfterPackReward,
            turnReward = turnReward,
            dodOvavContent = dodOvavContent,
        }, isEnQueue, jumpTheQueue);
    }

    /// <summary>
    /// Opens the reward popup for what was granted already, wherever the player is by now. A change of scene would
    /// close it again, so that ends first; what comes late waits for its turn behind another reward.
    /// </summary>
    public static void ShowGranted(PurchaseSuccessDialog.Data shown,
        UIFormType popup = UIFormType.PurchaseSuccessDialogExp, bool isEnQueue = true, bool isLate = false)
    {
        // No flight leads from the popup to a level's tools.
        EventManager.Instance.NotifyEvent(Constant.Event.CandyBoosterNumUpdate);
        UI.Run(WhenSceneStands());

        IEnumerator<Wait> WhenSceneStands()
        {
            while (GameEntry.Procedure.CurrentProcedure is ProcedurePreload or ProcedureChangeScene)
                yield return Wait.Frame;
            shown.hasEffect = GameEntry.Procedure.CurrentProcedure is not ProcedureStory;
            if (isLate) UI.OpenNext(popup, shown);
            else UI.OpenUIForm(popup, shown, isEnQueue);
        }
    }

    /// <summary>The same with the title of a gift.</summary>
    public static void ShowGranted(List<RewardItem> rewards, Action? closed = null) =>
        ShowGranted(new PurchaseSuccessDialog.Data
        {
            rewardItems = rewards,
            CloseAction = closed,
            rewardTitleStyle = PurchaseSuccessDialog.RewardTitleStyle.Congratulation,
        });

    /// <summary>For a screen that goes on when the reward popup has closed.</summary>
    public static Showing InPopup(Action? closed) => granted =>
    {
        if (granted.Count > 0) ShowGranted(granted, closed);
        return true;
    };

    /// <summary>Shows rewards that were granted before.</summary>
    public static void PopRewards(string title, List<OldItemData> rewards, Action? CloseCB, string subTitle = "",
        CommonRewardsOptions options = CommonRewardsOptions.GlowEffect, bool isEnQueue = true,
        bool jumpTheQueue = false) =>
        UI.OpenUIForm(UIFormType.CommonRewardsDialog, new CommonRewardsData
        {
            TitleStr = title,
            SubTitleStr = subTitle,
            ItemDatas = rewards.ConvertAll(static reward => reward.ToRewardItem()),
            CloseAction = CloseCB,
            Options = options,
        }, isEnQueue, jumpTheQueue);

    public static void PopFantasyPassRewards(AmorelPassType type, string title, List<OldItemData>? rewards,
        string vipTitle, List<OldItemData>? vipRewards, Action? CloseCB,
        string subTitle = "", CommonRewardsOptions options = CommonRewardsOptions.GlowEffect, bool isEnQueue = true,
        bool jumpTheQueue = false) =>
        UI.OpenUIForm(UIFormType.AmorelSeasonRewardDialog, new AmorelSeasonRewardDialog.Data
        {
            Title = title,
            VipTitle = vipTitle,
            SubText = subTitle,
            ItemDatas = rewards,
            VipItemDatas = vipRewards,
            CloseAction = CloseCB,
            Options = options,
            passType = type,
        }, isEnQueue, jumpTheQueue);

    public static int? ShowChestReward(List<RewardItem> rewardItems, string title, ChestBoxType boxType,
        Action? closeAction,
        bool playExitAnima = true, Func<bool>? revealAction = null) =>
        UI.OpenUIForm(UIFormType.ChestRewardDialog, new ChestRewardDialog.Data
        {
            rewardItems = rewardItems,
            title = title,
            chestBoxType = boxType,
            closeAction = closeAction,
            revealAction = revealAction,
            hasCloseAnima = playExitAnima,
        }, isEnQueue: false);

    public static void ShowBoxTips(List<RewardItem> rewardItems, Vector2 screenPos,
        RewardTipsStyle style = RewardTipsStyle.Green,
        bool inTop = false, Action? closeAction = null, bool isUnasked = false) =>
        UI.OpenUIForm(UIFormType.BoxRewardTipsDialog, new BoxRewardTipsDialogData
        {
            rewardItems = rewardItems,
            screenPos = screenPos,
            ShowInTop = inTop,
            closeAction = closeAction,
            tipsStyle = style,
            isUnasked = isUnasked,
        });

    /// <summary>Tells what a chest holds, in a bubble that points at it.</summary>
    public static void ShowBoxTips(IEnumerable<RewardItem> rewards, Node chest, bool isUnasked = false)
    {
        // The gallery has no game around it.
        if (!UI.Alive()) return;
        List<RewardItem> shown = [.. rewards];
        ItemManager.FilterRewards(shown);
        if (shown.Count > 0)
            UI.OpenUIForm(UIFormType.BoxRewardTipsDialog,
                new BoxRewardTipsDialogData { rewardItems = shown, target = chest, isUnasked = isUnasked });
    }

    /// <summary>
    /// Says that the purse is empty; its button leads to the next level and closes the dialogs that stand in the way.
    /// </summary>
    public static void OpenNotEnoughCoinDialog(UIFormType sourceDialogType, bool isShowBottom = true,
        params UIFormType[] additionalDialogsToClose) =>
        UI.OpenUIForm(UIFormType.NotEnoughCoinDialog, new NotEnoughCoinDlgData
        {
            isShowBottom = isShowBottom,
            OnClickStartBtn = () =>
            {
                UI.CloseUIForm(sourceDialogType);
                foreach (var dialog in additionalDialogsToClose) UI.CloseUIForm(dialog);
                CheckMainMenu();
                if (TryGetMainPageUI(out var hub)) hub.ClickHomeBtn();
                DodOvavSound.PrepareForMatchEntry();
                ThreeMatchUtils.JumpTosThreeMatch("dodovav");
            },
        }, isEnQueue: false);
}
