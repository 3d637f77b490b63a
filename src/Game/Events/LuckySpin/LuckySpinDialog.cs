/*
 * Sells spins on either wheel and plays them out. Offer picks the payment for the button, the
 * manager draws and grants, and Turn gets the prizes only to show them: the wheel runs, the reward
 * panel opens, MarkSpins turns the day's marks, and GoOn offers the next spin or closes. A visible
 * closeButton stands for an idle dialog; Turn hides it and Offer shows it, and late refreshes
 * check it so that they leave a running spin alone.
 */
using static LumoGame.LuckySpinManager;

namespace LumoGame;

/// <summary>Both wheels: takes the payment, and turns to what the manager has drawn.</summary>
public sealed class LuckySpinDialog : BaseDialog
{
    private const string TextSpin = "1007902", TextSpinFour = "1007903", TextGreat = "1020503";
    private const int PurchaseSource = 100;
    private const MainPageUI.TopBarItemIndex Purse = MainPageUI.TopBarItemIndex.DiamondAndCoin;

    public SpinVersion m_SpinVersion;
    public LuckySpinWheel Wheel = null!;
    public LuckySpinRewardPanel rewardPanel = null!;
    public LuckySpinTarget[] m_spinIcons = [];
    public PriceButton m_SpinButton = null!;
    public Label SpinWord = null!, Motto = null!;
    public Node closeButton = null!;
    public CountdownLabel m_resetTxt = null!;

    private SpinSource source_type;
    private Sequence? marking;

    private static LuckySpinManager Spin => LuckySpinManager.Instance;

    /// <summary>That each prize of the great wheel goes once, which one is the last, and what all spins cost.</summary>
    private static string GreatRule => TextGreat.ToLocalizedString(
        LuckySpinPrizes.LastOfPro.AmountText(), LuckySpinPrizes.Cells, ProProducts.TotalPrice());

    private bool IsPro => m_SpinVersion == SpinVersion.Pro;

    private bool IsUsedUp => IsPro ? Spin.ProIsFull : Spin.NormalSpinExistCount < 1;

    public override void OnBoughtLate() => Renew();

    /// <summary>A wheel that turns at midnight goes on by itself.</summary>
    public override void OnTurned()
    {
        // A spin in progress reaches GoOn by itself after its panel, so only an idle wheel is
        // moved on here.
        if (closeButton.Active) GoOn();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // Anything but a SpinSource, null included, counts as Home.
        source_type = userData as SpinSource? ?? SpinSource.Home;
        rewardPanel.Close();
        Wheel.Rest();
        ShowDay();
        TLog.wheel_popup((int)source_type, "show");
        // Paired with the removal in OnClose; without that, a closed dialog would still be told of
        // each change.
        EventManager.Instance.AddEventListener(Constant.Event.UserDataDiamondChangeNotify, OnDiamondsChanged);
    }

    protected override void AfterScaleAnimation(object? userData) => RaisePurse();

