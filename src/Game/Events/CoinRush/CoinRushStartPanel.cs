/*
 * Holds the offer of a run and the page of its rules. The offer reads the manager's present kind
 * and counts, and its button goes through FastStart to the gathering of the players. The rules
 * take their numbers from the kind alone, so they can be shown without a run.
 */
namespace LumoGame;

public sealed class CoinRushStartDialog : PanelDialog<CoinRushStartPanel>;

/// <summary>Offers a run of the kind whose turn it is.</summary>
public sealed class CoinRushStartPanel : DialogPanel
{
    public const int CoinRunSound = 3019;

    public LookSwitch looks = null!;
    public CountdownLabel timer = null!;
    public Label txtTips = null!, txtRemainCount = null!;
    public Node coinrushTips = null!;
    public Button startButton = null!;

    private static CoinRushManager Rush => CoinRushManager.Instance;

    public override void OnOpen(object? userData)
    {
        looks.Show((int)Rush.RushType);
        timer.Follow(CoinRushManager.GetTodayLeftTime);
        txtTips.Text = CoinRushKind.Of(Rush.RushType).Texts.Invitation
            .ToLocalizedString(Rush.Current_Max_Level, Rush.Current_Reward_Total_Count);
        var most = Rush.Current_Daily_Max_Reward_Count;
        // Shows the pots left, not those taken: with 3 a day and 1 taken it reads 2/3.
        txtRemainCount.Text = $"{most - Rush.Current_GetTypeRewardCount}/{most}";
        // Diamonds with no coin pot taken today is the state after a lost run for coins, as a paid
        // one would have raised the count.
        coinrushTips.Active = Rush is { RushType: CoinRushType.Gem, TodayGetCoinRewardCount: 0 };
        // While it waited behind the level's start dialog, the run may have been joined from there.
        if (!Rush.CanStart) Dialog.Close(ignoreFade: true);
        else if (Rush.RushType == CoinRushType.Coin) GameEntry.Sound.PlaySound(CoinRunSound);
    }

    /// <summary>
    /// Fills everything again, including the check that closes the offer. OnOpen does not read its
    /// argument, so null will do.
    /// </summary>
    public override void OnTurned() => OnOpen(null);

    protected override void OnCreated() => startButton.Clicked.Add(() =>
    {
        // Does nothing if a run can no longer start; the offer closes either way.
        Rush.FastStart(null);
        Dialog.Close(ignoreFade: true);
    });
}

public sealed class CoinRushTipsDialog : PanelDialog<CoinRushTipDlgPanel>;

/// <summary>The rules of the kind of run that its data names.</summary>
public sealed class CoinRushTipDlgPanel : DialogPanel
{
    public LookSwitch looks = null!;
    public Label steps = null!, pot = null!, potsADay = null!;
    public Button okButton = null!;

    public override void OnOpen(object? userData)
    {
        // Without a kind in the data, the rules are those of the manager's present kind.
        var type = userData as CoinRushType? ?? CoinRushManager.Instance.RushType;
        var kind = CoinRushKind.Of(type);
        looks.Show((int)type);
        steps.Text = kind.Texts.Steps.ToLocalizedString(kind.Length);
        pot.Text = kind.Texts.Pot.ToLocalizedString(kind.Pot);
        potsADay.Text = kind.Texts.PotsADay.ToLocalizedString(kind.PotsADay);
    }

    protected override void OnCreated() => okButton.Clicked.Add(OnCloseButton);
}
