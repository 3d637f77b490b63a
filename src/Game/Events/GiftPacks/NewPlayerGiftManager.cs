namespace LumoGame;

/// <summary>The bundle that a new player is offered once, for two days from its first popup.</summary>
public sealed class NewPlayerGiftManager : MonoSingleton<NewPlayerGiftManager>
{
    public const int FromEntry = 1, FromPopups = 2, Bought = -1;

    private const int durationSeconds = 172800;
    private const string ShownKey = "kHasShownNewPlayerGiftEntrance", StartKey = "NewPlayerGiftStartDay";
    private const string LevelKey = "kNewPlayerGiftPurchaseLevel", OverKey = "NewPlayerGiftIsOver";

    /// <summary>It has opened by itself today, in this run.</summary>
    public bool hasAutoPopup;

    /// <summary>Tells <see cref="CurrentCd"/> when the offer starts or is bought.</summary>
    public event Action<float>? OnCountDown;

    /// <summary>It was bought today, in this run.</summary>
    public bool PurchaseThisLanuch { get; private set; }

    /// <summary>Seconds left: 0 before the start and after the end, and -1 once it is bought.</summary>
    public float CurrentCd => ShopManager.Instance.GetPurchaseCount(StaticShopItemID.Welcome_Gift) > 0 ? Bought
        : End is { } end ? Math.Max(0, end - TimeUtils.GetTimeStamp(true))
        : 0;

    /// <summary>The stamp at which the offer ends, if it has begun.</summary>
    public long? End => uint.TryParse(Store.GetString(StartKey), out var start) ? start + durationSeconds : null;

    /// <summary>Its end has come, and everybody knows.</summary>
    public bool IsOver
    {
        get => Store.GetInt(OverKey) > 0;
        set => Store.SetInt(OverKey, value ? 1 : 0);
    }

    public bool HasShownNewPlayerGiftEntrance
    {
        get => Store.GetInt(ShownKey) > 0;
        set => Store.SetInt(ShownKey, value ? 1 : 0);
    }

    /// <summary>The level that was next when it was bought; 0 if that is not known.</summary>
    public int PurchaseLevel
    {
        get => Store.GetInt(LevelKey);
        set => Store.SetInt(LevelKey, value);
    }

    private static Store Store => App.Current.Store;

    /// <summary>When the offer ends on the player's clock, if it has begun.</summary>
    public bool TryGetOverDay(out DateTime end)
    {
        end = TimeUtils.GetDateTime(End ?? 0);
        return End is not null;
    }

    /// <summary>It may open by itself again, and the pack that follows it may start.</summary>
    public void BeginDay() => hasAutoPopup = PurchaseThisLanuch = false;

    public void ShowPopup(int source) =>
        GameEntry.UI.OpenUIForm(UIFormType.NewPlayerGiftDialog, new NewPlayerGiftDialog.Data(source));

    public void StartCountDown()
    {
        if (End is not null) return;
        Store.SetString(StartKey, $"{TimeUtils.GetTimeStamp(true)}");
        CallOnCountDown();
    }

    public void ShowPopupAndStartCountDown()
    {
        StartCountDown();
        HasShownNewPlayerGiftEntrance = true;
        ShowPopup(FromPopups);
    }

    public void OnPurchaseNewPlayerGift()
    {
        PurchaseLevel = PuzzleMatchManager.CurrentLevel;
        PurchaseThisLanuch = true;
        CallOnCountDown();
    }

    public void Kill() => CallOnCountDown();

    private void CallOnCountDown() => OnCountDown?.Invoke(CurrentCd);
}
