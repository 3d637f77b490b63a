/*
 * Sells or gives a player more moves, or a fresh clock, once a level has run out. Paying with
 * diamonds, watching an ad and buying the gift pack each pass through Take, which closes the
 * offer, and then through Deliver, which plays the animation before the scene goes on. TryAgain
 * closes it as well, but books the loss and leads to a restart or home. Prices climb with the
 * continues already counted on the scene, so each new offer has to be built from the scene's
 * current counts.
 */
namespace LumoGame;

/// <summary>The ways to play on when moves or time have run out. It is taken or declined once.</summary>
public sealed class ContinueOffer
{
    public const int AdMoves = 4, GiftMoves = 6;

    private const string FreeUsedKey = "FirstFreeDiamondAddStep", AdsTodayKey = "TodayUseAdReliveCount",
        AdDayKey = "Record_AdAddStep_CloseWithoutAd";
    private const int LastFreeLevel = 20, AdsAnAttempt = 100, AdsADay = 20;
    /// <summary>
    /// The third loss in a row of the level gives (3 - 2) * 5 = 5 bonus moves, the fourth 10, and
    /// from the seventh on it stays at 25.
    /// </summary>
    private const int LossesWithoutBonus = 2, BonusPerLoss = 5, MostBonus = 25;

    private readonly MatchGameScene scene;
    private readonly DRContinuePrice step;

    public ContinueOffer(MatchGameScene scene)
    {
        this.scene = scene;
        // Fixed for the life of the offer, so Price and Moves stay the same after TakeForDiamonds
        // has raised the count that this row was chosen by.
        step = PriceAfter(scene.MoreStepUseDiamondGoodIndex);
        IsFree = !GameEntry.Setting.GetBool(FreeUsedKey, false) && Level <= LastFreeLevel;
        CandyGameRecorder.Current.continue_show++;
        // The daily count is only set back here, when the first offer of a new day is made.
        if (TimeUtils.IsDateChange(AdDayKey)) PrefsUtils.SetInt(AdsTodayKey, 0);
    }

    /// <summary>What came of a press, as analytics numbers it.</summary>
    public enum Press { AdRewarded = 1, AdFailed, Paid, DiamondsShort }

    public bool IsOpen { get; private set; } = true;

    public int Level => scene.currentSelectLevel;

    public CandyLevel LevelData => scene.level;

    /// <summary>The whole time again, instead of moves.</summary>
    public bool SellsTime => LevelData.limitType == LimitType.Time;

    /// <summary>A new player's very first continue.</summary>
    public bool IsFree { get; }

    public int Price => step.DiamondCount;

    public int Moves => step.StepCount;

    /// <summary>More moves for the same diamonds in a level that was lost again and again.</summary>
    public int BonusMoves { get; } =
        Math.Clamp((PuzzleMatchManager.CurrentLevelFailTime - LossesWithoutBonus) * BonusPerLoss, 0, MostBonus);

    public List<BoosterType> Boosters => [.. step.Boosters.Select(type => (BoosterType)type)];

    public int AdSurcharge => PriceAfter(scene.MoreStepUseAdIndex).AdSurcharge;

    public bool CanPay => IsFree || User.HasDiamonds(Price);

    public bool CanPayAd => User.HasDiamonds(AdSurcharge);

    /// <summary>A buyer's films are counted by the day, those of others by the attempt.</summary>
    public bool CanShowAdRelive => ShopManager.Instance.HasPurChase()
        ? PrefsUtils.GetInt(AdsTodayKey) < AdsADay
        : scene.MoreStepUseAdIndex < AdsAnAttempt;

    private static UserProxy User => ProxyManager.userProxy;

    /// <summary>
    /// Row 0 is for no continues yet, row 1 for one, and so on; past the end of the table the last
    /// row holds. An empty table throws.
    /// </summary>
    private static DRContinuePrice PriceAfter(int continues) =>
        GameEntry.DataTable.Rows<DRContinuePrice>().Take(continues + 1).Last();

