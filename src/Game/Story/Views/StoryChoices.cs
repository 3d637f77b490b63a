/*
 * Builds a button for each choice of a talk, prices it, and turns the first accepted tap into a
 * payment, a remembered answer and a callback. Show fills selectionUIs; a tap runs the local Take,
 * which goes through CanPay and Pay, tells the caller, and calls HideAll once the click effect is
 * over. HideAll empties the list at once, so Shown turns false while the buttons are still fading.
 * The flag hasClickSelection is the lock that Show opens and that Take and HideAll close.
 */
namespace LumoGame;

/// <summary>
/// The choices under the box. The first one that is taken locks them all, before anything is charged.
/// </summary>
public sealed class StoryChoices : Component
{
    private const float Gap = 2, OneAfterAnother = .08f, ResultX = 87, ResultY = -16;
    private const int ShopSource = 107, ChoiceSound = 2005, PaidSound = 4013;
    private const string Purpose = "talk_choice";

    public Node selectionPrefab = null!, selectionResultPos = null!;
    public StorySelectionResultUI selectionResultUI = null!;

    private readonly List<StorySelectionUI> selectionUIs = [];
    private bool hasClickSelection, haveShownCostSelection;

    public bool Shown => selectionUIs.Count > 0;

    /// <summary>One action hears which choice was taken, the other that all have gone again.</summary>
    public void Show(StoryTalk talk, bool testMode, Action<StorySelection> taken, Action gone)
    {
        var y = talk.selectionsOffsetY;
        hasClickSelection = false;
        foreach (var choice in talk.selections)
        {
            var button = selectionPrefab.Copy(Node).Get<StorySelectionUI>()!;
            // A choice marked paid by Pay is free when it is shown again: a coinCost of 50 gives
            // 50 the first time and 0 afterwards.
            var price = button.useCostFunction && !StoryMemory.IsPaid(choice.id) ? choice.coinCost : 0;
            // In test mode the button shows its price, but Take gets 0, so nothing is charged.
            button.SetSelection(choice, price, testMode, () => Take(button, choice, testMode ? 0 : price));
            button.Node.AnchoredPosition = new Vector2(0, y);
            // The count is read before the button is added, so the first gets 0, the second .08
            // and the third .16.
            button.Node.PopIn(OneAfterAnother * selectionUIs.Count);
            selectionUIs.Add(button);
            // Each button starts below the last: after one that is 60 high, y falls by 62.
            y -= button.Node.Height + Gap;
            if (testMode || price == 0) continue;
            haveShownCostSelection = true;
            TLog.Talk_Choice("show", "coin", -1, -1);
        }
        if (haveShownCostSelection)
            GameEntry.UI.OpenUIForm(UIFormType.SimpleValueAreaUI,
                new SimpleValueAreaUI.Data(SimpleValueAreaUI.ShowCellType.Coin));

        void Take(StorySelectionUI button, StorySelection choice, int price)
        {
            // CanPay runs before the lock closes, so a player short of coins can tap again after
            // visiting the shop.
            if (hasClickSelection || !CanPay(price)) return;
            hasClickSelection = true;
            if (price > 0) Pay(choice, price);
            if (!testMode) StoryMemory.Keep(choice.keep, talk.selections.Select(static each => each.keep));
            GameEntry.Sound.PlaySound(price > 0 ? PaidSound : ChoiceSound);
            taken(choice);
            foreach (var other in selectionUIs.Where(other => other != button)) other.Hide();
            button.ShowClickExplosion(() =>
            {
                // HideAll may have run during the click effect. The list is then empty, and
                // stopping here keeps the result from appearing and the buttons from being hidden
                // twice.
                if (!selectionUIs.Contains(button)) return;
                ShowResult(choice, talk.Side);
                HideAll(gone);
            });
        }
    }

    public void HideAll(Action? gone)
    {
        // Locks out taps on buttons that are still fading.
        hasClickSelection = true;
        CloseCoins();
        foreach (var button in selectionUIs)
        {
            button.Hide();
            button.After(StorySelectionUI.HideSeconds, button.Node.Destroy);
        }
        selectionUIs.Clear();
        // Waits as long as the buttons fade, so the caller hears of it when they are due to be
        // gone.
        if (gone is not null) After(StorySelectionUI.HideSeconds, gone);
    }

    private static bool CanPay(int price)
    {
        if (ProxyManager.userProxy.Model.CoinCount >= price) return true;
        TLog.Talk_Choice("click", "coin", 2, 0);
        GameEntry.UI.OpenUIForm(UIFormType.ShopDialog, new ShopDialog.Data { source_type = ShopSource });
        return false;
    }

    private static void Pay(StorySelection choice, int price)
    {
        ProxyManager.userProxy.AddCoin(-price);
        StoryMemory.MarkPaid(choice.id);
        TLog.Talk_Choice("click", "coin", 1, price);
        TLog.coin_cost(Purpose, price);
        TLog.coin_use(Purpose, price);
    }

    private void ShowResult(StorySelection choice, int side)
    {
        if (choice is { selectionResultContent: "", selectionResultContentLocalizationId: < 1 }) return;
        // The sign of side picks the half of the screen: -1 gives x = -87, 1 gives 87.
        selectionResultPos.AnchoredPosition = new Vector2(side * ResultX, ResultY);
        selectionResultUI.ShowText(choice.selectionResultContent, choice.selectionResultContentLocalizationId);
    }

    private void CloseCoins()
    {
        // Closes the coin display if Show has opened it; clearing the flag keeps a second HideAll
        // from closing it again.
        if (haveShownCostSelection) GameEntry.UI.CloseUIForm(UIFormType.SimpleValueAreaUI);
        haveShownCostSelection = false;
    }
}
