namespace LumoGame;

/// <summary>
/// One store as the building and the merge board show it. It never works out how far it is; whoever shows it tells.
/// </summary>
public sealed class DodOvavFloor : Component, IPointerClick
{
    private const string Template = "mall/Floor", FinishTemplate = "mall/FloorFinish", NoText = "0";
    private const float MergeSignRise = 32;

    public static readonly Vector2 Size = new(375, 200);

    public Image Room = null!, Awning = null!, Sign = null!;
    public Label StoreName = null!;
    public FloorCleaning Cleaning = null!;
    public FloorKeeper Keeper = null!;
    public FloorGate Gate = null!;
    public DodOvavFloorProductionView Production = null!;

    /// <summary>Sparks where something has landed.</summary>
    public Node Landing = null!;

    /// <summary>Where shoppers walk: before the things, behind the frame.</summary>
    public Node ActorLayer = null!;

    public MallDoor Lift = null!;

    /// <summary>The lift, the till, and where there is something to look at.</summary>
    public Node Entrance = null!, Till = null!;

    public Node[] LookingPlaces = [];

    private DodOvavFloorItem[] items = [];
    private Vector2 signPlace;
    private Node? finish;

    /// <summary>The broom has done its work.</summary>
    public event Action<DodOvavFloor>? CleanFloorAnimationCompleted;

    public DRDodOvavFloor? Config { get; private set; }

    public DodOvavFloorState State { get; private set; }

    public int CurrentProgress { get; private set; }

    public bool IsCleanFloorShowing => Cleaning.IsShowing;

    /// <summary>The sign, which hangs higher over the merge board.</summary>
    public Node TopBarMergeRect => Sign.Node;

    public static Node Prefab => App.Current.Templates.Get(Template)!;

    /// <summary>An empty one, to be opened.</summary>
    public static DodOvavFloor Make(Node parent) => parent.App.Templates.Make(Template, parent).Get<DodOvavFloor>()!;

    /// <summary>Shows a floor from its start, without the motions that lead there.</summary>
    public void Open(DRDodOvavFloor config, DodOvavFloorState state, int currentProgress)
    {
        var isSame = Config?.Id == config.Id;
        Cleaning.Hide();
        if (!isSame) Dress(config);
        Apply(state, currentProgress, reveals: isSame);
    }

    public void RefreshState(DodOvavFloorState state, int currentProgress) =>
        Apply(state, currentProgress, reveals: true);

    public void RefreshProgress(int currentProgress) => RefreshState(State, currentProgress);

    public void HideCleanFloorImmediately() => Cleaning.Hide();

    public void SetMergeShopkeeperMode(bool enabled) => Keeper.SetMergeMode(enabled);

    public void ShowMergeShopkeeperDialogue(string? dialogue) => Keeper.Say(dialogue);

    public void HideMergeShopkeeperForDecoration() => Keeper.MakeWay();

    public void RefreshShopkeeperPresentation() => Keeper.Refresh();

    /// <summary>The middle of what arrives at that step, and its picture.</summary>
    public bool TryGetFloorItemPresentation(int unlockProgress, out Vector2 worldPosition, out Sprite? decorationSprite)
    {
        var arriving =
            Array.FindAll(items, item => item.UnlockProgress == unlockProgress && item.GuideSprite is not null);
        worldPosition = Node.WorldPosition;
        decorationSprite = arriving.FirstOrDefault()?.GuideSprite;
        if (arriving.Length == 0) return false;
        worldPosition = arriving.Aggregate(Vector2.Zero, static (sum, item) => sum + item.Middle) / arriving.Length;
        return true;
    }

    /// <summary>Seconds.</summary>
    public float GetFloorItemUnlockEffectDuration(int unlockProgress) =>
        Array.Exists(items, item => item.UnlockProgress == unlockProgress) ? DodOvavFloorItem.UnlockRevealDuration : 0;

    public void RefreshProduction(DodOvavProductionSnapshot snapshot) => Production.RefreshSnapshot(snapshot);

    public void HideProduction() => Production.Hide();

    public void SetProductionGuideHidden(bool hidden) => Production.SetGuideHidden(hidden);

    public void RefreshProductionViewScale(float scaleCompensation) =>
        Production.SetViewScaleCompensation(scaleCompensation);

    public void RefreshProductionViewMode(bool isOverviewView) => Production.SetOverviewView(isOverviewView);