    public void TakeForDiamonds()
    {
        // CanPay is asked first, so that a press without enough diamonds leaves the offer open for
        // another way.
        if (!CanPay || !Take()) return;
        if (IsFree) GameEntry.Setting.SetBool(FreeUsedKey, true);
        else User.AddDiamond(-Price, notify: true);
        TLog.diamond_cost("step_add", Price);
        TLog.diamond_use("extra_step", Price);
        Report(Press.Paid);
        scene.MoreStepUseDiamondGoodIndex++;
        CandyGameRecorder.Current.extra_step_diamond++;
        CandyGameRecorder.Current.diamond_cost += Price;
        scene.gameUi.BomberPlane(() => Deliver(Moves + BonusMoves, Boosters));
    }

    public void TakeForAd()
    {
        if (!Take()) return;
        // AdSurcharge is looked up anew from the count of ad continues, so it must be charged
        // before that count goes up below.
        if (AdSurcharge > 0) User.AddDiamond(-AdSurcharge, notify: true);
        if (ShopManager.Instance.HasPurChase()) PrefsUtils.Count(AdsTodayKey);
        LevelStrategyManager.MarkEarlyLevelStrategyAdWatched(Level);
        Report(Press.AdRewarded);
        scene.MoreStepUseAdIndex++;
        CandyGameRecorder.Current.extra_step_AD++;
        Deliver(AdMoves, []);
    }

    public void TakeWithGift()
    {
        if (Take()) Deliver(GiftMoves, []);
    }

    /// <summary>
    /// Changes nothing in the offer, so a press that failed can be reported too. Paid and
    /// DiamondsShort are also logged with the price.
    /// </summary>
    public void Report(Press press)
    {
        var forDiamonds = press is Press.Paid or Press.DiamondsShort;
        var booster = forDiamonds ? TLog.Constant.Booster_Add5Step : TLog.Constant.Booster_Add3Step;
        if (forDiamonds) TLog.step_add(0, "click", $"{(int)press}", Price);
        TLog.booster_show(booster, "click", (int)press, Level, "normal_level", "");
    }

    private bool Take()
    {
        if (!IsOpen) return false;
        IsOpen = false;
        User.SetAddStepCount();
        // Counts continues of every kind; a win reads it to tell whether the level was continued.
        scene.MoreStepGoodIndex++;
        scene.gameUi.PlayDog(DogState.gaoxing);
        return true;
    }

    private void Deliver(int moves, List<BoosterType> boosters)
    {
        scene.PlayAddStepsAndBoosterAnimation(boosters, SellsTime ? 0 : moves, PlayOn);

        void PlayOn()
        {
            // Runs after the animation, and the scene ignores it if the level has been won or
            // booked as lost by then.
            scene.Continue(moves);
            StringEventManager.Instance.DispatchEvent(EventDefine.UpdateGamePage);
        }
    }

    /// <summary>Books the loss, and offers the level again.</summary>
    public void TryAgain()
    {
        if (!IsOpen) return;
        IsOpen = false;
        // The loss may cost a life, so it is booked before PlayWithLife decides whether the player
        // can start again.
        scene.LevelFail(backMain: false);
        ThreeMatchUtils.PlayWithLife(ReStartGame, refused: GoHome);
    }

    private static void GoHome() => ThreeMatchUtils.BackToMain(hasFail: true);

    private void ReStartGame()
    {
        // Spreading obstacles have raised the goals of the level that was played.
        LevelConfigManager.Instance.CatchReloadClone();
        ThreeMatchUtils.OpenLevelGoalDialog(new LevelGoalDialogData(Level, LevelGoalDialogData.Restart, Restart, () =>
        {
            ThreeMatchUtils.CheckShowReturnAd();
            ThreeMatchUtils.CheckLoadReturnAd();
            GoHome();
        }));
    }

    // Unlimited lives may have run out while the start dialog was open.
    private void Restart() => ThreeMatchUtils.PlayWithLife(scene.ReloadScene, refused: GoHome);
}
