namespace LumoGame;

/// <summary>A reward on the screen that can fly away.</summary>
public interface EffectMoveAbleItem
{
    Node? GetMoveObj();

    int GetReardId();

    Image GetImg();
}

/// <summary>
/// Starts the flight of a reward if there is a place for it to go, and tells whether it has.
/// Currencies and lives that can't fly call back at once; boosters that can't fly call nobody.
/// </summary>
public static class EffectMoveManager
{
    public const float durationBoosterGraduallyMove = .6f, durationAddition = .03f, durationBoosterSameMove = .8f,
        LiveTime = .7f;

    private const string EntranceTag = "ThreeMatchEntrance";

    private static readonly PerGame<Node?> _objThreeMatchEntrance = new();

    /// <summary>The home hub's play button, while it is shown.</summary>
    public static Node? ObjThreeMatchEntrance =>
        _objThreeMatchEntrance.Value = _objThreeMatchEntrance.Value is { IsDestroyed: false, ActiveInTree: true } known
        ? known
        : App.Current.Tagged(EntranceTag).FirstOrDefault();

    private static TrailPlayUI Overlay => TrailPlayUI.Instance;

    private static Node? HubEntrance => UIManager.TryGetMainPageUI(out _) ? ObjThreeMatchEntrance : null;

    public static bool Has3MatchEntrance() => HubEntrance.Alive();

    public static bool ShowCoinAnimation(Node from, Node? to, bool consume, Action? completion = null,
        bool sound = true) =>
        FlyOrFinish(to, completion, target => Overlay.ShowCoin(from, target, consume, completion, sound,
            ReachTargetBlock: consume ? null : arrival => TellWithFirst(arrival, TellCoins)));

    public static bool ShowDiamondAnimation(Node from, Node? to, bool consume, Action? completion = null,
        bool sound = true) =>
        FlyOrFinish(to, completion, target => Overlay.ShowDiamond(from, target, consume, completion, sound,
            ReachTargetBlock: consume ? null : arrival => TellWithFirst(arrival, TellDiamonds)));

    public static bool ShowPiecesAnimation(Node from, Node? to, bool consume, Action? completion = null,
        bool sound = true) =>
        FlyOrFinish(to, completion, target => Overlay.ShowPieces(from, target, consume, completion, sound));

    public static bool ShowLiveAnimation(Node from, Node? to, float duration = LiveTime, Action? completion = null) =>
        FlyOrFinish(to, completion, target => Overlay.ShowLife(from, target, duration, completion));

    /// <summary>
    /// Without a target of its own the booster flies to the play button; only a normal one has trail and burst.
    /// </summary>
    public static bool ShowBoosterAnim(Node? from, float duration, Image image, bool normal, Action? completion = null,
        Node? to = null)
    {
        if (!to.Alive()) to = HubEntrance;
        if (!from.Alive() || !to.Alive()) return false;
        if (normal) Overlay.ShowBooster(from, to, image, duration, completion);
        else Overlay.ShowBooster4PurchaseSucceed(from, to, image, duration, completion);
        return true;
    }

    public static bool ShowBoosterAnimInGame(Node? from, Node? to, float duration, Image image,
        Action? completion = null) =>
        to.Alive() && ShowBoosterAnim(from, duration, image, true, completion, to);

    public static bool ShowGetBoosterItemAnim(Vector2 from, Sprite? sprite, Action? completion = null,
        float waitSceonds = 0) =>
        FlyOrFinish(HubEntrance, null, entrance =>
            Overlay.ShowGetBoosterItemAnim(from, Overlay.PlaceOf(entrance), sprite, completion, waitSceonds));

    /// <summary>A prize of the lucky spin.</summary>
    public static bool ShowItemAnim(Node? from, Node to, float duration, Action? completion = null) =>
        from.Alive() && UIManager.CheckHasUIForm(UIFormType.LuckySpinDialog)
            && FlyOrFinish(to, null, _ => Overlay.ShowSingleObj(from, from, to, duration, completion));

