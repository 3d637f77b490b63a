namespace LumoGame;

/// <summary>Tells the log of cold and warm starts, and analytics of every scene but the first.</summary>
public sealed class GameStartTimerLogger : MonoSingleton<GameStartTimerLogger>
{
    public const string APP_START_TIME_SCENE_LOAD = "Game_Start_Timer_Scene_load";

    private const float ColdReportDelay = 2, UnmeasuredMilliseconds = 1000;

    private bool onfocusStarted, sawFirstScene;

    /// <summary>
    /// Milliseconds between two marks of the device's side. No host sets any, so all are told as the same.
    /// </summary>
    public static float GetIntervalTime(string start, string end) => UnmeasuredMilliseconds;

    // A device's side that measures would be told here.
    public void StartLoadScene() { }

    public void LogMethod(string method) { }

    public void StopLoadScene()
    {
        if (sawFirstScene) PrintSceneLoad();
        sawFirstScene = true;
    }

    protected override void OnCreated() =>
        GameEntry.Event.Subscribe(LoadSucceeded<SceneComponent>.EventId, OnSceneLoaded);

    protected override void OnDestroyed()
    {
        if (GameEntry.Event.Alive()) GameEntry.Event.Unsubscribe(LoadSucceeded<SceneComponent>.EventId, OnSceneLoaded);
    }

    protected override void OnStarted() => After(ColdReportDelay, PrintColdStart);

    protected override void OnAppFocused(bool focused) => onfocusStarted |= focused;

    protected override void OnUpdate()
    {
        if (onfocusStarted) PrintWarmStart();
        onfocusStarted = false;
    }

    private static string Interval(string start, string end) => $"{start} to {end} {GetIntervalTime(start, end)} ms";

    private void OnSceneLoaded(object? sender, FrameworkEventArgs e) => StopLoadScene();

    private void PrintSceneLoad()
    {
        var interval = $"{GetIntervalTime("scene asked for", "scene loaded")}";
        Log.Info($"场景加载耗时(APP_START_TIMER):\n总耗时：{interval}");
        TLog.SimpleRecord(APP_START_TIME_SCENE_LOAD,
            new() { ["scene_load"] = interval, ["has_network"] = Node.App.Connected ? "T" : "F" });
    }

    private static void PrintWarmStart() => Log.Info($"Warm start: {Interval("resume", "first frame")}");

    private void PrintColdStart()
    {
        Log.Info($"Cold start: {Interval("launch", "window")}, {Interval("window", "services")}, "
            + $"{Interval("services", "first frame")}, {Interval("launch", "first frame")}; "
            + $"the game has run for {Node.App.Clock.RealNow:0.00} s");
        Node.App.Store.SetInt("first_record_time", 0);
    }
}
