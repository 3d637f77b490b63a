/*
 * Checks that it makes no difference to the player where she is when something timed runs out, and
 * that a corrected device clock neither moves an end nor pays anything. The classes come from
 * reflection and their scripts from tests/Timed.txt. OutcomeOf plays one script in one place and
 * turns the stock and the saved records into text, so that two runs can be compared as strings.
 * Moments in that text are made relative to now, as the runs don't end at the same time.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>
/// Everything that ends by itself, found by its class. One without a line in tests/Timed.txt fails, and is told so.
/// </summary>
public sealed partial class TimedTests
{
    /// <summary>
    /// All three are seconds: how far from the end a test stops or goes on, the width to which
    /// moments are rounded, and the drift that is allowed.
    /// </summary>
    private const int Margin = 3, Blur = 600, Minute = 60;

    /// <summary>
    /// The fields are the class name, the situation, the acts that open its page, and the records
    /// to compare, separated by spaces. The page may be empty, but its bars must be there. A class
    /// may have several lines, and an unknown name gives an empty sequence, not an exception.
    /// </summary>
    private static readonly ILookup<string, string[]> Lines = File
        .ReadLines(Path.Combine(Rules.Code.Root, "tests/Timed.txt"))
        .Where(static line => line.Length > 0 && line[0] != '#')
        .Select(static line => line.Split('|', StringSplitOptions.TrimEntries))
        .ToLookup(static parts => parts[0]);

    /// <summary>Where the player may be when it ends.</summary>
    public enum Place { AtHome, OnItsPage, InALevel, Asleep, Away }

    public static TheoryData<string> Entries =>
        [.. typeof(ITimed).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(ITimed)))
            .Select(static type => type.Name)];

    [Theory]
    [MemberData(nameof(Entries))]
    public void An_end_leaves_the_same_wherever_the_player_is(string name)
    {
        Assert.True(Lines.Contains(name), $"{name} has no line in tests/Timed.txt.");
        foreach (var line in Lines[name])
        {
            // Being away is the measure for the other places.
            var expected = OutcomeOf(line, Place.Away);
            // An entry without a page of its own has nothing to open, so that place is left out.
            var places = Enum.GetValues<Place>().Where(place => place != Place.OnItsPage || line[2].Length > 0);
            // The place stands on both sides only to be named when the comparison fails.
            foreach (var place in places) Assert.Equal($"{place}: {expected}", $"{place}: {OutcomeOf(line, place)}");
        }
    }

    /// <summary>
    /// The device was so many hours ahead, and is put right while the game is open, asleep and closed; then a time
    /// server agrees with it. What ends within the minute may turn meanwhile.
    /// </summary>
    [Theory]
    [MemberData(nameof(Entries))]
    public void A_clock_that_is_put_right_moves_no_end_and_pays_nothing(string name)
    {
        foreach (var line in Lines[name])
        {
            // Not a using, because the third check puts the restarted game in this variable.
            var game = new GameHost(line[1]).GoHome();
            // The last one is a little more than three years: 3 × 365 × 24 is 26280.
            foreach (var hours in new[] { 1, 20, 50, 26290 })
            {
                Check(() => game.Play($"later -{hours}h, wait 1"));
                Check(() => game.Play($"later 5s -{hours}h, wait 1"));
                Check(() => game = game.Restart($"later -{hours}h").GoHome());
            }
            game.Dispose();
            Assert.None(game.App.Log.ErrorTexts);
        }

        static void Check(Action putRight)
        {
            // Everything is read before the clock is touched, since the checks below compare
            // against this moment.
            var (ends, stock, now) = (Ends(), Stock(), TimeUtils.GetTimeStamp(true));
            putRight();
            App.Current.Clock.Confirm(App.Current.Clock.DeviceUtc);
            Assert.InRange(TimeUtils.GetTimeStamp(true) - now, -Minute, Minute);
            // An end that is null compares as false, so entries that don't run are skipped along
            // with those about to end.
            foreach (var (entry, end) in ends.Where(pair => pair.Value > now + Minute))
            {
                // With each start of the game, the rivals play on.
                var mayMove = entry.EndsWith("Robots", StringComparison.Ordinal);
                var later = Ends()[entry] - end;
                // An end may never come more than a minute later. Coming earlier is allowed only
                // for the rivals: -300 s passes for them and fails for the others.
                Assert.True(later <= Minute && (later >= -Minute || mayMove), $"{entry} ends {later} s later.");
            }
            Assert.Equal(stock, Stock());
        }

        // The network's days follow the server.
        static Dictionary<string, long?> Ends() => Calendar.Instance.Entries
            .Where(static entry => entry is not EachNetworkDay)
            .ToDictionary(static entry => entry.GetType().Name, static entry => entry.Ends);
    }

    /// <summary>
    /// If the correction were subtracted from the absence, 40 hours after one of 50 would count as
    /// -10 and bring no life. All five must be back.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    [InlineData(50)]
    [InlineData(26290)]
    public void An_absence_counts_whole_after_a_clock_was_put_right(int hours)
    {
        using var first = new GameHost("level 40, lives 0").GoHome().Play($"later -{hours}h, wait 1");
        using var later = first.Restart("later 40h").GoHome();
        Assert.Equal(5, ProxyManager.userProxy.Model.LiveCount);
    }

    private static string OutcomeOf(string[] line, Place place)
    {
        // A player's first levels bring gifts of their own, whenever they are played.
        using var newcomer = new GameHost(line[1]).GoHome().Play("start");
        using var first = newcomer.Restart().GoHome();
        var entry = Calendar.Instance.Entries.Single(entry => entry.GetType().Name == line[0]);
        if (place == Place.OnItsPage) first.Play($"{line[2]}, wait 1");
        if (place == Place.InALevel) first.Play("start");
        // An entry that isn't running has no end, which makes the difference null and leads to the
        // exception.
        var left = entry.Ends - TimeUtils.GetTimeStamp(true)
            ?? throw new InvalidOperationException($"{line[0]} does not run in \"{line[1]}\".");
        // Asleep, the end passes within one leap. In the other places the game leaps to 3 s before
        // it and then runs for 6 s, so with 3600 s left it skips 3597 and the end falls among live
        // frames. Away, nothing passes until the restart below.
        if (place == Place.Asleep) first.Play($"later {left + Margin}s, wait .1");
        else if (place != Place.Away) first.Play($"later {left - Margin}s, wait {2 * Margin}");
        // What is owed is handed out at home.
        using var later = first.Restart(place == Place.Away ? $"later {left + Margin}s" : "").GoHome();
        later.Play("answer-all");
        Assert.None([.. first.App.Log.ErrorTexts, .. later.App.Log.ErrorTexts]);
        return $"{Stock()} {string.Join(' ', line[3].Split(' ').Select(ReadRecord))}";
    }

    private static string Stock()
    {
        var player = ProxyManager.userProxy.Model;
        var boosters = Enum.GetValues<BoosterType>().Select(BoosterHelper.GetStock);
        return $"{player.CoinCount} coins, {player.DiamondCount} diamonds, boosters {string.Join(' ', boosters)};";
    }

    /// <summary>
    /// The first part of a dotted name is the key in the store, and the rest is a path into its
    /// JSON. A name without dots takes the whole text.
    /// </summary>
    private static string ReadRecord(string name)
    {
        string[] parts = name.Split('.');
        var text = App.Current.Store.GetString(parts[0]);
        if (parts.Length > 1) text = parts.Skip(1).Aggregate(JsonNode.Parse(text)!, Field).ToJsonString();
        return $"{name} {Stamp().Replace(text, static match => FromNow(long.Parse(match.Value)))}";
    }

    /// <summary>
    /// In a list, the part of the path must be an index, in an object the name of a field.
    /// </summary>
    private static JsonNode Field(JsonNode node, string name) =>
        node is JsonArray list ? list[int.Parse(name)]! : node[name]!;

    /// <summary>Moments count from now, and a few minutes don't matter.</summary>
    private static string FromNow(long moment)
    {
        // Seconds since 1970 still fit below this bound of about 4.29 billion, while the ticks of
        // a present date are far above it.
        var isTicks = moment > uint.MaxValue;
        var seconds = isTicks ? moment / TimeSpan.TicksPerSecond - TimeUtils.Now.Ticks / TimeSpan.TicksPerSecond
            : moment - TimeUtils.GetTimeStamp(true);
        // Rounded to steps of ten minutes: 280 s ahead gives <0> and 700 s gives <1>. The cast
        // keeps the fraction that a division of whole numbers would drop before rounding.
        return $"<{(long)Math.Round((double)seconds / Blur)}>";
    }

    /// <summary>
    /// Nine digits or more are taken for a moment; shorter numbers such as counts stay in the text
    /// and must match exactly.
    /// </summary>
    [GeneratedRegex(@"\b\d{9,}\b")]
    private static partial Regex Stamp();
}
