namespace LumoGame;

/// <summary>
/// What paying players are offered with their boosters. No player is offered more than another at present.
/// </summary>
[StandsReady]
public sealed class CPPUserLayerManager : Singleton<CPPUserLayerManager>
{
    private const string kCombinationExchangeNum = nameof(kCombinationExchangeNum),
        kUseCombinationTiemStamp = nameof(kUseCombinationTiemStamp);

    public int DiamondExchange => 0;

    public bool HasMultiBottomBooster => false;

    public bool HasBottomBooster => false;

    public bool HasBoardBooster => false;

    /// <summary>Exchanges of this day, by the server's clock.</summary>
    public int CombinationExchangeNum
    {
        get
        {
            var then = GameEntry.Setting.GetLong(kUseCombinationTiemStamp);
            if (then > 0 && ServerNow > 0 && TimeUtils.DateDiff(then, ServerNow) != 0)
                GameEntry.Setting.SetInt(kCombinationExchangeNum, 0);
            return GameEntry.Setting.GetInt(kCombinationExchangeNum);
        }
        set
        {
            if (ServerNow > 0) GameEntry.Setting.SetLong(kUseCombinationTiemStamp, ServerNow);
            GameEntry.Setting.SetInt(kCombinationExchangeNum, value);
        }
    }

    private static long ServerNow => VipServerTimeManager.Instance.GetServerTimeStamp();
}
