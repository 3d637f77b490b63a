/*
 * Builds the game's managers, gives static access to them and hands the life of the application on
 * to MainController. OnCreated adds a component for each type in Managers to its own node; from
 * then on the static properties find them through FrameworkComponent.Of. OnStarted starts
 * MainController, and the later callbacks only forward updates, pauses, focus changes and the end
 * of the application. No manager is kept in a field, so each reading asks anew.
 */
namespace LumoGame;

/// <summary>The root of the game: every manager is reached through it.</summary>
public sealed class GameEntry : Component
{
    /// <summary>
    /// Manager silences the compiler's null warning, so these properties can give null though their
    /// types don't say so.
    /// </summary>
    public static BaseComponent Base => Manager<BaseComponent>();

    public static ConfigComponent Config => Manager<ConfigComponent>();

    public static DataNodeComponent DataNode => Manager<DataNodeComponent>();

    public static DataTableComponent DataTable => Manager<DataTableComponent>();

    public static DebuggerComponent Debugger => Manager<DebuggerComponent>();

    public static DownloadComponent Download => Manager<DownloadComponent>();

    public static EntityComponent Entity => Manager<EntityComponent>();

    public static EventComponent Event => Manager<EventComponent>();

    public static FsmComponent Fsm => Manager<FsmComponent>();

    public static LocalizationComponent Localization => Manager<LocalizationComponent>();

    public static NetworkComponent Network => Manager<NetworkComponent>();

    public static ObjectPoolComponent ObjectPool => Manager<ObjectPoolComponent>();

    public static ProcedureComponent Procedure => Manager<ProcedureComponent>();

    public static ResourceComponent Resource => Manager<ResourceComponent>();

    public static SceneComponent Scene => Manager<SceneComponent>();

    public static SettingComponent Setting => Manager<SettingComponent>();

    public static SoundComponent Sound => Manager<SoundComponent>();

    public static UIComponent UI => Manager<UIComponent>();

    public static WebRequestComponent WebRequest => Manager<WebRequestComponent>();

    public static BuiltinDataComponent BuiltinData => Manager<BuiltinDataComponent>();

    public static void Pause() { }

    public static void SetSpeed(float speed) { }

    // Before the start and after the end of a game there is none; callers that may run then ask Alive().
    private static T Manager<T>() where T : FrameworkComponent => FrameworkComponent.Of<T>()!;

    protected override void OnCreated()
    {
        foreach (var manager in Managers) Node.Add(manager);
    }

    protected override void OnStarted()
    {
        MainController.Start();
        // Set after Start returns, so code that runs inside Start can't rely on finding this
        // component in Main.
        MainController.Main = this;
    }

    protected override void OnUpdate() => MainController.Update();

    protected override void OnLateUpdate() => MainController.LateUpdate();

    protected override void OnAppPaused(bool paused) => MainController.OnApplicationPause(paused);

    protected override void OnAppFocused(bool focused) => MainController.OnApplicationFocus(focused);

    protected override void OnAppQuit() => MainController.OnApplicationQuit();

    /// <summary>
    /// OnCreated adds them in this order, with ProcedureComponent after the other managers. A new
    /// manager needs its type here as well as a property, which only looks the component up and
    /// doesn't make it.
    /// </summary>
    private static readonly Type[] Managers =
    [
        typeof(BaseComponent), typeof(ConfigComponent), typeof(DataNodeComponent), typeof(DataTableComponent),
        typeof(DebuggerComponent), typeof(DownloadComponent), typeof(EntityComponent), typeof(EventComponent),
        typeof(FsmComponent), typeof(LocalizationComponent), typeof(NetworkComponent), typeof(ObjectPoolComponent),
        typeof(ResourceComponent), typeof(SceneComponent), typeof(SettingComponent), typeof(SoundComponent),
        typeof(UIComponent), typeof(WebRequestComponent), typeof(BuiltinDataComponent), typeof(ProcedureComponent),
    ];
}
