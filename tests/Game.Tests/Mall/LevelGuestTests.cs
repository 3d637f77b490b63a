/*
 * Follows the stamps that guests bring into a level and the hearts that are paid for them. A
 * session holds stamps that wait, candies on the board carry some, and cleared candies turn them
 * into a collected count; a won level pays that count as affection, which the mall keeps.
 * LevelGuestTests plays small boards written as text and whole levels with a bot, while GuestTests
 * asks the mall who comes, who is won over and who is announced.
 */
using LevelPlayer = Game.Tests.Level.Player;

namespace Game.Tests.Mall;

public sealed class LevelGuestTests
{
    private const int Level = 40, Guest = 401, Other = 403, Stamps = 6;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    private static DodOvavLevelNpcSession Visit => Scene.levelNpcSession!;

    /// <summary>
    /// Evaluated anew on every use, so it reflects the board of that moment. Copy it before
    /// changing tiles.
    /// </summary>
    private static IEnumerable<Candy> Stamped =>
        Scene.tiles.OfType<Candy>().Where(static candy => candy.LevelNpcStamp is { Node.Active: true });

    /// <summary>
    /// The sum that must hold through a level: a stamp is waiting, on a candy or collected, so
    /// moving it between these leaves the total at 6.
    /// </summary>
    private static int InPlay => Visit.PendingCount + Stamped.Count() + Visit.NpcIds.Sum(Visit.GetCollected);

    [Fact]
    public void Two_stamps_a_group_go_to_plain_candies_that_a_tap_can_clear()
    {
        using var player = Start("r r r * / g gv g b / y - y b");
        player.Board.Game.Play("stamps 9");
        // Red, green and blue get two stamps each. The yellow candies are parted by the gap and do
        // not touch, so they get none, and the green gv in the middle is passed over.
        Assert.Equal("bbggrr", string.Concat(Stamped.Select(static candy => candy.color.Tone()[0]).Order()));
        Assert.DoesNotContain(Scene.GetTile(1, 1), Stamped);
    }

    [Fact]
    public void A_stamp_whose_candy_goes_uncleared_waits_again_and_the_next_candy_is_plain()
    {
        using var player = Start("r r r / b g b / g b g");
        player.Board.Game.Play("stamps 9");
        // ToArray fixes the list first, because replacing a tile changes what Stamped returns.
        foreach (var (index, candy) in Stamped.ToArray().Index())
            if (index == 0) Scene.ReplaceTile(candy, [GeneratorType.RandomWrapped]);
            else Scene.ReplaceTile(candy, [GeneratorType.Red]);
        // All six wait again, both from the replaced candies included, and neither new candy has
        // taken a stamp over.
        Assert.Equal((Stamps, Stamps), (Visit.PendingCount, InPlay));
        Assert.Empty(Stamped);
    }

    [Fact]
    public void Stamps_count_whose_candies_a_colour_bomb_turns_into_stripes()
    {
        // Only the two red pairs touch, at the top right and bottom left, which makes four stamps.
        // Tapping the * in the corner must bring in all four.
        using var player = Start("* - r r / g b y g / r r b y");
        player.Board.Game.Play("stamps 9");
        var stamps = Stamped.Count();
        player.Board.Tap(0, 0).Rest();
        Assert.Equal((4, 4), (stamps, Visit.GetCollected(Guest)));
    }

    [Fact]
    public void A_stamp_that_falls_under_lotion_is_seen_again_once_that_is_gone()
    {
        using var player = Start("r r / .l X");
        player.Board.Game.Play("stamps 9");
        // The stamp itself is kept, since its candy falls from (0, 0) to (0, 1) and can no longer
        // be found here.
        var stamp = ((Candy)Scene.GetTile(0, 0)!).LevelNpcStamp!;
        Scene.ApplyGravity();
        player.Board.Rest();
        Assert.Equal((".r/rlX", false), (player.Board.Text, stamp.image.Enabled));

        // Takes the cover off the cell the candy fell into; the stamp's image must then come on
        // again.
        Scene.DestroyCovers(0, 1);
        Scene.ApplyGravity();
        player.Board.Rest();

        Assert.True(stamp.image.Enabled);
    }

