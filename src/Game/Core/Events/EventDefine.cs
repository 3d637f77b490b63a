namespace MatchGame.Common;

/// <summary>The names that travel on <see cref="StringEventManager"/>.</summary>
public static class EventDefine
{
    public const string
        UpdateGamePage = "UpdateGamePage",
        LoginByWeiXinFinish = "LoginByWeiXinFinish",
        WithDrawInfoFinish = "WithDrawInfoFinish",
        GetWithdrawVersion = "Withdraw::GetVersion",
        WelfareInfoFinish = "WelfareInfoFinish",
        ShowWelfareIconRedDot = "ShowWelfareIconRedDot",
        LevelGuideAnimFinish = "LevelGuideAnimFinish",
        WithDrawGradeRewardUpdate = "WithDrawGradeRewardUpdate",
        GetWithDraw230PlusVersion = "GetWithDraw230PlusVersion",
        GetGoodsInfoFinish = "GetGoodsInfoFinish",
        WithDrawBackGuide = "WithDrawBackGuide",
        CloseNativeAd = "CloseNativeAd",
        LevelBtnNeedRefresh = "LevelBtnNeedRefresh",
        SeedRefresh = "SeedRefresh",
        GameSceneActive = "GameSceneActive",
        LevelSceneActive = "LevelSceneActive",
        ADVideoComplete = "AD::ADVideoComplete",
        ADShow = "AD::ADShow",
        ADClose = "AD::ADClose",
        OfflineTimesNoticeEvent = "NormalEvent::OfflineTimesNoticeEvent",
        CurtainShowEvent = "CurtainShowEvent",
        ShowLayerEvent = "ShowLayerEvent",
        SelectIconEvent = "SelectIconEvent";
}

public sealed record ReOpenGameArgs(int seconds);

public sealed record GridUpgradeArgs(int index);

public sealed record ChangeCityTimeArgs(int seconds);

public sealed record LoginArgs(bool success, string resultCode);

public sealed record RedDotArgs(int count);

public sealed record VideoADName(string ad_name);

public sealed record PromotionFragmentArgs(float count);
