/*
 * Shows the queue of steps, the chests with their bar and the time left, as EndlessTreasureManager
 * reports them. SetView draws everything at once on opening, after a late purchase, or when a step
 * can't be animated; a normal purchase hands DoRoundNextAnima to the manager as its callback
 * instead. While that animation runs, the step, chest and close buttons are ignored, because the
 * cells and shownCount are between two states.
 */
namespace LumoGame;

/// <summary>The look of one turn.</summary>
public sealed class EndlessTreasureThemeData : ISettingGroup
{
    public Sprite Back = null!, Front = null!, Band = null!;
    public Color TopOutLineColors;

    /// <summary>The ticket of each place in the queue of steps.</summary>
    public Sprite[] BorderSprites = [];
}

/// <summary>The steps of the treasure rise from a trunk one by one, and each brings a key towards the chests.</summary>
public sealed partial class EndlessTreasureDialog : BaseDialog
{
    private const string TextOneAtATime = "30603";
    private const float Pitch = 116;
    private const int BarSteps = 1000;

    public EndlessTreasureThemeData[] Themes = [];
    public Image TrunkBack = null!, TrunkFront = null!, Ribbon = null!;
    public Label Title = null!, textCount = null!;
    public CountdownLabel Timer = null!;
    public CountBar Bar = null!;
    public Node Finger = null!;
    public GiftPackIcon[] giftPackIcons = [];

    /// <summary>The present step first; the last one peeps out of the trunk.</summary>
    public List<TreasureItem> treasureItems = [];

    /// <summary>
    /// The count on screen, which trails the manager's count between a purchase and the end of its
    /// key's flight.
    /// </summary>
    private int shownCount;

    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    private EndlessTreasureThemeData Theme => Themes[Treasure.CurrentTheme];

    public override void OnBoughtLate() => SetView();

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // The handler captures the cell and not its position, since the list turns with each step.
        foreach (var item in treasureItems) item.BuyButton.Button.Clicked.Add(() => OnClickkPurchase(item));
        foreach (var (index, icon) in giftPackIcons.Index())
            icon.Get<Button>()!.Clicked.Add(() => OnclickGiftPack(index));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        UpdateTheme();
        SetView();
        Timer.Follow(static () => Treasure.GetLeftTime());
    }

    protected override void OnCloseButton()
    {
        if (!IsAnimating) AnimaClose();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // The sequence's calls touch the cells, so it has to stop before the dialog closes.
        animaSequence?.Kill();
        base.OnClose(isShutdown, userData);
    }

    private static Vector2 PlaceOf(int position) => new(0, -Pitch * position);

    private void UpdateTheme()
    {
        TrunkBack.Sprite = Theme.Back;
        TrunkFront.Sprite = Theme.Front;
        Ribbon.Sprite = Theme.Band;
        Title.Get<Outline>()!.OutlineColor = Theme.TopOutLineColors;
    }

    private void SetView()
    {
        // A running animation would go on moving the cells and the key, so it is stopped and the
        // key hidden first.
        animaSequence?.Kill();
        FlyingKey.Active = false;
        ShowCount();
        foreach (var (position, item) in treasureItems.Index())
        {
            FillStep(item, position);
            item.Node.AnchoredPosition = PlaceOf(position);
        }
        ShowBorders();
        Finger.Active = Treasure.HasFreeReward();
    }

    /// <summary>
    /// Only position 0 is unlocked. The round wraps with the loop of nine: at Index 8, position 1
    /// is round 0.
    /// </summary>
    private void FillStep(TreasureItem item, int position) =>
        item.Init(Treasure.GetTreasureData(position), Treasure.Data.GetRound(position), locked: position > 0);

    // The present step lies on top, so that its lock flies over the others.
    private void ShowBorders()
    {
        foreach (var (position, item) in treasureItems.Index())
        {
            item.imageBorder.Sprite = Theme.BorderSprites[position];
            // Each cell goes to index 0 and pushes the earlier ones up, so the first ends above
            // the rest.
            item.Node.SiblingIndex = 0;
        }
    }

    private void ShowCount()
    {
        shownCount = Treasure.Data.Count;
        textCount.Text = $"{shownCount}";
        ShowProgress(Treasure.Config.Progress(shownCount));
        RefreshGiftPack();
    }

    /// <summary>
    /// The bar takes a share from 0 to 1 as parts of 1000, so .5 shows as 500.
    /// </summary>
    private void ShowProgress(float share) => Bar.Show(share * BarSteps, BarSteps);

    private void RefreshGiftPack()
    {
        var goals = Treasure.Config.OnceTreasureNeedConfig;
        // Icons, goals and opened states are matched by index, so there may be no more icons than
        // the three chests.
        foreach (var (index, icon) in giftPackIcons.Index())
            icon.Init(goals[index], Treasure.IsChestUnlocked(index), Treasure.Data.PickUpState[index]);
    }

    private void OnClickkPurchase(TreasureItem item)
    {
        if (IsAnimating) return;
        if (!item.IsLock)
        {
            Treasure.Purchase(item.Index, DoRoundNextAnima);
            return;
        }
        item.Lock.Rattle();
        GameEntry.UI.OpenUIForm(UIFormType.BoxRewardTipsDialog, new BoxRewardTipsDialogData
        {
            tips = TextOneAtATime.ToLocalizedString(),
            target = item.Lock.Node,
        });
    }

    private void OnclickGiftPack(int index)
    {
        if (IsAnimating) return;
        // An unlocked chest is redrawn at once, as TrickGiftPack may have changed its state; a
        // locked one only lists its rewards.
        if (Treasure.IsChestUnlocked(index))
        {
            Treasure.TrickGiftPack(index);
            RefreshGiftPack();
        }
        else UIManager.ShowBoxTips(EndlessTreasureCofigData.OnceTreasureConfig[index].Rewards(),
            giftPackIcons[index].Node);
    }
}
