/*
 * Checks where the game takes its time from: SNTP answers, the device's clock and the game server.
 * The tests replace the Query of NTPManager with prepared tasks, so they decide which server
 * answers and when. Clock.Skip lets time pass without frames, while Clock.ShiftDate changes the
 * date that the device reports. The last test adds up played time over pauses and a restart.
 */
using System.Buffers.Binary;

namespace Game.Tests.Player;

public sealed class TimeSourceTests : PlayerGame
{
    private static readonly DateTime ServerTime = new(2023, 11, 16, 2, 42, 8, 500, DateTimeKind.Utc);

    [Theory]
    [InlineData(48, 0x1C, 2, 3_909_091_328, true)]
    [InlineData(47, 0x1C, 2, 3_909_091_328, false)]
    [InlineData(48, 0x1B, 2, 3_909_091_328, false)]
    [InlineData(48, 0x1C, 0, 3_909_091_328, false)]
    [InlineData(48, 0x1C, 16, 3_909_091_328, false)]
    [InlineData(48, 0x1C, 2, 0, false)]
    public void Only_a_server_that_knows_the_time_is_believed(int length, byte head, byte stratum, ulong seconds,
        bool believed)
    {
        var answer = new byte[48];
        answer[0] = head;
        answer[1] = stratum;
        // Bytes 40 to 47 hold the time of sending: seconds since 1900 in the upper half, fractions
        // in the lower. Bit 31 is half a second, hence the 500 ms in ServerTime.
        if (seconds > 0) BinaryPrimitives.WriteUInt64BigEndian(answer.AsSpan(40), seconds << 32 | 1u << 31);
        Assert.Equal(believed ? ServerTime : null, SntpClient.Read(answer.AsSpan(0, length)));
    }

    [Fact]
    public void Time_goes_on_when_the_servers_seconds_run_over()
    {
        var answer = new byte[48];
        answer[0] = 0x1C;
        answer[1] = 2;
        // The 32 bits of seconds run over on 7 February 2036 at 06:28:16. A value of 1 must
        // therefore mean one second after that and not one after the start of 1900.
        answer[43] = 1;
        Assert.Equal(new DateTime(2036, 2, 7, 6, 28, 17, DateTimeKind.Utc), SntpClient.Read(answer));
    }

    [Fact]
    public void A_game_that_is_not_online_asks_nobody_and_takes_the_devices_time()
    {
        Assert.Null(NTPManager.Instance.Query);
        Play(2);
        Assert.Equal((true, App.Current.Clock.UtcNow), (NTPManager.Instance.TryGetLatestUtcTime(out var time), time));
    }

    [Fact]
    public void The_first_answer_counts_and_ages_without_frames_whatever_the_device_says()
    {
        var silence = new TaskCompletionSource<DateTime?>();
        // One server never answers, one fails and the others reply. Neither silence nor an
        // exception may hold up the good answer.
        NTPManager.Instance.Query = (host, _) => host[0] switch
        {
            '0' => silence.Task,
            '1' => Task.FromException<DateTime?>(new IOException()),
            _ => Task.FromResult<DateTime?>(ServerTime),
        };
        Await(static () => NTPManager.Instance.TryGetLatestUtcTime(out _));
        App.Current.Clock.Skip(TimeSpan.FromMinutes(5));
        // Only the skipped 5 minutes may age the answer; the date set back by 3 days must leave no
        // trace.
        App.Current.Clock.ShiftDate(TimeSpan.FromDays(-3));
        Assert.Equal(ServerTime.AddMinutes(5), NTPManager.Instance.UtcTime);
    }

    [Fact]
    public void An_answer_that_is_read_after_hours_in_the_background_is_asked_for_again()
    {
        var (clock, answered) = (App.Current.Clock, new TaskCompletionSource<DateTime?>());
        NTPManager.Instance.Query = (_, _) => answered.Task;
        Play(601);
        var asked = ServerTime;
        answered.SetResult(asked);
        NTPManager.Instance.Query = (_, _) => Task.FromResult<DateTime?>(asked.AddHours(8));
        // The first answer is complete but unread when 8 hours pass. Taken as the present time it
        // would be 8 hours late, so the expected time can only come from the second query.
        clock.Skip(TimeSpan.FromHours(8));
        Await(() => NTPManager.Instance.UtcTime.Year == asked.Year);
        Assert.Equal(asked.AddHours(8), NTPManager.Instance.UtcTime, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void Callers_wait_for_one_answer_of_the_game_server_which_then_ages_without_frames()
    {
        var answers = new List<long>();
        // Both calls return 0 because no answer is there yet; both callbacks then receive the same
        // one.
        Assert.Equal((0, 0), (RealTimeManager.Instance.GetRealTime(answers.Add),
            RealTimeManager.Instance.GetRealTime(answers.Add)));
        Play(2);
        App.Current.Clock.Skip(TimeSpan.FromSeconds(90));
        Assert.Equal([answers[0], answers[0]], answers);
        Assert.Equal(answers[0] + 90 * TimeSpan.TicksPerSecond, RealTimeManager.Instance.GetRealTime());
    }

    [Fact]
    public void Played_time_adds_up_over_starts_and_a_return_tells_how_long_the_game_was_away()
    {
        var minutesAway = new List<int>();
        void Watch()
        {
            // Listens before the manager exists, so a notice raised while it is created is not
            // missed. The restart makes both steps necessary again.
            StringEventManager.Instance.AddEventListener(EventDefine.OfflineTimesNoticeEvent,
                (_, args) => minutesAway.Add((int)((OfflineTimesNoticeArgs)args!).timeSpan.TotalMinutes));
            GameOfflineManager.CreateInstance();
        }
        // Leaves the game paused, as the total is read from the store after the pause.
        int PauseAfter(int seconds)
        {
            Play(seconds);
            App.Current.Pause(true);
            return Store.GetInt(GameOfflineManager.TOTAL_ONLINE_TIMES);
        }
        Watch();
        Assert.Equal(120, PauseAfter(120));
        App.Current.Clock.ShiftDate(TimeSpan.FromHours(1));
        App.Current.Pause(false);
        // 120 + 30: the hour away is reported as 60 minutes but not counted as played.
        Assert.Equal(150, PauseAfter(30));
        Restart(away: 60);
        Watch();
        Assert.Equal(160, PauseAfter(10));
        Assert.Equal([60, 1], minutesAway);
    }
}
