/*
 * Judges the running game by its open forms and the user's balances, and words the first broken
 * rule as a sentence, or gives null. It keeps no state: each call reads the game afresh, so a
 * caller can repeat a check while the game runs. Debts and clashes can be asked about at any time,
 * leftovers only at home with a user loaded.
 */
namespace Tools;

/// <summary>What must hold on the screen and in the purse, whatever the player does.</summary>
internal static class ScreenOrder
{
    /// <summary>
    /// Sorted by serial number, so the last form counts as the newest; a loaded form that is hidden
    /// is left out.
    /// </summary>
    private static IEnumerable<GuiForm> Forms => GameEntry.UI.GetAllLoadedUIForms().OrderBy(form => form.SerialId)
        .Select(form => form.Logic).OfType<GuiForm>().Where(form => form.Node.ActiveInTree);

    public static string OpenForms() => string.Join(' ', Forms.Select(NameOf))
        + (TileEntryManager.InTileGame ? " in a level" : "");

    public static string? Debt()
    {
        // Nobody has a purse while the game begins again.
        if (ProxyManager.userProxy is not { Model: var user }) return null;
        (string Name, int Count)[] balances =
        [
            ("coins", user.CoinCount), ("diamonds", user.DiamondCount), ("lives", user.LiveCount),
            ("silver coins", user.SliverCoinCount), ("crystals", user.CrystalCount),
            .. Enum.GetValues<BoosterType>().Select(type => ($"{type}", BoosterHelper.GetStock(type))),
        ];
        // With no negative balance the default tuple has a null name, so the pattern fails and
        // null is returned. With -5 coins it reads "The player has -5 coins."
        return balances.FirstOrDefault(balance => balance.Count < 0) is ({ } name, var count)
            ? $"The player has {count} {name}."
            : null;
    }

    /// <summary>Things that want the screen for themselves; one may overlap the other while it fades.</summary>
    public static string? Fight()
    {
        GuiForm[] pages = [.. Forms.Where(form => form is IHubPage)];
        if (pages.Length > 1) return $"Two pages are open: {string.Join(" and ", pages.Select(NameOf))}.";
        if (pages.Length > 0 && TileEntryManager.InTileGame) return $"The page {NameOf(pages[0])} is open in a level.";
        GuiForm[] dialogs = [.. Forms.Where(form => form is BaseDialog)];
        // Without a double the default pair has a null key, which doesn't match.
        if (dialogs.CountBy(NameOf).FirstOrDefault(name => name.Value > 1).Key is { } twice)
            return $"{twice} is open twice.";
        // Only the newest dialog matters: a guide may point into it, but not at what lies
        // elsewhere. With no dialog open it may point anywhere.
        return Forms.OfType<NewPlayerGuideUI>().FirstOrDefault() is { Focus: { } focus }
            && dialogs is [.., var newest] && !focus.IsUnder(newest.Node)
            ? $"A guide points at {focus.Name} while {NameOf(newest)} is open."
            : null;
    }

    /// <summary>What an interrupted flight, page or dialog has left behind at a calm home.</summary>
    public static string? Leftover()
    {
        if (!UIManager.TryGetMainPageUI(out var hub)) return "The hub is gone.";
        var user = ProxyManager.userProxy.Model;
        var (coins, diamonds) = (hub.CoinCurrentCell, hub.DiamondCurrentCell);
        Node[] controls =
            [coins.Node, diamonds.Node, hub.LiveCurrentCell, .. hub.Tabs.BottomBtns.Select(tab => tab.Button.Node)];
        // The first case that matches is the one told, so the later ones are reached only with the
        // home tab chosen, the controls visible and the tabs answering.
        return !hub.IsHomeBottomPageActive ? $"The tab {hub.Tabs.Current} is chosen at home."
            : controls.FirstOrDefault(node => !node.ActiveInTree) is { } hidden ? $"{hidden.Name} stays hidden."
            : !hub.Tabs.TakesTaps || !UIManager.NoActivityProcess() ? "The tabs don't answer."
            : !Shows(coins, user.CoinCount) ? $"{coins.Txt.Text} coins are shown for {user.CoinCount}."
            : !Shows(diamonds, user.DiamondCount) ? $"{diamonds.Txt.Text} diamonds are shown for {user.DiamondCount}."
            : GameEntry.UI.CacheUIInfo is [var waiting, ..] ? $"{(UIFormType)waiting.uiType} waits for nothing."
            : hub.Node.App.Clock.Scale != 1 ? "The clock runs at another pace."
            : null;
    }

    public static bool IsVeiled => Forms.Any(form => form is LoadingUI or MutexEmptyUI or BlockUserDialog);

    /// <summary>
    /// Only the digits are compared, so "1,250" matches 1250 whatever the separator; a label
    /// without digits matches no count.
    /// </summary>
    private static bool Shows(CurrencyCell cell, int count) =>
        string.Concat(cell.Txt.Text.Where(char.IsDigit)) == $"{count}";

    /// <summary>
    /// A negative id has no form type to name it, so the form's own name serves.
    /// </summary>
    private static string NameOf(GuiForm form) => form.FormId < 0 ? form.Name : $"{(UIFormType)form.FormId}";
}
