/*
 * Presents the rewards of a won level as a chain of animations. OnOpen shows the counts without
 * bonuses and hides the tags and buttons; AfterScaleAnimation then adds the bonuses, advances the
 * reward bar and slides the buttons in. Presses are blocked from OnOpen until ShowButtons. Both
 * buttons end in DoBackAction, home directly and the advertisement button once its extra reward
 * has been shown.
 */
namespace LumoGame;

/// <summary>What a won level has brought, before and after its bonuses.</summary>
public sealed record LevelSuccessRewardDlgData(int levelNum, int RewardCoinCount, int RewardDiamondCount, bool CoinBuff,
    bool Doubled)
{
    public int Factor => Doubled ? 2 : 1;

    public int Coins => CoinBuff ? DailyCoinGiftManager.Raised(RewardCoinCount) : RewardCoinCount;

    /// <summary>
    /// 30 diamonds with Doubled set give 60. The advertisement offer multiplies this result, not
    /// the plain count: 60 * 24 adds 1440, for 1500 in all.
    /// </summary>
    public int Diamonds => RewardDiamondCount * Factor;
}

/// <summary>Celebrates a won level, which is paid already, and offers more diamonds for an advertisement.</summary>
public sealed partial class LevelSuccessRewardDialog : BaseDialog
{
    private const string TextLevelDone = "1020602";
    private const float PopTime = .3f, BonusDelay = .25f, RowDelay = .05f, RowScale = .6f,
        SlideTime = .3f, AdSlide = 350, HomeSlide = 450;

    public Label levelText = null!, CoinBuffRate = null!;
    public RewardCounter coins = null!, diamonds = null!;
    public Node rewards = null!, coinBuffTag = null!, doubleTag = null!;
    public LevelRewardProcessBar levelRewardProcessBar = null!;
    public Button btnHome = null!;

    private LevelSuccessRewardDlgData data = null!;
    /// <summary>
    /// The timeline built by AfterScaleAnimation, null until that has run. ShowMore completes it
    /// before playing its own, so that the two don't animate the same buttons at once.
    /// </summary>
    private Sequence? entrance;

    public static void OpenLevelSuccessPopup(LevelSuccessRewardDlgData data) =>
        GameEntry.UI.OpenUIForm(UIFormType.LevelSuccessRewardDialog, data);

    public static bool HasDoubleReward() =>
        BoosterHelper.HasDoubleRewardBooster() || TileEntryManager.Instance is { EnterGameWithInDoubleReward: true };

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        btnHome.Clicked.Add(OnHomeClick);
        btnAd.Clicked.Add(OnAdBtnClick);
        CoinBuffRate.Text = $"+{DailyCoinGiftManager.MorePercent.Percent()}";
    }

    protected override void OnOpen(object? userData)
    {
        // Stored before base.OnOpen, so that data is in place for AfterScaleAnimation whenever the
        // base calls it.
        data = (LevelSuccessRewardDlgData)userData!;
        base.OnOpen(userData);
        SoundManager.instance.PlaySound("congratulations");
        levelText.Text = TextLevelDone.ToLocalizedString(data.levelNum);
        coins.Show(data.RewardCoinCount);
        diamonds.Show(data.RewardDiamondCount);
        levelRewardProcessBar.Load(data.levelNum);
        PrepareAdOffer();
        // Scaled to nothing instead of switched off, because btnAd.Node.Active already says
        // whether there is an offer, and AfterScaleAnimation still needs that answer.
        coinBuffTag.Scale = doubleTag.Scale = btnAd.Node.Scale = btnHome.Node.Scale = 0;
        Usable = false;
        FillCard();
    }

    /// <summary>The rows pop in while the card still grows, so that it never stands empty.</summary>
    private void FillCard()
    {
        Node[] rows = [rewards, levelRewardProcessBar.Node];
        var fill = Timeline();
        foreach (var (index, row) in rows.Index())
        {
            row.Scale = RowScale;
            // The rewards start at once and the bar .05 s later, so the two pops overlap.
            fill.Insert(RowDelay * index, Pop(row));
        }
    }

    protected override void AfterScaleAnimation(object? userData)
    {
        var show = entrance = Timeline();
        // With both bonuses the coins start at .25 s and the diamonds at .5 s; a single bonus
        // starts at .25 s.
        if (data.CoinBuff) show.Insert(BonusDelay, Bonus(coinBuffTag, coins, data.Coins));
        if (data.Doubled)
            show.Insert(data.CoinBuff ? 2 * BonusDelay : BonusDelay, Bonus(doubleTag, diamonds, data.Diamonds));
        // Append waits for the longest bonus, so the bar moves only when the counters are done.
        // ShowButtons must come before the slides, as it lifts the scale from 0; otherwise the
        // buttons would slide in unseen.
        show.Append(levelRewardProcessBar.Advance())
            .Call(ShowButtons)
            .Append(SlideIn(btnAd.Node, AdSlide))
            .Join(SlideIn(btnHome.Node, HomeSlide));
        // The check on Active keeps the doubling, and its sound, from playing for an offer that
        // isn't shown.
        if (data.Doubled && btnAd.Node.Active) show.Append(DoubleAdOffer());
    }

    private void ShowButtons()
    {
        btnAd.Node.Scale = btnHome.Node.Scale = 1;
        Usable = true;
    }

    private Sequence Timeline() => Motion.Sequence().OwnedBy(Node, endWithHiding: true);

    private static Tween Pop(Node node) => node.ScaleTo(1, PopTime).Ease(Ease.OutBack);

    /// <summary>From so far to the right of its place.</summary>
    private static Tween SlideIn(Node button, float way) =>
        button.Follow(place => share => place + new Vector2(way * (1 - share), 0), SlideTime, Space.Anchored);

    /// <summary>
    /// The total is the count to end on, bonus included, not the part that is added.
    /// </summary>
    private static Sequence Bonus(Node tag, RewardCounter counter, int total) =>
        Motion.Sequence().Append(Pop(tag)).Append(counter.Receive(tag, total));

    private void OnHomeClick()
    {
        // Counted here and not in DoBackAction, because the advertisement path shares that method
        // and reports a count of its own.
        AdRoasManger.Instance.AddSuccessDialogCount(rewarded: false);
        DoBackAction();
    }

    private void DoBackAction()
    {
        Dissolve.Begin();
        Close(true);
        ThreeMatchUtils.BackToMain(hasFail: false);
        ThreeMatchUtils.CheckShowReturnAd();
    }
}
