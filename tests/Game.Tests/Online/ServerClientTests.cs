/*
 * Tests how the server client posts a request, reads the answer, retries and gives up, and how the
 * local server answers in its place when no address is set. xUnit makes a new instance for each
 * case, so the host, the loopback server and the two result fields start fresh. A test sets the
 * stage through Answer or a setting, posts, and runs the host until Then or Catch has filled
 * answer or error. It then compares these fields with the requests that the loopback server has
 * kept.
 */
using GameNet;
using static Game.Tests.Online.LoopbackServer;

namespace Game.Tests.Online;

public sealed class ServerClientTests : IDisposable
{
    private const string Good = """{"data":{"timestamp":7},"error_code":0}""",
        Refusal = """{"error_code":1,"msg":"no"}""";

    private readonly HeadlessHost host = new();
    private LoopbackServer server = new(Http(Good));
    private NetResponse<CurrentTimeData>? answer;
    private Exception? error;

    public ServerClientTests()
    {
        host.App.Log.Printed = LogLevel.Error;
        new Node("Managers").Add<WebRequestComponent>();
        ServiceSettings.Current.Server.OnlineUrl = server.Url;
    }

    public void Dispose()
    {
        // Both are closed before the log is checked, because a failing assertion throws and would
        // leave them open. Any error logged during a test, or while closing, fails that test.
        server.Dispose();
        host.Dispose();
        Assert.None(host.App.Log.ErrorTexts);
    }

