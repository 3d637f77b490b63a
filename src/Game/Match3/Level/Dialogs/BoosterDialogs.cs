namespace LumoGame;

[NotBuilt]
public sealed class BuyBoosterDialog : BaseDialog
{
    public sealed record Data(BoosterType Type, bool FromLevelGoal, Action? Bought);
}

/// <summary>Presents a booster that a milestone has opened.</summary>
[NotBuilt]
public sealed class IntroduceDialog : BaseDialog
{
    public sealed record Data(bool AllBoardBooster, int itemID = 0);
}

/// <summary>A piece that the next levels bring.</summary>
public sealed record NewTileDlgData(int itemId, Action CloseCallBack);
