namespace Tools;

/// <summary>What must hold on the screen and in the purse, whatever the player does.</summary>
internal static class ScreenOrder
{
    private static IEnumerable<GuiForm> Forms => GameEntry.UI.GetAllLoadedUIForms().OrderBy(form => form.SerialId)
        .Select(form => form.Logic).OfType<GuiForm>().Where(form => form.Node.ActiveInTree);

    public static string OpenForms() => string.Join(' ', Forms.Select(NameOf))
        + (TileEntryManager.InTileGame ? " in a level" : "");

    public static string? Debt()
    {
        var user = ProxyManager.userProxy.Model;
        (string Name, int Count)[] balances =
        [
            ("coins", user.CoinCount), ("diamonds", user.DiamondCount), ("lives", user.LiveCount),
            ("silver coins", user.SliverCoinCount), ("crystals", user.CrystalCount),
            .. Enum.GetValues<BoosterType>().Select(type => ($"{type}", BoosterHelper.GetStock(type))),
        ];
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
        if (dialogs.CountBy(NameOf).FirstOrDefault(name => name.Value > 1).Key is { } twice) return $"{twice} is open twice.";
        return Forms.OfType<NewPlayerGuideUI>().FirstOrDefault() is { Focus: { } focus }
            && dialogs is [.., var newest] && !focus.IsUnder(newest.Node)
            ? $"A guide points at {focus.Name} while {NameOf(newest)} is open."
            : null;
    }

    public static bool IsVeiled => Forms.Any(form => form is LoadingUI or MutexEmptyUI or BlockUserDialog);

    private static string NameOf(GuiForm form) => $"{(UIFormType)form.FormId}";
}
