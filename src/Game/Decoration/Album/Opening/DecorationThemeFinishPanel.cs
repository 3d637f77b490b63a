/*
 * Steps through a queue of finished pages and volumes, showing each with its prizes until the
 * player collects them. ShowNext fills the panel from the head of the queue and PlayEntrance
 * brings it in; OnClickGet removes that entry, sends the prizes flying and calls ShowNext again
 * when the exit ends. An empty queue invokes the callback given to Show. The purse shown here is a
 * running count of its own, which catches up with the real balance as coins and diamonds land.
 */
namespace LumoGame;

/// <summary>Celebrates full pages and volumes one after another. Their rewards were granted with the draw.</summary>
public sealed class DecorationThemeFinishPanel : Component
{
    private const string TextPageComplete = "1023008", TextBookComplete = "1023009", TextNewLook = "1017501";
    private const int StepSound = 3032;
    private const float FillTime = .5f, AfterTheme = 1.4f, LookFades = 1.6f, AfterVolume = 2.2f;

    public Node Block = null!, ThemeRoot = null!, VolumeRoot = null!, LookRoot = null!, Prizes = null!;
    public Node CoinCellIcon = null!, DiamondCellIcon = null!;
    public Image Img_Theme = null!, Img_Volume = null!;
    public Label Headline = null!, Txt_ThemeName = null!, Text_VolumeName = null!, Txt_Coin = null!,
        Txt_Diamond = null!;
    public CountBar Progress = null!;
    public TownletThemeSelectItem Look = null!;
    public RewardItemCell[] Prize = [];
    public Button FinishGetButton = null!;
    public Particles Confetti = null!;

    private readonly Queue<FinishParam> waiting = [];
    private Action? finishCallback;
    private int nowCoin, nowDiamond;

    public void Show(IReadOnlyList<FinishParam> finished, Action callback)
    {
        waiting.Clear();
        foreach (var finish in finished) waiting.Enqueue(finish);
        finishCallback = callback;
        Node.Active = true;
        // The balance already holds these rewards, so they are taken off first and added back as
        // they land. With 500 coins owned and prizes of 100 and 50 in the queue, the purse starts
        // at 350, then shows 450 and 500.
        nowCoin = Before(Constant.Item.Coin);
        nowDiamond = Before(Constant.Item.Diamond);
        ShowPurse();
        ShowNext();

        int Before(int item) => ItemManager.Instance.RewardNum(item)
            - finished.SelectMany(finish => finish.Rewards).AmountOf(item);
    }

    protected override void OnCreated() => FinishGetButton.Clicked.Add(OnClickGet);

    private void ShowNext()
    {
        // Only peeks: OnClickGet dequeues the entry later, when it needs to know whether this was
        // a volume. A null theme marks a volume.
        if (!waiting.TryPeek(out var finish))
        {
            finishCallback?.Invoke();
            return;
        }
        var (volume, theme) = finish;
        ThemeRoot.Active = theme is not null;
        VolumeRoot.Active = theme is null;
        LookRoot.Active = false;
        Progress.Node.Active = true;
        if (theme is null)
        {
            Headline.TextKey = TextBookComplete;
            Img_Volume.Sprite = volume.GetVolumePreviewSprite();
            Look.Init(volume.townletSkinId, volume.volumeId, locked: false);
            // Prepares the look's sprites while it is still hidden; ShowLook reveals it after the
            // tap.
            Node.App.Sprites.Prepare(LookRoot);
        }
        else
        {
            Headline.TextKey = TextPageComplete;
            Img_Theme.Sprite = theme.GetThemeSprite();
            Txt_ThemeName.TextKey = theme.NameKey();
        }
        volume.ShowTitle(Text_VolumeName);
        Prize.ShowRewards(theme?.themeRewards ?? volume.volumeRewards);
        // The bar fills to the number of cards on a page, or of pages in a volume.
        PlayEntrance(theme?.cards.Count ?? volume.themes.Count);
    }

