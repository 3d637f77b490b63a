/*
 * Checks how the scores of computer rivals grow in the weekly competition and the streak storm
 * while the game is open, closed, minimised or asleep. Each test sums the ranking, lets time pass
 * in one of these ways and compares the new sum with the old. Host.Run passes time frame by frame,
 * while a changed situation moves the clock at one stroke. SetLastMove alters the saved records
 * between two starts, to show what a missing or impossible time does.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>The rivals of week and storm, who play by the same clock.</summary>
public sealed class RivalTests() : HomeGame(Situation)
{
    private const string Situation = "level 43, day 3, storm 3, weekly 30";
    private const int Hours = 10;

    private static int InWeek => WeeklyCompetitionManager.Instance.GetRankList().Sum(static line => line.Score);

    private static int InStorm => StreakStormManager.Instance.GetRankList().Sum(static line => line.Score);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_night_counts_the_same_whether_the_game_was_closed_or_stood_open_or_slept(bool sleeps)
    {
        var (week, storm) = (InWeek, InStorm);
        // The night in the closed game gives the measure for the other two.
        Restart($"later {Hours}h");
        var (inWeek, inStorm) = (InWeek - week, InStorm - storm);
        Assert.True(inWeek > 0 && inStorm > 0);

        // Brings back the starting sums, so the values read at the top serve for the second night
        // too.
        StartAs(Situation);
        if (sleeps) Apply($"later {Hours}h");
        else Host.Run(Hours * 3600, frame: 5);
        game.Play("tap RankBtn, tap HomeBtn");
        // Chance moves the rivals, so half to double is accepted: a measured gain of 40 allows 20
        // to 80.
        Assert.InRange(InWeek - week, inWeek / 2, inWeek * 2);
        Assert.InRange(InStorm - storm, inStorm / 2, inStorm * 2);
    }

    [Theory]
    [InlineData("asleep", true)]
    [InlineData("open", false)]
    [InlineData("minimised", false)]
    public void They_leap_towards_the_player_over_a_sleep_but_not_over_a_coffee(string window, bool leap)
    {
        const int minutes = 12, rivals = 14, minutesOfMove = 3;
        Apply("weekly 300");
        var before = InWeek;
        if (window == "open") Host.Run(minutes * 60, frame: 1);
        else
        {
            if (window == "minimised") game.App.Pause(true);
            // No frame runs meanwhile.
            new Situation($"later {minutes}m").ApplyNow();
            if (window == "minimised") game.App.Pause(false);
        }
        game.Play("tap RankBtn, tap HomeBtn");
        // Fourteen rivals with a point every three minutes reach 14 * 12 / 3 = 56 in twelve
        // minutes. More than that is a leap.
        Assert.Equal(leap, InWeek - before > rivals * minutes / minutesOfMove);
    }

    [Theory]
    [InlineData("as it was")]
    [InlineData("without a time")]
    [InlineData("from the future")]
    public void Nobody_moves_while_the_game_is_closed_for_a_moment(string save)
    {
        Apply("weekly 300");
        for (var wins = 0; wins < 3; wins++)
        {
            WeeklyCompetitionManager.Instance.LevelSucceed();
            Apply("storm-wins 1");
            Host.Run(10, frame: 1);
        }
        Host.Run(620, frame: 1);
        var (week, storm) = (InWeek, InStorm);
        // Done after the sums are read and before the restarts, which then load the altered time.
        if (save != "as it was") SetLastMove(save == "from the future" ? TimeUtils.Now.AddYears(1) : null);
        // Three short absences in a row would show rivals that gain a little at each start.
        for (var times = 0; times < 3; times++) Restart("later 10s");
        Assert.Equal((week, storm), (InWeek, InStorm));

        // A time from the future must not freeze the rivals either: within about five minutes both
        // sums have to grow.
        Host.Run(310, frame: 1);
        Assert.True(InWeek > week && InStorm > storm);
    }

    private void SetLastMove(DateTime? time)
    {
        // The week keeps its time as a time stamp and the storm as ticks, so each record gets its
        // own form.
        long? stamp = time is { } date ? TimeUtils.GetTimeStamp(date, true) : null;
        Set(WeeklyCompetitionManager.WeeklyCompetitionKey, stamp);
        Set(StreakStormManager.KeyStreakStormData, time?.Ticks);

        void Set(string key, long? value)
        {
            var record = JsonNode.Parse(game.App.Store.GetString(key))!.AsObject();
            // Fails if the field has another name, since otherwise the test would alter nothing
            // and still pass.
            Assert.True(record.Remove("LastRefreshTime"));
            if (value is not null) record["LastRefreshTime"] = value;
            game.App.Store.SetString(key, record.ToJsonString());
        }
    }
}
