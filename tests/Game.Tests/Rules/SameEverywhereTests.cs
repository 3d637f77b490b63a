/*
 * Searches the text of the tests, by one pattern, for calls whose result depends on the machine's
 * clock, time zone, speed, memory or unseeded chance, and lists each place found.
 */
using System.Text.RegularExpressions;

namespace Game.Tests.Rules;

/// <summary>A test that passes here must pass on any other machine, however busy, and on any other day.</summary>
public sealed partial class SameEverywhereTests
{
    /// <summary>
    /// The rules are left out because their own samples contain the refused words.
    /// </summary>
    [Fact]
    public void Only_the_harness_looks_at_the_machines_clock_speed_and_memory() => Assert.None(
        from file in Code.FilesIn("tests")
        where !file.Contains("/Harness/") && !file.Contains("/Rules/")
        from match in Fickle().Matches(File.ReadAllText(file))
        select $"{Path.GetRelativePath(Code.Root, file)}: {match.Value}");

    [Theory]
    [InlineData("clock.SetDate(DateTime.UtcNow);", true)]
    [InlineData("var chance = new Random();", true)]
    [InlineData("var chance = new Random(3);", false)]
    [InlineData("host.App.Clock.UtcNow", false)]
    public void The_check_knows_what_differs_from_run_to_run(string code, bool refused) =>
        Assert.Equal(refused, Fickle().IsMatch(code));

    /// <summary>
    /// White space in the pattern is ignored, so the blank in "new Random()" must be escaped.
    /// UtcNow counts only after DateTime or DateTimeOffset, which lets the game's own Clock.UtcNow
    /// pass.
    /// </summary>
    [GeneratedRegex("""
        \b(DateTime(Offset)?\.(Now|UtcNow|Today)|TimeZoneInfo\.Local\b|new\ Random\(\)|Thread\.Sleep|Task\.Delay
        |Stopwatch|SpinWait|TickCount|GetAllocatedBytes|GetTotalMemory)
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Fickle();
}
