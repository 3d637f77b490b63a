namespace LumoGame;

/// <summary>Seasons of twenty days follow one another at the player's midnight.</summary>
public sealed class PassSeasons : ITimed
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    // A pass that is just being paid for is still one of this season.
    public long? Ends => IAPManager.Instance.IsPurchaseUnderWay ? null : Pass.SeasonEnd;

    public IReadOnlyList<UIFormType> Pages { get; } =
    [
        UIFormType.AmorelSeasonUI, UIFormType.AmorelSeasonPurchaseUpdateDialog, UIFormType.AmorelSeasonAlertDialog,
        UIFormType.AmorelSeasonOpenOverDialog, UIFormType.PassFreeBonusRewardDialog,
    ];

    public void Turn() => Pass.BeginNextSeason();
}
