namespace LumoGame;

// The offer of 25 times the diamonds. After the first level it is a present.
public sealed partial class LevelSuccessRewardDialog
{
    private const string AdPlacement = AdsTuKey.AD_level_get_double, TextTotal = "30735";
    private const int DiamondMultiple = 25, ExtraAdCoin = 100;
    private const float AdRewardDelay = .6f, LookTime = .4f;

    public Button btnAd = null!;
    public Label txtDiamondAdBtn = null!, txtDiamondMult = null!, txtAdProCoin = null!;
    public Node adIcon = null!, multipleTag = null!, adCoins = null!;
    public TimedBoosterBadge doubleRewardBadge = null!;

    private bool IsPresent => data.levelNum <= 1;

    private static bool OffersCoins => AdRoasManger.Instance.SuccessDialogShowCoinAndDiamond;

    private void PrepareAdOffer()
    {
        btnAd.Node.Active = IsPresent || AdManager.Instance.OffersRewardedAds;
        adIcon.Active = !IsPresent;
        adCoins.Active = OffersCoins;
        doubleRewardBadge.Node.Active = false;
        multipleTag.Scale = adCoins.Scale = 1;
        txtDiamondMult.Text = DiamondMultiple.Times();
        txtAdProCoin.Text = $"+{ExtraAdCoin}";
        ShowAdDiamonds(data.RewardDiamondCount);
    }

    private void ShowAdDiamonds(int each)
    {
        // Beside the coins there is no room for the word, and both are what the film adds.
        txtDiamondAdBtn.Text = OffersCoins
            ? (each * (DiamondMultiple - 1)).Gained()
            : $"{(each * DiamondMultiple).Gained()} {TextTotal.ToLocalizedString()}";
    }

    private Sequence DoubleAdOffer() => Motion.Sequence()
        .Append(btnAd.Node.ScaleTo(.9f, .15f))
        .Append(btnAd.Node.ScaleTo(1.2f, .2f))
        .Call(() =>
        {
            ShowAdDiamonds(data.Diamonds);
            doubleRewardBadge.Refresh();
            SoundManager.instance.PlaySound("gem_double");
        })
        .Append(btnAd.Node.ScaleTo(1, .15f));

    // Both buttons rest until the advertisement has answered, so that its reward is neither lost nor followed by a
    // second way home.
    private void OnAdBtnClick()
    {
        Usable = false;
        // What the film pays is what the button has promised.
        var (won, withCoins) = (data, adCoins.Active);
        if (IsPresent)
        {
            GrantMore(won, withCoins);
            ShowMore();
        }
        else AdManager.Instance.ShowRewardedAD(AdPlacement, () =>
        {
            LevelStrategyManager.MarkEarlyLevelStrategyAdWatched(won.levelNum);
            AdRoasManger.Instance.AddAdCount(AdPlacement);
            AdRoasManger.Instance.AddSuccessDialogCount(rewarded: true);
            return GrantMore(won, withCoins);
        }, InOpenForm(ShowMore), _ => Usable = true);
    }

    private static List<RewardItem> GrantMore(LevelSuccessRewardDlgData won, bool withCoins)
    {
        List<RewardItem> more = [new(Constant.Item.Diamond, won.Diamonds * (DiamondMultiple - 1))];
        if (withCoins) more.Add(new(Constant.Item.Coin, ExtraAdCoin));
        foreach (var reward in more) TileGameRewardsHelper.Instance.AddReward(reward.rewardID, reward.rewardNum);
        return more;
    }

    private void ShowMore()
    {
        // A quick tap meets an offer that still grows.
        entrance?.Complete();
        var show = Timeline().Wait(AdRewardDelay)
            .Append(diamonds.Receive(multipleTag, data.Diamonds * DiamondMultiple));
        if (adCoins.Active) show.Join(coins.Receive(adCoins, data.Coins + ExtraAdCoin));
        show.Wait(LookTime).OnComplete(DoBackAction);
    }
}
