namespace MatchGame.Scenes;

// What the board tells the offers and the records.
public sealed partial class MatchGameScene
{
    private const int LastLevelWithoutToolHint = 9, BalloonMoves = 3;

    /// <summary>The present for an advertisement has not come in this level yet, or was missed.</summary>
    public bool BalloonCanFall { get; set; }

    public bool CanFallBalloon() =>
        BalloonCanFall && currentLimit == BalloonMoves && AdRoasManger.Instance.CanShowAd(AdsTuKey.AD_level_tool_pop);

    /// <summary>The moves run short. Against the clock there are no tools to offer.</summary>
    private void OfferHelp()
    {
        if (level.limitType == LimitType.Time) return;
        if (currentLimit == FewMoves && currentSelectLevel > LastLevelWithoutToolHint && !IsGameFinish())
            gameUi.RefreshBoosterButtonsEffect(true);
        if (!CanFallBalloon()) return;
        BalloonCanFall = false;
        gameUi.ShowBallon();
    }

    private void OfferHolidayGift(Candy candy)
    {
        if (candy.CanHorizontalOrVerticalMatch()) holidayGift?.OnGeneratorCreateCandy(candy);
    }

    private void TellBoosterGain(BoosterType type, string source) =>
        TLog.booster_gain(BoosterHelper.GetLogType(type), currentSelectLevel, source, 1, 0);
}
