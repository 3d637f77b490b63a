namespace LumoGame;

/// <summary>Offers two boosters on the board for an advertisement, when a level that was lost begins again.</summary>
public sealed class LevelBoosterHelpDialog : BaseDialog
{
    public sealed record Data(Action? closeAction);

    private const string TextTake = "1017203";

    public PriceButton GetBooster = null!;

    private Data? data;

    public static bool IsDue => PuzzleMatchManager.CurrentLevelFailTime >= 1 && !Sleeper.Adverts.Rests();

    /// <summary>They go onto the next board that is laid or checked, and cost nothing of the stock.</summary>
    public static List<RewardItem> GrantBoosters()
    {
        BoosterHelper.AddFreeBoardBooster(BoosterType.BoardRoundBomb);
        BoosterHelper.AddFreeBoardBooster(BoosterType.BoardHorizontalBomb);
        return [];
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data;
        GetBooster.AskAd(AdsTuKey.AD_level_free_power, GrantBoosters, InOpenForm(AnimaClose), TextTake);
    }

    protected override void AfterAnimationClose() => data?.closeAction?.Invoke();
}
