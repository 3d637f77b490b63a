/*
 * Offers testers two words: one wakes the resting rotation, the other hands the turn to a chosen
 * event through GiveTurnTo.
 */
namespace LumoGame;

internal static class RotationWords
{
    private enum Rotated { Race, Storm, Baby }

    private static GroupA Rotation => ActivityLoopManager.Instance.Rotation;

    [SituationWord("rotation", "race, storm and baby care take their turns, from level 37 and day 3 on")]
    private static void Run() => Sleeper.Rotation.Wake();

    /// <summary>
    /// Baby is served by the default arm, so a new member of Rotated would also give baby care
    /// unless it gets its own.
    /// </summary>
    [SituationWord("turn", "this event's turn begins now, and the others follow; needs level 37 and day 3")]
    [Command("turn", "Give the turn to", DebugDialog.ActivityGroup)]
    private static void Turn(Rotated to) => Rotation.GiveTurnTo(to switch
    {
        Rotated.Race => ActivityName.PopularityRace,
        Rotated.Storm => ActivityName.StreakStorm,
        _ => ActivityName.BabyCare,
    });
}