    /// <summary>Flies nothing: it only says whether the caller may show the holiday gift.</summary>
    public static bool ShowFrenzyCrushAnim(Node? from) => from.Alive() && UIManager.TryGetMainPageUI(out _);

    /// <summary>
    /// Sends every entry to its counter. The completion comes after a fixed time, whatever still flies.
    /// </summary>
    public static void ShowItemsAnima<T>(List<T>? list, Action<T>? indexAction = null,
        Action? completion = null) where T : EffectMoveAbleItem
    {
        if (list is not { Count: > 0 }) return;
        var counters = RewardCounters.InSight();
        var shown = list.FindAll(static entry => entry.GetMoveObj().Alive());
        foreach (var entry in shown) Send(entry, entry.GetMoveObj()!, counters, () => indexAction?.Invoke(entry));
        // A counter that waits for its flight keeps its old number until then.
        if (!counters.Diamond.Alive() || !shown.Exists(static entry => entry.GetReardId() == Constant.Item.Diamond))
            TellDiamonds();
        if (!counters.Coin.Alive() || !shown.Exists(static entry => entry.GetReardId() == Constant.Item.Coin))
            TellCoins();
        if (completion is not null) Motion.After(durationBoosterSameMove, completion);
    }

    /// <summary>
    /// Flies coins or diamonds to a counter, which hears of the change when they are there, or at once if there is
    /// none.
    /// </summary>
    public static bool ShowCurrency(int itemId, Node from, Node? to, Action? landed = null)
    {
        var coins = itemId == Constant.Item.Coin;
        void Landed()
        {
            landed?.Invoke();
            if (coins) TellCoins();
            else TellDiamonds();
        }
        return coins ? ShowCoinAnimation(from, to, false, Landed) : ShowDiamondAnimation(from, to, false, Landed);
    }

    private static void Send(EffectMoveAbleItem entry, Node from, RewardCounters counters, Action landed)
    {
        var id = entry.GetReardId();
        if (id == Constant.Item.Coin && counters.Coin.Alive()) ShowCurrency(id, from, counters.Coin, landed);
        else if (id == Constant.Item.Diamond && counters.Diamond.Alive())
            ShowCurrency(id, from, counters.Diamond, landed);
        else if (id == Constant.Item.Live_Limit && counters.Live.Alive())
            ShowLiveAnimation(from, counters.Live, LiveTime, landed);
        else if (TurnOf(id) is { } turn)
            ShowBoosterAnim(from, Has3MatchEntrance()
                ? durationBoosterGraduallyMove + turn * durationAddition
                : durationBoosterSameMove, entry.GetImg(), true);
    }

    /// <summary>Boosters land one after another; none for what does not fly.</summary>
    private static int? TurnOf(int itemId) => itemId switch
    {
        >= Constant.Item.BoardHorizontalBomb_Limit and <= Constant.Item.BoardColorBomb_Limit => 3,
        >= Constant.Item.limit_Step5 and <= Constant.Item.limit_coin_up25 => 4,
        Constant.Item.BottomBarHorizontalBomb => 5,
        Constant.Item.MagicWand => 6,
        Constant.Item.BottomBarRoundBomb or Constant.Item.BottomBarVerticalBomb => 7,
        _ => null,
    };

    private static void TellCoins() => EventManager.Instance.NotifyEvent(Constant.Event.UserDataCoinChangeNotify);

    private static void TellDiamonds() => EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);

    // A flight ends a good while after its last arrival: the counter must not wait for that.
    private static void TellWithFirst(int arrival, Action tell)
    {
        if (arrival == 0) tell();
    }

    private static bool FlyOrFinish(Node? to, Action? completion, Action<Node> fly)
    {
        if (to.Alive()) fly(to);
        else completion?.Invoke();
        return to.Alive();
    }
}
