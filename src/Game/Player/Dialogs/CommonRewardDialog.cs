/*
 * Pays out won coins and diamonds and plays their way to the counters. ShowDialog saves the
 * amounts silently, then Show opens or queues the form, and OnOpen shows the balances as they
 * stood before the gain. The first tap starts the flights, hides the panel soon after and closes
 * the form later; OnClose then runs the caller's CloseAction. Whoever calls Show directly must
 * have granted the amounts already.
 */
namespace LumoGame;

/// <summary>Grants coins and diamonds and shows them; a tap sends them to their counters.</summary>
public sealed class CommonRewardDialog : BaseDialog
{
    private const int RewardSound = 3009;
    /// <summary>
    /// Seconds counted from the tap: the panel goes at 0.4 and the form at 2.2, which leaves the
    /// flights 1.8 seconds on a cleared screen.
    /// </summary>
    private const float PanelStays = .4f, FormStays = 2.2f;

    /// <summary>The amounts are granted already.</summary>
    public sealed record Data(int diamondNum, int coinNum, string source, Action? CloseAction = null);

    public Node Panel = null!, DiamondImage = null!, CoinImage = null!, valueBar = null!;
    public Label TxtDiamondCount = null!, TxtCoinCount = null!;
    public Button TapToContinue = null!;

    /// <summary>The popup's own counters, for where there are no others.</summary>
    public CurrencyCell coinCell = null!, diamondCell = null!;

    public Node coinCellIcon = null!, diamondCellIcon = null!;

    private Data data = new(0, 0, "", null);
    private bool m_ClickDisable;

    private static bool ShopIsOpen => UIManager.CheckHasUIForm(UIFormType.ShopDialog);

    /// <summary>
    /// Decides both where the rewards fly and whether the bar outlives the panel, so FlyRewards and
    /// Clear must ask the same question.
    /// </summary>
    private static bool UsesOwnBar =>
        !ShopIsOpen && (GameEntry.Procedure.IsCurrent<ProcedureStory>() || !UIManager.TryGetMainPageUI(out _));

    /// <summary>The amounts are saved before anything is shown; the counters hear of them when they land.</summary>
    public static void ShowDialog(int diamondNum, int coinNum, string source, Action? closeAction = null,
        bool jumpTheQueue = false)
    {
        // Zero or less is not granted, and OnOpen gives it no picture either.
        if (coinNum > 0) ProxyManager.userProxy.AddCoin(coinNum, notify: false);
        if (diamondNum > 0) ProxyManager.userProxy.AddDiamond(diamondNum, notify: false);
        Show(new Data(diamondNum, coinNum, source, closeAction), jumpTheQueue);
    }

    public static void Show(Data granted, bool jumpTheQueue = false)
    {
        // What was asked for in a dialog doesn't wait until that one is closed.
        var waits = GameEntry.UI.OpensUnasked || UIManager.CheckHasUIForm(UIFormType.CommonRewardDialog);
        GameEntry.UI.OpenUIForm(UIFormType.CommonRewardDialog, granted, isEnQueue: waits, jumpTheQueue);
    }

    public void OnTapToContinue()
    {
        if (m_ClickDisable) return;
        // Set before anything starts, so a second tap can't send the rewards or call Close twice.
        m_ClickDisable = true;
        FlyRewards();
        // Both delays are bound to this dialog, so that OnClose can kill them if the form closes
        // early.
        DelayAction(PanelStays, Clear).On(this);
        DelayAction(FormStays, () => Close(ignoreFade: true)).On(this);
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        TapToContinue.Clicked.Add(OnTapToContinue);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data ?? new Data(0, 0, "", null);
        // Reset at each opening, or a form used again would ignore its tap.
        m_ClickDisable = false;
        Panel.Active = true;
        // Shown here even when the rewards will fly to the hub's counters; Clear hides it in that
        // case.
        valueBar.Active = !ShopIsOpen;
        Show(CoinImage, TxtCoinCount, coinCell, Constant.Item.Coin, data.coinNum);
        Show(DiamondImage, TxtDiamondCount, diamondCell, Constant.Item.Diamond, data.diamondNum);
        PlayUISound(RewardSound);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        Node.App.Tweens.Kill(this);
        // Taken before the base class closes the form and called after it, so the action finds
        // this dialog closed. A shutdown drops it.
        var closed = data.CloseAction;
        base.OnClose(isShutdown, userData);
        if (!isShutdown) closed?.Invoke();
    }

    private static void Show(Node picture, Label text, CurrencyCell counter, int itemId, int amount)
    {
        picture.Active = counter.Node.Active = amount > 0;
        text.Text = amount.Gained();
        // The gain is in the balance already, so it is taken off again: 500 coins held after
        // winning 100 are shown as 400.
        counter.Show(ItemManager.Instance.RewardNum(itemId) - amount);
        picture.PopIn(.2f);
    }

    private void FlyRewards()
    {
        // Copied into locals because the log callbacks may run after the data has been replaced by
        // another opening.
        var (diamonds, coins, source, _) = data;
        var (level, chapter) = (PuzzleMatchManager.instance.lastSelectedLevel, ProxyManager.userProxy.Model.ChapterID);
        var counters = UsesOwnBar ? new RewardCounters(coinCellIcon, diamondCellIcon, null) : RewardCounters.InSight();
        if (coins > 0)
            EffectMoveManager.ShowCurrency(Constant.Item.Coin, CoinImage, counters.Coin,
                () => TLog.coin_gain(source, coins, level, chapter, "free_get"));
        if (diamonds > 0)
            EffectMoveManager.ShowCurrency(Constant.Item.Diamond, DiamondImage, counters.Diamond,
                () => TLog.diamond_gain(source, diamonds, level, chapter));
    }

    private void Clear()
    {
        FadeBackdrop();
        Panel.Active = false;
        valueBar.Active = UsesOwnBar;
    }
}
