namespace LumoGame;

public enum AmorelPassType { V1 = 1, V2 }

/// <summary>Shows what a step of the season pass has brought.</summary>
[NotBuilt]
public sealed class AmorelSeasonRewardDialog : BaseDialog
{
    public sealed class Data
    {
        public string Title = "", VipTitle = "", SubText = "";
        public List<OldItemData>? ItemDatas, VipItemDatas;
        public Action? CloseAction;
        public CommonRewardsOptions Options;
        public AmorelPassType passType;
    }
}