    [Theory]
    [InlineData(52, 1)]
    [InlineData(61, 2)]
    [InlineData(77, 3)]
    public void No_stamp_is_lost_or_doubled_in_a_whole_level_and_a_win_pays_what_was_collected(int number, int seed)
    {
        using var player = new LevelPlayer($"level {number}, guests {Guest} {Other}");
        player.Board.Start(number, seed);
        var most = 0;
        var outcome = new Bot(player.Board, seed).PlayToEnd(_ =>
        {
            // Checked at each callback of the bot, so a lost or doubled stamp shows up near the
            // move that caused it.
            Assert.Equal(Stamps, InPlay);
            most = Math.Max(most, Stamped.Count());
        });
        Assert.None(outcome.Faults);
        int[] collected = [Visit.GetCollected(Guest), Visit.GetCollected(Other)];
        // At least one stamp must have been seen on the board, or the sum above would hold without
        // proving anything.
        Assert.InRange(most, 1, Stamps);
        Assert.InRange(collected.Sum(), 1, Stamps);
        // A lost level pays nobody, however much was collected.
        Assert.Equal(outcome.Won ? (collected[0], collected[1]) : (0, 0),
            (Mall.GetNpcAffection(Guest), Mall.GetNpcAffection(Other)));
    }

    [Theory]
    [InlineData("goals fly")]
    [InlineData("banner shows")]
    public void A_win_wins_hearts_once_wherever_the_game_is_killed_and_a_replay_none(string moment)
    {
        // Two reds are the whole goal, so the first tap on the red pair wins the level and
        // collects two stamps.
        using var player = Start("r r b / g y g / b g y", reds: 2);
        player.Board.Game.Play("stamps 9");
        player.Board.Tap(0, 0);
        player.Await(() => moment == "goals fly" ? Scene.GetFlag(Flag.CompletedGoals) : Scene.goalCompleted, moment);
        // The second crash shows that hearts paid or recovered after the first one are not paid
        // again.
        player.Restart(crash: true);
        player.Restart(crash: true);
        Assert.Equal(2, Mall.GetNpcAffection(Guest));

        // The level is already won, so a replay has no session and thus no stamps to earn with.
        player.Board.Start("r r", Level);
        Assert.Null(Scene.levelNpcSession);
    }

    [Fact]
    public void A_loss_wins_nothing_and_the_same_guests_look_in_again()
    {
        using var player = new LevelPlayer("guests");
        player.Board.Start(BoardText.Parse("r r b / g y g / b g y"), number: Level).Game.Play("stamps 9");
        // Copied, because Visit will point to another session after the restart.
        int[] first = [.. Visit.NpcIds];
        player.Board.Tap(0, 0).Host.Run(3);
        Assert.Equal(2, Scene.gameUi.levelNpcView.cards.Sum(static card => card.Shown));
        Scene.LevelFail(backMain: true);
        player.Restart(crash: true);
        player.Board.Start(BoardText.Parse("r r"), number: Level);
        Assert.Equal(first, Visit.NpcIds);
        Assert.All(first, static id => Assert.Equal(0, Mall.GetNpcAffection(id)));
    }

    /// <summary>
    /// The goal of 999 reds keeps a level from being won while a test handles stamps; pass a small
    /// number to let it end. The caller disposes the player.
    /// </summary>
    private static LevelPlayer Start(string rows, int reds = 999)
    {
        var level = BoardText.Parse(rows);
        level.goals = [new CollectCandyGoal { candyType = CandyColor.Red, amount = reds }];
        var player = new LevelPlayer($"guests {Guest}");
        player.Board.Start(level, number: Level);
        return player;
    }
}

