namespace LumoGame;

/// <summary>The bundle that a new player is offered once, for two days from its first popup.</summary>
public sealed class NewPlayerGiftManager : MonoSingleton<NewPlayerGiftManager>
{
    public const int FromEntry = 1, FromPopups = 2, Bought = -1;

    private const int durationSeconds = 172800;
    private const string ShownKey = "kHasShownNewPlayerGiftEntrance", StartKey = "NewPlayerGiftStartDay";
    private const string LevelKey = "kNewPlayerGiftPurchaseLevel";

    /// <summary>It has opened by itself in this run.</summary>
    public bool hasAutoPopup;

    /// <summary>Tells <see cref="CurrentCd"/> when the offer starts or is bought.</summary>
    public event Action<float>? OnCountDown;

    public bool PurchaseThisLanuch { get; private set; }

    /// <summary>Seconds left: 0 before the start and after the end, and -1 once it is bought.</summary>
    public float CurrentCd => ShopManager.Instance.GetPurchaseCount(StaticShopItemID.Welcome_Gift) > 0 ? Bought
        : Start is { } start ? OfferTime.Left(start, durationSeconds)
        : 0;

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

    private static long? Start => uint.TryParse(Store.GetString(StartKey), out var stamp) ? stamp : null;

    /// <summary>The start-up calls it so that the manager exists.</summary>
    public void Init() { }

    /// <summary>When the offer ends on the player's clock, if it has begun.</summary>
    public bool TryGetOverDay(out DateTime end)
    {
        end = TimeUtils.Now.AddSeconds(Start + durationSeconds - TimeUtils.GetTimeStamp(true) ?? 0);
        return Start is not null;
    }

    public void ShowPopup(int source) =>
        GameEntry.UI.OpenUIForm(UIFormType.NewPlayerGiftDialog, new NewPlayerGiftDialog.Data(source));

    public void StartCountDown()
    {
        if (Start is not null) return;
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
        (PurchaseLevel, PurchaseThisLanuch) = (PuzzleMatchManager.CurrentLevel, true);
        CallOnCountDown();
    }

    public void Kill() => CallOnCountDown();

    private void CallOnCountDown() => OnCountDown?.Invoke(CurrentCd);
}
