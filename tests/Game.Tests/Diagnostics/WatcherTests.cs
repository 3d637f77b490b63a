/*
 * Covers the helpers that watch the running game: the loop guard, the frame recorder, the purchase
 * records, the error reports and the log, and also the reading of build arguments. Each test feeds
 * one helper directly and reads its counters or the event log.
 */
using static LumoGame.DeadLoopChecker;

namespace Game.Tests.Diagnostics;

public sealed class WatcherTests : HomeGame
{
    [Fact]
    public void A_loop_is_cut_off_in_every_frame_and_told_of_once()
    {
        foreach (var told in new[] { true, false })
        {
            // The count starts at 1 because the call that cuts the loop off does not raise it: 999
            // calls pass and the 1000th stops.
            var (passes, isFirst) = (1, false);
            while (!DeadLoopChecker.Instance.Check(DeadLoopIndex.SpawnPlushToy_A, out isFirst, 1000)) passes++;
            Assert.Equal((1000, told), (passes, isFirst));
            Host.Step();
        }
    }

    /// <summary>
    /// With .02 as usual, .1 is a stall and .13 only a big one. A frame of .1 is less than twice
    /// .06, and .08 is too short despite being four times the usual.
    /// </summary>
    [Theory]
    [InlineData(.02f, .1f, 1, 0)]
    [InlineData(.02f, .13f, 0, 1)]
    [InlineData(.06f, .1f, 0, 0)]
    [InlineData(.02f, .08f, 0, 0)]
    public void A_frame_stalls_when_it_is_long_and_twice_the_usual(float usual, float frame, int janks, int bigJanks)
    {
        var record = FPSRecordManager.Instance;
        // These frames come before the recording and set what is usual.
        for (var i = 0; i < 5; i++) game.App.Frame(usual);
        record.StartRecord(FPSRecordManager.RecordType.Match);
        game.App.Frame(frame);
        Assert.Equal((janks, bigJanks), (record.jank, record.bigjank));
    }

    [Fact]
    public void A_purchase_that_was_cut_off_is_reported_at_the_next_start_only()
    {
        RecordFailStateHelper.AddRecordName("purchase_gems_17", "gems");
        // A second value under the same name must not replace "gems".
        RecordFailStateHelper.AddRecordName("purchase_gems_17", "other");
        RecordFailStateHelper.AddRecordName("purchase_done_18", "done");
        RecordFailStateHelper.RemoveRecordName("purchase_done_18");
        Host.Step();
        Restart();
        Assert.Contains("gems", Assert.Single(Failures()).Values.Values);
        Restart();
        Assert.Empty(Failures());

        static IEnumerable<LoggedEvent> Failures() =>
            EventLog.Entries.Where(static entry => entry.Values.Values.Contains("fail"));
    }

    [Fact]
    public void Each_error_is_reported_five_times_at_most()
    {
        game.App.Log.Printed = LogLevel.Off;
        for (var i = 0; i < 6; i++) Log.Error("again");
        Log.Error("another");
        Log.Warning("a warning");
        Log.Error("thrown", Assert.ThrowsAny<Exception>(static () => int.Parse("x")));
        // Six times "again", "another" and the thrown one make 8 errors; five of the six plus
        // "another" give the 6 reports.
        ExpectedErrors = 8;
        Assert.Equal((6, 1), (EventLog.Named("engine_error").Count(), EventLog.Named("engine_exception").Count()));
    }

    [Fact]
    public void Outside_the_test_mode_only_checks_are_written()
    {
        List<string> lines = [];
        game.App.Log.Written += line => lines.Add(line.Text);
        DebugLogUtils.Log("plain");
        // The failed check returns false and writes its second text; the undefined colour 9
        // becomes white.
        Assert.False(DebugLogUtils.Log(false, "yes", "no", (DebugLogUtils.LogColor)9));
        Assert.Equal(["<color=white>no</color>"], lines);
    }

    [Fact]
    public void A_build_reads_the_arguments_after_its_name()
    {
        // What stands before the name is skipped, only the first equals sign splits, a bare option
        // reads "true", and "x" without dashes is dropped.
        var read = ShellInterface.GetArgs("Build", ["--early=1", "Build", "--out=a=b", "--dev", "x"]);
        Assert.Equal(new Dictionary<string, string> { ["out"] = "a=b", ["dev"] = "true" }, read);
        Assert.Throws<ArgumentException>(static () => ShellInterface.GetArgs("Build", ["Build", "--a", "--a=1"]));
    }
}