    [Fact]
    public void A_request_carries_its_zone_cookie_and_time()
    {
        // An offset of -3.5 hours has to come out as GMT-03:30, which covers the sign and the half
        // hour. The clock is set 1000 seconds after the epoch, the number expected in X-TS-Sec.
        host.App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-3.5), null, null);
        host.App.Clock.SetDate(DateTime.UnixEpoch.AddSeconds(1000));
        CommonDefine.SetToken();
        Post(cookies: new() { ["a"] = "1", ["b"] = "2" });
        Await(() => answer is not null);
        var (line, headers, body) = Assert.Single(server.Requests);
        Assert.Equal(($"POST {CurrentTimeData.RealTimePath} HTTP/1.1", """{"time_zone":"GMT-03:30"}"""), (line, body));
        Assert.Equal(("null; a=1; b=2", "1000", 7), (headers["cookie"], headers["X-TS-Sec"], answer!.data!.timestamp));
        Assert.StartsWith("application/json", headers["Content-Type"]);
    }

    [Theory]
    [InlineData("<html>Sorry</html>", 200, null)]
    [InlineData("""{"data":{"time""", 200, null)]
    [InlineData("""{"data":[1,2]}""", 200, null)]
    [InlineData("null", 200, null)]
    [InlineData(Good, 200, 500)]
    [InlineData(Good, 500, null)]
    public void A_bad_answer_is_refused_whole(string body, int status, int? promisedLength)
    {
        // The last two cases carry the good body, so only the promised length of 500, which the
        // body does not reach, or the status 500 can be the reason for the refusal.
        Answer(Http(body, status, promisedLength));
        Post();
        // Waits for either outcome, so that a null answer afterwards means the error has come and
        // not that nothing has happened yet.
        Await(() => (answer ?? (object?)error) is not null);
        Assert.Null(answer);
    }

    [Fact]
    public void A_huge_answer_is_refused()
    {
        // Trailing spaces leave the JSON valid, so only the size, which is over the limit by the
        // length of Good, can cause the refusal.
        Answer(Http(Good + new string(' ', WebRequestComponent.LargestAnswer)));
        Post();
        Await(() => (answer ?? (object?)error) is not null);
        Assert.Null(answer);
    }

    [Fact]
    public void Silence_ends_after_five_seconds_and_is_tried_again_after_the_delay()
    {
        Answer(Silence, Http(Good));
        Post(retries: 1);
        Await(() => server.Requests.Count == 1);
        // Five seconds of silence and the default delay of two make 7. At 6.9 there is still one
        // request and no error; .2 later the second attempt is due and gets the good answer.
        host.Run(6.9f);
        Assert.Equal((1, null), (server.Requests.Count, error));
        host.Run(.2f);
        Await(() => answer is not null);
    }

    [Fact]
    public void The_last_failed_attempt_tells_its_status_and_text()
    {
        // Two retries make three posts for two prepared answers. The server repeats its last one,
        // so the posts meet 500, 503 and 503, and the error carries the 503.
        Answer(Http("first", 500), Http("busy", 503));
        Post(retries: 2, delay: 0);
        Await(() => error is not null);
        Assert.Equal((3, new WebAnswer(503, "busy")), (server.Requests.Count, ((WebRequestException)error!).Answer));
    }

    /// <summary>
    /// An answer that fails the check is no error: once the retries are used up it still goes to
    /// Then. The posts are the retries plus one, so 3 give 4 and 0 give 1.
    /// </summary>
    [Theory]
    [InlineData(Refusal, 3, 4)]
    [InlineData(Refusal, 0, 1)]
    [InlineData("", 1, 2)]
    public void An_answer_that_the_check_refuses_is_asked_for_again_and_the_last_passed_on(string body,
        int retries, int posts)
    {
        Answer(Http(body));
        Post(retries, delay: 0);
        Await(() => answer is not null);
        Assert.Equal((posts, false), (server.Requests.Count, answer!.IsSucceed()));
    }

    [Fact]
    public void Without_a_network_nothing_is_sent()
    {
        host.App.Connected = false;
        Post();
        Await(() => error is not null);
        Assert.Empty(server.Requests);
    }

    /// <summary>
    /// Post makes no retries here, so silence turns into an error once five seconds are over:
    /// waiting at 4.9, failed at 5.1. The slow server answers between 3.9 and 4.1 seconds, within
    /// that limit.
    /// </summary>
    [Theory]
    [InlineData(ServiceState.Working, .1f, "time")]
    [InlineData(ServiceState.Slow, 3.9f, "waiting")]
    [InlineData(ServiceState.Slow, 4.1f, "time")]
    [InlineData(ServiceState.Empty, .1f, "nothing")]
    [InlineData(ServiceState.Failing, .1f, "error")]
    [InlineData(ServiceState.Silent, 4.9f, "waiting")]
    [InlineData(ServiceState.Silent, 5.1f, "error")]
    public void Without_an_address_the_local_server_answers_as_it_is_told(ServiceState state, float seconds,
        string outcome)
    {
        ServiceSettings.Current.Server.OnlineUrl = "";
        StandIns.Set(Service.Server, state);
        Post();
        host.Run(seconds);
        Assert.Equal(outcome, error is not null
            ? "error"
            : answer is null ? "waiting" : answer.data is null ? "nothing" : "time");
    }

    [Fact]
    public void The_local_server_does_nothing_for_a_player_without_a_token()
    {
        ServiceSettings.Current.Server.OnlineUrl = "";
        // Posted without the check that Post adds, so the refusal is passed on as it came, with
        // its error code.
        NetManager.Post<CurrentTimeData>(AccountPaths.Unsubscribe, new LogoutRequest()).Then(came => answer = came);
        host.Run(.1f);
        Assert.Equal(NetError.NotSignedIn, answer!.error_code);
    }

    /// <summary>
    /// Must be called before Post: the new server has its own address, which the settings have to
    /// name before a request goes out.
    /// </summary>
    private void Answer(params string[] answers)
    {
        server.Dispose();
        server = new LoopbackServer(answers);
        ServiceSettings.Current.Server.OnlineUrl = server.Url;
    }

    private void Post(int retries = 0, float delay = 2, Dictionary<string, string>? cookies = null) => NetManager
        .Post<CurrentTimeData>(CurrentTimeData.RealTimePath, new NetRequest(), retries, delay,
            came => came.IsSucceedAndDataNotNull(), cookies)
        .Then(came => answer = came).Catch(failure => error = failure);

    /// <summary>The game's clock stands, so that no limit of its own ends the wait.</summary>
    private void Await(Func<bool> done) => host.Await(done, frame: 0);
}
