/*
 * Passes application-wide events on to the web images and the server time, and holds a few values
 * that other code reads and sets. Start sets up WebImageManager before it asks for the server's
 * time, and LateUpdate is handed on to that manager. A pause saves the cached images, and a return
 * asks for the time again. Focus, quit and level loading are only logged.
 */
namespace LumoGame;

/// <summary>Hears what happens to the application as a whole.</summary>
public static class MainController
{
    private static readonly PerGame<SceneType> curSceneType = new();
    private static readonly PerGame<GameEntry?> main = new();
    private static readonly PerGame<int> currentPlayingMusicID = new();

    /// <summary>The scene of the last finished change.</summary>
    public static SceneType CurSceneType { get => curSceneType.Value; set => curSceneType.Value = value; }

    public static GameEntry? Main { get => main.Value; set => main.Value = value; }

    /// <summary>The scene's music that plays now; 0 for none.</summary>
    public static int CurrentPlayingMusicID
    {
        get => currentPlayingMusicID.Value;
        set => currentPlayingMusicID.Value = value;
    }

    public static void Start()
    {
        Log.Info("============================== MainController::Start ==============================");
        WebImageManager.Init(8);
        VipServerTimeManager.Instance.RequestServerTS();
    }

    public static void Update() { }

    public static void LateUpdate() => WebImageManager.LateUpdate();

    public static void OnApplicationPause(bool paused)
    {
        Log.Info(paused ? "锁屏!!!" : "解锁!!!");
        // Only the call with true saves; the one with false repeats the request made in Start, so
        // two pauses and returns make three requests in all.
        if (paused) WebImageManager.SaveCachedImages();
        else VipServerTimeManager.Instance.RequestServerTS();
    }

    public static void OnApplicationFocus(bool focused) =>
        Log.Info("============= MainController::OnApplicationFocus =============");

    public static void OnApplicationQuit() => Log.Info("============= MainController::OnApplicationQuit =============");

    public static void OnLevelWasLoaded(int level) =>
        Log.Info($"============= MainController::OnLevelWasLoaded ============= , level = {level}");
}