/// <summary>
/// These tests work on the mall's records with no board to play, apart from the introduction, which
/// needs a started level.
/// </summary>
public sealed class GuestTests() : HomeGame("mall")
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    [Fact]
    public void Strangers_introduce_themselves_once_and_then_the_level_goes_on()
    {
        Apply("strangers 401 402");
        game.Play("start, until DodOvavMeetNewNPCDialog, tap goOn, gone DodOvavMeetNewNPCDialog, wait 2");
        Assert.False(MatchGameScene.Instance.GetFlag(Flag.OnCandyGuide));
        // The second start must bring neither the dialog nor the guide flag, as the strangers are
        // known by now.
        game.Play("quit, start, wait 2");
        Assert.Equal((false, false),
            (IsOpen(UIFormType.DodOvavMeetNewNPCDialog), MatchGameScene.Instance.GetFlag(Flag.OnCandyGuide)));
    }

    /// <summary>
    /// With 401 at 30 hearts only 402 still comes, and with 402 at 48 nobody does, until store 102
    /// opens and brings 403.
    /// </summary>
    [Theory]
    [InlineData("mall 101", "", "401 402")]
    [InlineData("mall 101", "401:30", "402")]
    [InlineData("mall 101", "401:30 402:48", "")]
    [InlineData("mall 102", "401:30 402:48", "403")]
    public void The_highest_open_store_says_who_comes_until_they_are_won_over(string mall, string hearts,
        string expected)
    {
        Apply($"{mall}, guests");
        if (hearts.Length > 0) Apply($"affection {hearts}");
        HashSet<int> seen = [];
        List<int> pair = [];
        // Stops at the first level that gets no guests, so the empty case ends before anyone is
        // seen. A pair has two entries even when 402 is the only one left, who then fills both.
        // Asking again for the same level must give the same pair.
        for (var level = 41; level < 61 && Mall.TryGetOrSelectLevelNpcAssignment(level, pair); level++)
        {
            Assert.Equal(2, pair.Count);
            seen.UnionWith(pair);
            var again = new List<int>();
            Assert.True(Mall.TryGetOrSelectLevelNpcAssignment(level, again));
            Assert.Equal(pair, again);
        }
        Assert.Equal(expected, string.Join(' ', seen.Order()));
    }

    [Fact]
    public void Whoever_is_won_over_is_announced_once_and_waits_at_the_door()
    {
        List<int> waiting = [];
        Assert.True(Mall.TryCommitLevelNpcAffection(40, "401:29,402:3"));
        // A level pays only once: the second commit for level 40 is refused, so 401 stays at 29,
        // one short of being announced.
        Assert.False(Mall.TryCommitLevelNpcAffection(40, "401:29"));
        Mall.FillPendingNewSpecialNpcIds(waiting, 2);
        Assert.Empty(waiting);
        Assert.Equal((true, false), (Mall.DiscoverSpecialNpc(403), Mall.DiscoverSpecialNpc(403)));

        Assert.True(Mall.TryCommitLevelNpcAffection(41, "401:6"));
        // 29 and 6 would make 35, but the count stops at 30 and a further heart is refused.
        Assert.Equal((30, false), (Mall.GetNpcAffection(401), Mall.AddNpcAffection(401)));
        Mall.FillPendingNewSpecialNpcIds(waiting, 2);
        Assert.Equal([401], waiting);
        // The same list is filled again and must still hold 401 once, so a fill replaces what was
        // there.
        Mall.FillPendingSpecialNpcEntryIds(waiting);
        Assert.Equal([401], waiting);

        Assert.Equal((true, false), (Mall.MarkSpecialNpcEntryPlayed(401), Mall.MarkSpecialNpcEntryPlayed(401)));
        Restart();
        // The entry has been played and saved, so after a restart nobody is announced a second
        // time.
        Mall.FillPendingNewSpecialNpcIds(waiting, 2);
        Assert.Empty(waiting);
        Assert.True(Mall.HasSpecialNpcEntryPlayed(401));
    }
}