    protected override void OnClose(bool isShutdown, object? userData)
    {
        marking?.Kill();
        rewardPanel.Close();
        base.OnClose(isShutdown, userData);
        if (isShutdown) return;
        Wheel.Rest();
        EventManager.Instance.RemoveEventListener(Constant.Event.UserDataDiamondChangeNotify, OnDiamondsChanged);
        if (UIManager.TryGetMainPageUI(out var hub)) hub.RemoveHighlightTopBarItem(Purse);
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataCoinChangeNotify);
        EventManager.Instance.NotifyEvent(Constant.Event.UIMainButtonRefresh);
    }

    private void ShowDay()
    {
        if (IsPro) Motto.ShowPrices(static () => GreatRule);
        m_resetTxt.Until(TimeUtils.Now.Date.AddDays(1));
        // With two spins taken, marks 0 and 1 show as gained and the others as open.
        foreach (var (index, mark) in m_spinIcons.Index()) mark.SetTargetFinsh(index < Spin.SpinProInfo.normal_count);
        Offer();
    }

    private void RaisePurse() => UIManager.ShowMainUITop(Depth + 1, (int)Purse);

    // Diamonds that were bought meanwhile may change what a spin costs.
    private void OnDiamondsChanged(object?[]? args) => After(0, Renew);

    private void Renew()
    {
        // While a spin runs, Offer would bring the buttons back and let a second spin start.
        if (closeButton.Active) Offer();
    }

    /// <summary>
    /// On the normal wheel, a player with fewer than 1200 diamonds pays for one spin with a film,
    /// except for the very first, which asks for 300 diamonds. With 1200 or more, an untouched day
    /// sells four spins at once for 1200, but again not the very first; once a spin is taken they
    /// go singly for 300.
    /// </summary>
    private void Offer()
    {
        var won = Spin.SpinProInfo.has_gain_index;
        foreach (var (index, cell) in Wheel.Cells.Index())
            if (IsPro) cell.RefreshPro(LuckySpinPrizes.Pro(index), isTop: index == 0, isGain: won.Contains(index));
            else cell.Refresh(LuckySpinPrizes.Normal(index), isTop: index == 0);
        closeButton.Active = true;
        m_SpinButton.Node.Active = !IsUsedUp;
        // Puts the single-spin word back, which AskDiamonds replaces only when it sells several.
        SpinWord.TextKey = TextSpin;
        if (IsUsedUp) return;
        if (IsPro) OfferProSpin();
        else if (Spin.ShowADClick && !Spin.OnlyUseDiman)
            m_SpinButton.AskAd(AdsTuKey.AD_lucky_spin_chance, static () => Spin.TakeSpins(1), Turn);
        else AskDiamonds(Spin.SpinsAtOnce);
    }

    private void AskDiamonds(int times)
    {
        var cost = times * SPIN_COST_DIAMOND_COUNT;
        if (times > 1) SpinWord.Text = TextSpinFour.ToLocalizedString(times);
        m_SpinButton.AskDiamonds(cost, Paid, lacking: () => UIManager.OfferDiamonds(cost, new ShopDialog.Data
        {
            source_type = (int)source_type,
            PurchaseSuccessCloseAction = static () => { },
            PurchaseSuccessDialogEnterMutexQueue = false,
        }));

        void Paid()
        {
            TLog.diamond_use(Source, cost);
            // TakeSpins grants before the wheel moves, so a turn cut short costs no prize.
            Turn(Spin.TakeSpins(times));
        }
    }

    /// <summary>
    /// A film pays only while no great prize is won today; otherwise money does, and
    /// LuckySpinDelegate draws the prize. If the next spin has no shop row, the button is hidden.
    /// </summary>
    private void OfferProSpin()
    {
        if (Spin.ProTakesFilms) m_SpinButton.AskAd(AdsTuKey.AD_coin_spin_free, TakeFilmSpin, Turn);
        else if (GameEntry.DataTable.Row<DRShop>(Spin.ProShopID) is { } product)
            m_SpinButton.AskMoney(product, PurchaseSource, bought: TellShop, showing: Turn);
        else m_SpinButton.Node.Active = false;
    }

    private static void TellShop() => EventManager.Instance.NotifyEvent(Constant.Event.UpdateShopInfo);

    /// <summary>Several films may have to fill a bar before the great wheel's free spin.</summary>
    private static List<RewardItem> TakeFilmSpin()
    {
        const string placement = AdsTuKey.AD_coin_spin_free;
        var ads = AdRoasManger.Instance;
        ads.AddAdCount(placement, OnlyAddProgress: true);
        // An empty list tells Turn that the film only filled part of the bar, so it just offers
        // again.
        if (!ads.CheckFullAdProgress(placement)) return [];
        ads.AddAdCount(placement);
        ads.ClearAdProgress(placement);
        return [LuckySpinPrizes.Pro(Spin.GetProSpinIndex(rank: 0))];
    }

    /// <summary>Turns to the prizes, which are granted; a wheel that turns already leaves them to the popup.</summary>
    private bool Turn(List<RewardItem> prizes)
    {
        if (!ActiveAndEnabled || !closeButton.Active) return false;
        if (prizes.Count == 0)
        {
            Offer();
            return true;
        }
        RaisePurse();
        closeButton.Active = m_SpinButton.Node.Active = false;
        // The prizes arrive without their place on the wheel, so CellOf finds each cell again by
        // item and amount.
        Wheel.Spin(prizes.ConvertAll(prize => LuckySpinPrizes.CellOf(prize, m_SpinVersion)),
            () => rewardPanel.ShowReward(prizes, MarkSpins, canDoublebyAd: !IsPro));
        return true;
    }

    private void MarkSpins()
    {
        EventNews.ShowKept();
        marking = Motion.Sequence().OwnedBy(this);
        // normal_count already includes the spins just shown, so after four at once, four marks
        // turn one after the other.
        foreach (var mark in m_spinIcons.Take(Spin.SpinProInfo.normal_count).Where(static mark => !mark.IsFinish))
            marking.Append(mark.DoTargetFinish());
        marking.Wait(.1f).OnComplete(GoOn);
    }

    private void GoOn()
    {
        // The great wheel gives way to a new day's first spins.
        if (IsPro && Spin.CurrentVersion == SpinVersion.Normal)
        {
            AnimaClose();
            return;
        }
        ShowDay();
        if (!IsUsedUp) return;
        Close(ignoreFade: true);
        var behindThemes = UIManager.CheckHasUIForm(UIFormType.TileThemeRewardDialog)
            || UIManager.CheckHasUIForm(UIFormType.TileThemeDialog);
        // The normal spins are gone, so OpenUI brings up the great wheel, or nothing if that is
        // won out too. With a theme dialog open, the chain ends here.
        if (!IsPro && !behindThemes) Spin.OpenUI(SpinSource.MoreCoins);
    }
}
