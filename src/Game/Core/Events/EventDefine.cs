/*
 * Names the events of StringEventManager and defines small immutable records that carry a value or
 * two. A sender and its listeners meet only through the text of a name, so both should take it
 * from here. The records compare by value: two RedDotArgs with a count of 3 are equal.
 */
namespace MatchGame.Common;

/// <summary>The names that travel on <see cref="StringEventManager"/>.</summary>
public static class EventDefine
{
    /// <summary>
    /// The text counts, not the name of the constant, and the two can differ: ADShow stands for
    /// "AD::ADShow". Each text must be used once only, or listeners of one event would hear the
    /// other as well.
    /// </summary>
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

[StandsReady]
public sealed record ReOpenGameArgs(int seconds);

[StandsReady]
public sealed record GridUpgradeArgs(int index);

[StandsReady]
public sealed record ChangeCityTimeArgs(int seconds);

[StandsReady]
public sealed record LoginArgs(bool success, string resultCode);

[StandsReady]
public sealed record RedDotArgs(int count);

[StandsReady]
public sealed record VideoADName(string ad_name);

[StandsReady]
public sealed record PromotionFragmentArgs(float count);