    private void PlayEntrance(int parts)
    {
        Block.Scale = 0;
        Prizes.Scale = 0;
        // An earlier volume's exit moved the look up and faded it out, so its pose is restored
        // here.
        LookRoot.Scale = 1;
        LookRoot.Get<CanvasGroup>()!.Alpha = 1;
        LookRoot.AnchoredPosition = ThemeRoot.AnchoredPosition;
        FinishGetButton.Node.Active = false;
        Progress.Show(0, parts);
        GameEntry.Sound.PlaySound(StepSound);
        Motion.Sequence().OwnedBy(this, endWithHiding: true)
            .Append(Block.ScaleTo(1, .3f).Ease(Ease.OutBack))
            .Append(Motion.Float(0, parts, FillTime, count => Progress.Show(count, parts)))
            .Call(Confetti.Play)
            .Append(Prizes.ScaleTo(1, .3f).Ease(Ease.OutBack))
            .Call(() =>
            {
                FinishGetButton.Node.Active = true;
                FinishGetButton.Node.PopIn();
            });
    }

    private void OnClickGet()
    {
        // Hidden before the dequeue, so that one entry is collected by one tap; PlayEntrance shows
        // the button again after the prizes appear.
        FinishGetButton.Node.Active = false;
        var isVolume = waiting.Dequeue().Theme is null;
        foreach (var cell in Prize.Where(cell => cell.Node.Active)) Fly(cell);
        var exit = Motion.Sequence().OwnedBy(this, endWithHiding: true).Append(Prizes.ScaleTo(0, .2f));
        if (isVolume)
        {
            ShowLook();
            // After the prizes' .2 s the look needs 1.65 s, ending at 1.85 s. The fade starts at
            // 1.6 s and lasts .25 s, so both end together.
            exit.Append(LookRoot.ScaleTo(1.2f, .3f))
                .Append(LookRoot.ScaleTo(.8f, .15f))
                .Append(LookRoot.ScaleTo(1, .15f))
                .Wait(.3f)
                .Append(LookRoot.MoveYTo(Node.Height, .75f, Space.Anchored).Ease(Ease.InBack))
                .Insert(LookFades, LookRoot.Get<CanvasGroup>()!.FadeTo(0, .25f));
        }
        // The block shrinks in the last .2 s: from 1.2 to 1.4 s for a page, from 2 to 2.2 s for a
        // volume. ShowNext follows once it is gone, so the contents change unseen.
        exit.Insert((isVolume ? AfterVolume : AfterTheme) - .2f, Block.ScaleTo(0, .2f).Ease(Ease.InBack))
            .Call(ShowNext);
    }

    /// <summary>In place of the book stands what it was collected for: the whole town's new look.</summary>
    private void ShowLook()
    {
        Headline.TextKey = TextNewLook;
        VolumeRoot.Active = false;
        LookRoot.Active = true;
        Progress.Node.Active = false;
    }

    private void Fly(RewardItemCell cell)
    {
        // The amount is read at takeoff, because the cell may be refilled for the next entry
        // before the callback runs.
        var (overlay, amount) = (TrailPlayUI.Instance, cell.RewardCount);
        if (cell.RewardID == Constant.Item.Coin)
            EffectMoveManager.ShowCoinAnimation(cell.Node, CoinCellIcon, false, () => ShowPurse(coins: amount));
        else if (cell.RewardID == Constant.Item.Diamond)
            EffectMoveManager.ShowDiamondAnimation(cell.Node, DiamondCellIcon, false,
                () => ShowPurse(diamonds: amount));
        else overlay.ShowGainItem(overlay.PlaceOf(cell.Node), new RewardItem(cell.RewardID, amount));
    }

    private void ShowPurse(int coins = 0, int diamonds = 0)
    {
        nowCoin += coins;
        nowDiamond += diamonds;
        Txt_Coin.Text = $"{nowCoin}";
        Txt_Diamond.Text = $"{nowDiamond}";
    }
}
