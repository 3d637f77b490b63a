namespace LumoGame;

/// <summary>An offer of the calendar gives way to the next at midnight.</summary>
public sealed class ThemePhases() : EachDay("VibeThemeDay")
{
    public override IReadOnlyList<UIFormType> Pages { get; } =
    [
        UIFormType.VibeThemePackDialog, UIFormType.DoubleGiftDialog, UIFormType.AllGiftDialog,
        UIFormType.ExpansionGiftDialog, UIFormType.PurchaseRetainDialog,
    ];

    protected override void BeginAnew() => VibeThemeManager.Instance.OnNewDay();
}
