namespace LumoGame;

/// <summary>Race, streak storm and baby care: as one event ends, the next begins.</summary>
public sealed class RotationTurns : ITimed
{
    public long? Ends => Rotation.TurnEnds;

    public IReadOnlyList<UIFormType> Pages { get; } =
    [
        UIFormType.PopularityRaceStartDialog, UIFormType.PopularityRaceDialog, UIFormType.StreakStormStartDialog,
        UIFormType.StreakStormScoreRewardDialog, UIFormType.StreakStormMainDialog, UIFormType.BabyCareStartDialog,
        UIFormType.BabyCareMainDialog,
    ];

    private static GroupA Rotation => ActivityLoopManager.Instance.Rotation;

    public void Turn() => Rotation.PassTurn();
}
