using static LumoGame.VibeThemeManager;

namespace LumoGame;

public sealed class VibeThemeManagerData
{
    /// <summary>One for each phase that the player has met, the oldest first.</summary>
    public List<VibeThemData> vibeThemDatas = [];

    public int Version = 2;

    /// <summary>The date on which the first loop begins, once it is set.</summary>
    public DateTime? FirstLoopDate;

    public int StartLoopPhaseId;

    /// <summary>
    /// The stamp of that date's midnight where the player is. Other versions know no more; a journey moves it.
    /// </summary>
    public long StartLoopDate
    {
        get => FirstLoopDate is { } date ? TimeUtils.Midnight(date) : 0;
        set
        {
            if (value != 0) FirstLoopDate ??= TimeUtils.GetDateTime(value).AddHours(12).Date;
        }
    }
}

/// <summary>What one phase offered, and what was bought of it.</summary>
public sealed class VibeThemData
{
    public int phaseId;

    /// <summary>Something was bought.</summary>
    public bool state;

    public int Version = 2;

    /// <summary>The tier.</summary>
    public int giftIndex;

    public GiftType giftType;

    /// <summary>The row that was bought last.</summary>
    public int subBuyGiftId;

    /// <summary>How many of its bundles the player has received.</summary>
    public int receiveGiftCount;

    public int loopPhaseId;

    public bool CanBuy() =>
        giftType == GiftType.ExpansionGift ? receiveGiftCount < ThemeOffers.ExpansionStages : !state;

    /// <summary>A double gift is paid for, and its second half not yet taken.</summary>
    public bool OwesFreeGift() => giftType == GiftType.DoubleGift && state && receiveGiftCount < ThemeOffers.BothHalves;
}
