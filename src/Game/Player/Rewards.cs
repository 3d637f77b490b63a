/*
 * Carries what the chest dialog and the reward bubble are opened with; lists and texts start out
 * empty, while the callbacks are null unless the opener sets them.
 */
namespace LumoGame;

/// <summary>
/// Counts from 1, so Silver is 2 and Jadeite 4; a chestBoxType that is left unset is 0, which has
/// no name here.
/// </summary>
public enum ChestBoxType { Copper = 1, Silver, Gold, Jadeite }

[NotBuilt]
public sealed class ChestRewardDialog : BaseDialog
{
    public sealed class Data
    {
        public List<RewardItem> rewardItems = [];
        public ChestBoxType chestBoxType;
        public string title = "";
        public Action? closeAction;
        public Func<bool>? revealAction;
        public bool hasCloseAnima;
    }
}

public enum RewardTipsStyle { Green, Red, Purple, Blue }

public sealed class BoxRewardTipsDialogData
{
    public List<RewardItem> rewardItems = [];
    public Vector2 screenPos;
    public Action? closeAction;
    public RewardTipsStyle tipsStyle;
    public bool ShowInTop;
    public string tips = "";
    public TextAlign textAlign;
}
