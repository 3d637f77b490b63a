/*
 * Maps names to record keepers and gives typed access to them. InitProxy creates the keepers and
 * hands each to RegisterProxy, which files it and calls its OnRegister; the static getters look
 * them up by the same names. The getters suppress the null warning, so before InitProxy or after a
 * RemoveProxy they yield null and the caller fails at first use.
 */
namespace LumoGame;

/// <summary>
/// The keepers of the player's records by name. There are none before <see cref="InitProxy"/>; what may run on the
/// launch page asks first.
/// </summary>
public sealed class ProxyManager : Singleton<ProxyManager>
{
    /// <summary>
    /// This differs from the class name, so the getter and InitProxy must share the constant
    /// instead of using nameof.
    /// </summary>
    private const string MatchGameName = "ThreeMatchProxy";

    private readonly Dictionary<string, BaseProxy> m_ProxyMap = [];

    public static UserProxy userProxy => Instance.RetrieveProxy<UserProxy>(nameof(UserProxy))!;

    public static MatchGameProxy threeMatchProxy => Instance.RetrieveProxy<MatchGameProxy>(MatchGameName)!;

    public static GatherItemActivityProxy GatherItemActivityProxy =>
        Instance.RetrieveProxy<GatherItemActivityProxy>(nameof(GatherItemActivityProxy))!;

    public static InterAdProxy InterAdProxy => Instance.RetrieveProxy<InterAdProxy>(nameof(InterAdProxy))!;

    public static LockTaskDiamondProxy LockTaskDiamondProxy =>
        Instance.RetrieveProxy<LockTaskDiamondProxy>(nameof(LockTaskDiamondProxy))!;

    public static ItemProxy ItemProxy => Instance.RetrieveProxy<ItemProxy>(nameof(ItemProxy))!;

    public static TaskAddCoinProxy TaskAddCoinProxy =>
        Instance.RetrieveProxy<TaskAddCoinProxy>(nameof(TaskAddCoinProxy))!;

    public static StoryGiftProxy StoryGift => Instance.RetrieveProxy<StoryGiftProxy>(nameof(StoryGiftProxy))!;

    public static SpecialGiftProxy SpecialGiftProxy =>
        Instance.RetrieveProxy<SpecialGiftProxy>(nameof(SpecialGiftProxy))!;

    /// <summary>Loads every record; a second call replaces all keepers.</summary>
    public void InitProxy()
    {
        // On the first run, a keeper's OnRegister can find only itself and those registered above
        // it.
        RegisterProxy(new UserProxy(nameof(UserProxy)));
        RegisterProxy(new MatchGameProxy(MatchGameName));
        RegisterProxy(new GatherItemActivityProxy(nameof(GatherItemActivityProxy)));
        RegisterProxy(new InterAdProxy(nameof(InterAdProxy)));
        RegisterProxy(new LockTaskDiamondProxy(nameof(LockTaskDiamondProxy)));
        RegisterProxy(new ItemProxy(nameof(ItemProxy)));
        RegisterProxy(new TaskAddCoinProxy(nameof(TaskAddCoinProxy)));
        RegisterProxy(new StoryGiftProxy(nameof(StoryGiftProxy)));
        RegisterProxy(new SpecialGiftProxy(nameof(SpecialGiftProxy)));
    }

    public void RegisterProxy(BaseProxy proxy)
    {
        // Filed before OnRegister runs, so the keeper can already be looked up from there. One of
        // the same name is replaced without a call to its OnRemove.
        m_ProxyMap[proxy.ProxyName] = proxy;
        proxy.OnRegister();
    }

    public BaseProxy? RetrieveProxy(string proxyName) => m_ProxyMap.GetValueOrDefault(proxyName);

    /// <summary>
    /// An unknown name gives null, but a keeper of another type makes the cast throw.
    /// </summary>
    public T? RetrieveProxy<T>(string proxyName) where T : BaseProxy => (T?)RetrieveProxy(proxyName);

    public bool HasProxy(string proxyName) => m_ProxyMap.ContainsKey(proxyName);

    public BaseProxy? RemoveProxy(string proxyName)
    {
        // The entry is gone before OnRemove runs; for an unknown name nothing is called and null
        // is returned.
        if (m_ProxyMap.Remove(proxyName, out var proxy)) proxy.OnRemove();
        return proxy;
    }
}
