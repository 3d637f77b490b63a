namespace MatchGame.UI;

/// <summary>A tool in the bottom bar: its picture and stock, or a lock with the level that opens it.</summary>
public sealed class BoosterBtn : Component, IBuyBoosterButton, IEndsWithMoves, IEndsWithTry
{
    private const string TextLock = "1090017", TextOpensAt = "30730", AdPlacement = AdsTuKey.AD_level_get_tool;

    public BoosterType boosterType;
    public Button button = null!;
    public Image boosterIcon = null!;
    public Node amountGroup = null!, moreGroup = null!, adIcon = null!, lockTrans = null!, effect = null!;
    public Label amountText = null!, lockText = null!;

    /// <summary>An advertisement has paid for one in this level; no second one does.</summary>
    public bool HasUseAdGet { get; set; }

    BoosterType IBuyBoosterButton.boosterType => boosterType;

    public bool OffersAd => adIcon.Active;

    public int UnlockLevel => LevelRewardProcessManager.Instance.GetBoosterUnlockLevel(boosterType);

    // The level on the screen counts: a win books the next one while the bar is still seen.
    public bool IsLocked => MatchGameScene.Instance.currentSelectLevel < UnlockLevel;

    private string AdTag => AdConfig.ToolTag(boosterType);

    public void RefreshBtn()
    {
        var (locked, amount) = (IsLocked, BoosterHelper.GetBoosterCount(boosterType));
        boosterIcon.Sprite = GameUi.GetBoosterSprite(boosterType);
        lockTrans.Active = locked;
        lockText.Text = TextLock.ToLocalizedString(UnlockLevel);
        amountGroup.Active = !locked && amount > 0;
        adIcon.Active = !locked && amount < 1 && !HasUseAdGet && AdRoasManger.Instance.CanShowAd(AdTag, -1);
        moreGroup.Active = !locked && amount < 1 && !OffersAd;
        amountText.Text = $"{amount}";
    }

    /// <summary>Calls for attention.</summary>
    public void RefreshEffect(bool state) => effect.Active = state && !IsLocked;

    public void OnMovesEnded() => RefreshEffect(false);

    public void OnTryEnded() => HasUseAdGet = false;

    /// <summary>The tool goes into the stock: the board may refuse it, and the player may put it back unused.</summary>
    public void WatchAd(Showing show) => AdManager.Instance.ShowRewardedAD(AdPlacement, () =>
    {
        AdRoasManger.Instance.AddAdCount(AdTag, -1, false, false);
        HasUseAdGet = true;
        return BoosterHelper.Earn(boosterType);
    }, show);

    protected override void OnCreated() => button.Clicked.Add(ClickBooster);

    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.CandyBoosterNumUpdate, OnStockChanged);

    protected override void OnDisabled() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.CandyBoosterNumUpdate, OnStockChanged);

    private void OnStockChanged(object?[]? _) => RefreshBtn();

    private void ClickBooster()
    {
        var picture = IsLocked ? lockTrans : boosterIcon.Node;
        picture.KillTweens(complete: true);
        picture.ShakeAngle(.4f, 12);
        if (IsLocked) OnClickLock();
        else MatchGameScene.Instance.HandleBoosterClick(boosterType);
    }

    private void OnClickLock()
    {
        SoundManager.instance.PlaySound("locked");
        UIManager.ToastLocalized(TextOpensAt, UnlockLevel);
    }
}
