/*
 * Draws the two kinds of cell on the daily gift page: a day of the week and a chest on the bar.
 * The page calls RefreshUI on both when it opens, and each keeps its place in index for later
 * redraws. After a claim the page calls TurnToGray on the day and, if a chest was reached, Open on
 * that chest. Both change pictures only; the rewards are granted elsewhere.
 */
namespace LumoGame;

/// <summary>One day of the week of gifts.</summary>
public sealed class DailyRewardItem : Component
{
    private const string TextDay = "31131", TextToday = "1023602";
    /// <summary>
    /// Days count from 0, so these are the second and the seventh.
    /// </summary>
    private const int BonusDay = 1, LastDay = 6;
    private const float ClaimedAlpha = .45f;

    private sealed record Look(string Picture, int Outline);

    private static readonly Look
        Plain = new("art/interface/day", 0x7D0F47), Bonus = new("art/interface/day-bonus", 0x3B1B8C),
        Last = new("art/interface/day-last", 0x8F4C06), Today = new("art/interface/day-today", 0x1D6210),
        Past = new("art/interface/day-past", 0x6D5E7E);

    public Image Img_RewardBg = null!;
    public Label Text_Day = null!;
    public Image[] Icons = [];
    public Label[] Amounts = [];
    public Node[] Ticks = [];
    public Node Img_Light = null!;
    public Button Btn_Light = null!;

    private int index;

    public void RefreshUI(List<RewardItem> rewards, int day, int today, bool isDue)
    {
        // Set before the loop, since PictureOf and Show both read it.
        index = day;
        foreach (var (slot, icon) in Icons.Index())
        {
            // Hiding the parent takes the icon's whole slot away. Rewards beyond the number of
            // slots are not drawn.
            icon.Node.Parent!.Active = slot < rewards.Count;
            if (slot >= rewards.Count) continue;
            var reward = rewards[slot];
            icon.Sprite = PictureOf(reward);
            // Undoes the fading that TurnToGray may have left from an earlier opening.
            icon.Alpha = 1;
            Amounts[slot].Text = reward.IsTimed ? reward.RewardString : reward.AmountText();
        }
        foreach (var tick in Ticks) tick.Active = false;
        // Being due wins over the special looks. With today = 2 and a gift due, days 0 and 1 are
        // gray, 2 is Today and 6 is Last; once nothing is due, day 2 is Plain.
        if (day < today) TurnToGray();
        else Show(day == today && isDue ? Today : day switch { BonusDay => Bonus, LastDay => Last, _ => Plain });
    }

    public void TurnToGray()
    {
        Show(Past);
        foreach (var tick in Ticks) tick.Active = true;
        foreach (var icon in Icons) icon.Alpha = ClaimedAlpha;
        foreach (var amount in Amounts) amount.Text = "";
    }

    /// <summary>
    /// For currency the smallest heap depends on day and amount: 4 on the last day, otherwise Purse
    /// from 500 upwards and 1 for 499 or less.
    /// </summary>
    private Sprite? PictureOf(RewardItem reward)
    {
        if (!reward.IsCurrency()) return reward.GetRewardSprite();
        if (index == LastDay) return ShopPictures.Heap(reward, smallest: 4);
        return ShopPictures.Heap(reward, smallest: reward.rewardNum >= 500 ? ShopPictures.Purse : 1);
    }

    private void Show(Look look)
    {
        Img_RewardBg.Sprite = Node.App.Sprites.Get(look.Picture);
        Text_Day.Text = look == Today ? TextToday.ToLocalizedString() : TextDay.ToLocalizedString(index + 1);
        Text_Day.Get<Outline>()!.OutlineColor = look.Outline.ToColor();
        Img_Light.Active = Btn_Light.Node.Active = look == Today;
    }
}

/// <summary>A chest on the bar of days.</summary>
public sealed class DailyGiftPack : Component
{
    private const float SwellTime = .2f;

    private static readonly IReadOnlyList<string> Tones = ["leaf", "blue", "violet", "red"];

    public Image Img_Pack = null!;
    public Node Img_Completed = null!;
    public Label Txt_Day = null!;

    private DRTotalDays? data;
    private int index;

    public int? TotalDays => data?.TotalDays;

    public void RefreshUI(DRTotalDays? row, int place, int daysClaimed)
    {
        data = row;
        index = place;
        Node.Active = row is not null;
        Txt_Day.Text = $"{TotalDays}";
        // Without a row TotalDays is null, the comparison is false and the chest counts as closed.
        Show(open: daysClaimed >= TotalDays);
    }

    /// <summary>
    /// The open picture comes only after the chest has swollen and shrunk back, 0.4 seconds in all.
    /// </summary>
    public Sequence Open() => Motion.Sequence().OwnedBy(this)
        .Append(Img_Pack.Node.ScaleTo(1.2f, SwellTime)).Append(Img_Pack.Node.ScaleTo(1, SwellTime))
        .Call(() => Show(open: true));

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() =>
    {
        if (data is not null) UIManager.ShowBoxTips(DailyLoginManager.GetTotalDaysReward(data), Img_Pack.Node);
    });

    private void Show(bool open)
    {
        var picture = open ? "art/interface/chest-open" : "art/parts/chest";
        // The place picks the tone, so it must stay within 0 to 3.
        Img_Pack.Sprite = Node.App.Sprites.Get($"{picture}:rose>{Tones[index]}");
        Img_Completed.Active = open;
    }
}
