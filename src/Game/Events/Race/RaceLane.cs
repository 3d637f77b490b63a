/*
 * Draws one entrant's progress as a balloon whose height is her share of the levels that the stage
 * needs. Show sets the lane to the state before the latest wins, and Climb then animates it to the
 * present one; it reads the fields that Show has filled, so Show comes first. An entrant who
 * reaches the goal loses her balloon, and in a cup place the trophy falls onto her card.
 */
namespace LumoGame;

/// <summary>An entrant of the race: card, balloon, and the cup that she is heading for.</summary>
public sealed class RaceLane : ScreenFitter
{
    private const int ClimbSound = 3003, ArrivalSound = 3005;
    private const float ClimbTime = .45f, VanishTime = .2f, Pause = .2f;

    public PlayerIcon balloon = null!;
    public TrophyIcon trophy = null!;
    public PopularityRaceClaim claim = null!;
    public PopularityRaceAvatar card = null!;

    private int from, to, at, goal, place;

    /// <summary>Shows the entrant where she stood before; <see cref="Climb"/> takes her on.</summary>
    public void Show(PopularityRacePlayer entrant, int rank, int oldLevels)
    {
        var race = PopularityRaceManager.Instance;
        goal = race.GetStageNeedLevel();
        to = entrant.PassLevel;
        place = rank;
        // Old levels above the present ones are cut: 5 before and 3 now give from = 3, so Climb
        // ends at once.
        at = from = Math.Clamp(oldLevels, 0, to);
        card.SetAvatar(entrant.Line, $"{to}/{goal}");
        balloon.Init(entrant.KidID, from, HeightOf(from));
        balloon.Node.Active = from < goal;
        trophy.LoadReward(rank, race.GetRewardList(rank));
        claim.Hide();
        if (from < goal || rank >= PopularityRaceManager.Cups) return;
        trophy.Fall(claim.cupPlace).Complete();
        claim.DoFallAnima(!entrant.IsRobot).Complete();
    }

    public override void Fit() => balloon.Node.SetAnchoredPosY(HeightOf(at));

    public IEnumerator<Wait> Climb()
    {
        if (from == to) yield break;
        GameEntry.Sound.PlaySound(ClimbSound);
        // The field at changes before the move, so a Fit in the meantime already reckons with the
        // new level.
        balloon.textLevel.Text = $"{at = to}";
        yield return Own(balloon.Node.MoveYTo(HeightOf(to), ClimbTime, Space.Anchored).Ease(Ease.OutBack));
        // The tween's target was worked out at its start; this corrects the height if the parent
        // was resized since.
        Fit();
        if (to >= goal)
        {
            yield return Own(balloon.Node.ScaleTo(0, VanishTime));
            if (place < PopularityRaceManager.Cups)
            {
                GameEntry.Sound.PlaySound(ArrivalSound);
                Own(trophy.Fall(claim.cupPlace));
                yield return Own(claim.DoFallAnima(balloon.IsPlayer));
            }
        }
        yield return Wait.Seconds(Pause);
    }

    private Tween Own(Tween tween) => tween.OwnedBy(this, endWithHiding: true);

    /// <summary>
    /// With a goal of 5, 2 levels stand at two fifths of the parent's height. Max keeps the divisor
    /// above zero while no goal is set.
    /// </summary>
    private float HeightOf(int levels) => balloon.Node.Parent!.Height * levels / Math.Max(1, goal);
}
