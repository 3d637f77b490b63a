namespace LumoGame;

/// <summary>The pictures of a form's top bar that rewards fly to; none where the form is not open.</summary>
public readonly record struct RewardCounters(Node? Coin, Node? Diamond, Node? Live)
{
    public static RewardCounters OfHub() => Of(UIFormType.MainPageUI);

    /// <summary>Those of the shop while it is open, else those of the home hub.</summary>
    public static RewardCounters InSight() =>
        Of(UIManager.CheckHasUIForm(UIFormType.ShopDialog) ? UIFormType.ShopDialog : UIFormType.MainPageUI);

    /// <summary>Something inside an open form, by its path.</summary>
    public static Node? Inside(UIFormType form, string path) =>
        GameEntry.UI.GetUIForm(form) is { } open ? open.Node.Child(path) : null;

    private static RewardCounters Of(UIFormType form) => new(
        Inside(form, "ValueArea/CoinCurrentCell/Coin"),
        Inside(form, "ValueArea/DiamondCurrentCell/Diamond"),
        Inside(form, "ValueArea/LiveCurrentCell/LiveImg"));
}