    public bool BeginOrderProductNavigation(Action? completed) => Production.BeginOrderProductNavigation(completed);

    public void CancelOrderProductNavigation() => Production.CancelOrderProductNavigation();

    /// <param name="isConsumePoint">The till, where every second visit leads.</param>
    public bool TryGetRandomNpcVisitPoint(out Node point, out bool isConsumePoint)
    {
        var luck = Node.App.Looks;
        isConsumePoint = LookingPlaces.Length == 0 || luck.Value < .5f;
        point = isConsumePoint ? Till : LookingPlaces[luck.Range(0, LookingPlaces.Length)];
        return true;
    }

    public void TryShowCoinUnlockFingerGuide() => Gate.TryShowFinger();

    public void HideCoinUnlockForSale() => Gate.HideForSale();

    /// <summary>
    /// Tells its end once, also when the floor is shown anew meanwhile; a floor that is hidden tells nothing.
    /// </summary>
    public void PlayCoinUnlockAnimation(Action? completed) => Gate.Open(completed);

    /// <summary>Cuts the ribbon of a finished store.</summary>
    public bool ShowFloorFinishAnimation()
    {
        if (!finish.Alive()) finish = Node.App.Templates.Make(FinishTemplate, Node);
        return finish.Alive();
    }

    public void HideFloorFinishAnimation()
    {
        if (finish.Alive()) finish.Destroy();
        finish = null;
    }

    /// <param name="sprite">Another sign; none keeps the store's own.</param>
    public void ShowTopBarMerge(bool show, Sprite? sprite)
    {
        if (Config is { } config)
            Sign.Sprite = show && sprite is not null ? sprite : MallArt.Shop(config.AssetPrefix, "sign");
        Sign.Node.AnchoredPosition = signPlace + new Vector2(0, show ? MergeSignRise : 0);
        SetTopBarMergeAlpha(1);
    }

    public void SetTopBarMergeAlpha(float alpha) => Sign.Alpha = StoreName.Alpha = alpha;

    public void SetStoreName(string nameLocalizationId)
    {
        if (nameLocalizationId is "" or NoText) StoreName.Text = Config?.Name ?? "";
        else StoreName.TextKey = nameLocalizationId;
    }

    /// <summary>A tap anywhere in a store fetches what it has made.</summary>
    public void OnPointerClick(PointerEvent e) => Production.TryCollectReadyProduction();

    protected override void OnCreated()
    {
        signPlace = Sign.Node.AnchoredPosition;
        items = [.. Node.FindAll<DodOvavFloorItem>(withHidden: true)];
        foreach (var item in items) item.Landed += ShowLanding;
        Production.Collected += () => MallFigures.Cheer(Keeper.Person);
        Cleaning.Cleaned += () => CleanFloorAnimationCompleted?.Invoke(this);
    }

    protected override void OnDisabled() => HideFloorFinishAnimation();

    private void Dress(DRDodOvavFloor config)
    {
        Config = config;
        Room.Sprite = MallArt.Shop(config.AssetPrefix, "room");
        Awning.Sprite = MallArt.Coloured(config.AssetPrefix, "building/awning");
        StoreName.Get<Outline>()!.OutlineColor = config.ProgressItemColor.ToColor();
        foreach (var item in items) item.Dress(config.AssetPrefix);
        ShowTopBarMerge(false, null);
        SetStoreName(config.NameLocalizationId);
    }

    private void Apply(DodOvavFloorState state, int progress, bool reveals)
    {
        var (stateBefore, progressBefore) = (State, CurrentProgress);
        State = state;
        CurrentProgress = progress;
        var isBuilt = state == DodOvavFloorState.Collecting;
        // The first silhouettes would stand in the dirt.
        var hinted = isBuilt && DodOvavManager.GetDecorationProgress(progress) > 0;
        foreach (var item in items)
        {
            item.Refresh(state, progress, hinted);
            if (reveals && isBuilt && stateBefore == state && progressBefore < progress)
                item.TryPlayUnlockReveal(progressBefore);
        }
        Cleaning.Refresh(state, progress);
        Production.SetFloor(Config?.Id ?? 0);
        Keeper.Refresh(Config, state, progress);
        Gate.Refresh(Config, state);
    }

    private void ShowLanding(Vector2 place)
    {
        Landing.WorldPosition = place;
        Landing.PlayEffect();
    }
}
