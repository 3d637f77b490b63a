/*
 * Draws the steps of the ladder and the gifts beside them. StreakLadder makes a step, numbers it
 * with SetWinLevel and then asks AddRewardBox for a gift, which goes to the side away from the
 * number. UpateUI and UpdateState come later, whenever the ladder shows another streak or paid
 * level, and swap pictures and colours.
 */
namespace LumoGame;

/// <summary>
/// One rung of the ladder. Its number hangs left on odd steps and right on even ones, its gift opposite.
/// </summary>
public sealed class WinLevelItem : Component
{
    private const int ReachedOutline = 0x8F4C06, WaitingOutline = 0x4A3A8C;
    private const float NumberX = 84, BoxX = 132;

    public Image imgLevelBg = null!;
    public Label txtWinLevel = null!;

    public int Level { get; private set; }

    public bool Reached { get; private set; }

    /// <summary>
    /// Step 3 gives -1: number at -84, gift at 132. Step 4 is the mirror of it.
    /// </summary>
    private int Side => Level % 2 == 1 ? -1 : 1;

    public void SetWinLevel(int level, bool onTop = false)
    {
        Level = level;
        txtWinLevel.Text = $"{level}";
        // Step 0 is the foot, which shows no number.
        imgLevelBg.Node.Active = level > 0;
        if (!onTop) imgLevelBg.Node.AnchoredPosition = imgLevelBg.Node.AnchoredPosition with { X = Side * NumberX };
    }

    public void UpateUI(int curWinCount)
    {
        Reached = curWinCount >= Level;
        imgLevelBg.Sprite = Node.App.Sprites.Get(Reached ? "art/events/streak/number-on" : "art/events/streak/number");
        txtWinLevel.Get<Outline>()!.OutlineColor = (Reached ? ReachedOutline : WaitingOutline).ToColor();
    }

    /// <summary>
    /// Needs SetWinLevel first, since Side comes from Level.
    /// </summary>
    public WinStreakRewardBox AddRewardBox(DRStreakWinReward row)
    {
        var box = Node.App.Templates.Make("streak/Box", Node).Get<WinStreakRewardBox>()!;
        box.Node.AnchoredPosition = box.Node.AnchoredPosition with { X = -Side * BoxX };
        box.SetRewards(row, towardsLadder: Side);
        return box;
    }
}

/// <summary>A gift on its shelf, or the big one under the roof. A tap tells what it holds.</summary>
public sealed class WinStreakRewardBox : Component
{
    private const string TextSafe = "30661";

    public Image imgBox = null!;
    public Node got = null!;

    /// <summary>The big gift has neither, and keeps its own picture.</summary>
    public Image? shelf;
    public Button? safeZoneTips;

    private DRStreakWinReward row = null!;

    public int Level => row.WinCount;

    public void SetRewards(DRStreakWinReward step, int towardsLadder = 0)
    {
        row = step;
        if (!shelf.Alive() || !safeZoneTips.Alive()) return;
        var shield = safeZoneTips.Node;
        shield.Active = step.SafeZone == 1;
        // The shield moves to the ladder's side by a factor of -1 or 1, so a second call with -1
        // would flip it back.
        shield.AnchoredPosition *= new Vector2(towardsLadder, 1);
        // Named for spring; StreakSkin puts the season's name in, so it must do its work after
        // this.
        if (shield.Active) shelf.Sprite = Node.App.Sprites.Get("art/events/streak/spring-shelf-safe");
    }

    public void UpdateState(bool hasGet)
    {
        got.Active = hasGet;
        if (shelf.Alive()) imgBox.Sprite = RewardBoxes.SpriteOf(row.RewardIcon, open: hasGet) ?? imgBox.Sprite;
    }

    protected override void OnCreated()
    {
        // The row is read at the tap, so this can be set up before SetRewards.
        imgBox.Get<Button>()!.Clicked.Add(() =>
            UIManager.ShowBoxTips(ItemManager.String2RewardList(row.Rewards), imgBox.Node));
        if (safeZoneTips.Alive()) safeZoneTips.Clicked.Add(() => UIManager.ToastLocalized(TextSafe));
    }
}
