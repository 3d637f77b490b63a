/*
 * Celebrates a finished run without changing the balance. OnOpen lets the items grow and the
 * number count up; the close button sends the currency flying, and only the end of that flight
 * closes the dialog. OnClosed then takes back the highlight and calls whoever waits. One flag
 * keeps the button from interrupting either animation.
 */
namespace LumoGame;

public sealed class CoinRushWinDialog : PanelDialog<CoinRushWinDlgPanel>
{
    public sealed record Data(int players, int rewardNum, CoinRushType rushType, Action? closeCallback);
}

/// <summary>Shows the share of the pot, which has been paid already, and flies it to its counter.</summary>
public sealed class CoinRushWinDlgPanel : DialogPanel
{
    private const string TextShared = "30649";
    private const int WinSound = 3007;
    private const float GrowTime = .45f, GrowInterval = .3f, CountDelay = .9f, CountTime = 1.5f;
    private const int AboveDialog = 10;

    public LookSwitch looks = null!;
    public Node[] ShowItems = [];
    public CoinRushPawn user = null!;
    public CoinRushPawn[] rivals = [];
    public Label txtRewardCount = null!, txtPlayerNumTips = null!;
    public Node coinFrom = null!;

    private CoinRushWinDialog.Data? data;
    /// <summary>
    /// True while the items grow, and again from the accepted press of the close button, so that a
    /// second press cannot start a second flight.
    /// </summary>
    private bool isShowAnim;

    /// <summary>
    /// Needs data, so it may be read only after OnOpen has accepted it.
    /// </summary>
    private MainPageUI.TopBarItemIndex Counter =>
        data!.rushType == CoinRushType.Coin ? MainPageUI.TopBarItemIndex.Coin : MainPageUI.TopBarItemIndex.Diamond;

    public override void OnOpen(object? userData)
    {
        data = userData as CoinRushWinDialog.Data;
        if (data is null)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        looks.Show((int)data.rushType);
        user.Show(CoinRushManager.GetMySprite());
        CoinRushPawn.ShowStrangers(rivals);
        // The count includes the player: 15 players make 14 others.
        txtPlayerNumTips.Text = TextShared.ToLocalizedString(data.players - 1);
        GameEntry.Sound.PlaySound(WinSound);
        ShowWin(data.rewardNum);
    }

    public override void OnCloseButton()
    {
        if (isShowAnim) return;
        isShowAnim = true;
        // Stays null without the main page; the flight is started all the same, since its callback
        // closes the dialog.
        Node? target = null;
        if (UIManager.TryGetMainPageUI(out var hub))
        {
            hub.HighlightTopBarItem(Dialog.Depth + AboveDialog, Counter);
            target = hub.GetTopBarItem((int)Counter);
        }
        EffectMoveManager.ShowCurrency(CoinRushKind.Of(data!.rushType).ItemId, coinFrom, target, () =>
        {
            Dissolve.Begin();
            GameEntry.UI.CloseUIForm(UIFormType.CoinRushWinDialog);
        });
    }

    public override void OnClosed()
    {
        // Without data nothing was highlighted and nobody waits for a callback.
        if (data is null) return;
        if (UIManager.TryGetMainPageUI(out var hub)) hub.RemoveHighlightTopBarItem(Counter);
        // Only ever sets the flag: a win of coins leaves an earlier true as it is.
        CoinRushManager.Instance.AfterWinGemRush |= data.rushType == CoinRushType.Gem;
        data.closeCallback?.Invoke();
    }

    private void ShowCount(float coins) => txtRewardCount.Text = $"{(int)MathF.Round(coins)}";

    private void ShowWin(int share)
    {
        isShowAnim = true;
        txtRewardCount.Text = "0";
        var show = Motion.Sequence().OwnedBy(this, endWithHiding: true);
        foreach (var (index, item) in ShowItems.Index())
        {
            item.Scale = 0;
            // Starts are 0.3 seconds apart: the third item begins at 0.6 and is full at 1.05.
            show.Insert(index * GrowInterval, item.ScaleTo(1, GrowTime).Ease(Ease.OutCirc));
        }
        // Added before the count, which runs on until 2.4 seconds, so the button need not wait for
        // the last number.
        show.Call(() => isShowAnim = false)
            .Insert(CountDelay, Motion.Float(0, share, CountTime, ShowCount));
    }
}
