/*
 * Draws one reward of a grade and lets the player claim it. The public Refresh stores the row, the
 * side and the shown grade, and must run before any tap, since Row starts out null. The private
 * Refresh derives the whole look from these and the season's record, so it can be repeated after a
 * claim. Claims go through the manager or the bonus dialog, and ShowGain then redraws the cell and
 * flies the prize. Other taps reach the caller as a tip.
 */
namespace LumoGame;

/// <summary>A cell of the free row or of the pass's row.</summary>
public sealed class AmorelSeasonReward : Component
{
    private const string TextAhead = "30194", TextTaken = "30197", TextNeedsBoth = "30261", TextNeedsPass = "30262";
    private const float Faded = .45f, ShakeStep = .08f, PacksAfter = 2;

    private static readonly Vector2 offestY = new(0, .35f);

    public delegate void TipCall(List<RewardItem>? rewards, string content, AmorelSeasonReward cell);

    public Image m_Icon = null!, m_Bonus = null!;
    public Label m_itemCnt = null!, m_BonusCnt = null!;
    public Node m_Completed = null!, m_Locked = null!, m_Glow = null!, m_VipEffect = null!, Bubble = null!;
    public Button m_Claim = null!, m_BonusBtn = null!;

    /// <summary>The free row's, the pass's and the deluxe pass's.</summary>
    public Sprite[] Backgrounds = [];

    /// <summary>Where the picture stands alone, and above its amount or the claim button.</summary>
    public Vector2 Resting, Raised;

    /// <summary>Where the amount stands, and where it makes room for that button.</summary>
    public Vector2 AmountBelow, AmountBeside;

    private TipCall? m_OnClickReward;
    private bool m_Free;
    private int m_globalGrade;

    public AmorelSeasonGradeReward Row { get; private set; } = null!;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    /// <summary>
    /// Measured against the grade on screen, which may lag behind the record: while 3 is shown, row
    /// 4 is not reached here even if the season stands at 5.
    /// </summary>
    private bool IsReached => Row.grade <= m_globalGrade;

    private bool IsClaimed => m_Free ? Row.free_claim : Row.pass_claim;

    /// <summary>
    /// Two or more pass rewards make a box; a single one is drawn as itself.
    /// </summary>
    private bool IsBox => !m_Free && Row.pass_rewards.Count > 1;

    /// <param name="globalGrade">The grade that the screen shows as reached.</param>
    public void Refresh(AmorelSeasonGradeReward data, bool free, int globalGrade, TipCall? clickRewardCB)
    {
        Row = data;
        m_Free = free;
        m_globalGrade = globalGrade;
        m_OnClickReward = clickRewardCB;
        Refresh();
    }

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked.Add(OnTapped);
        m_Claim.Clicked.Add(OnClickClaim);
        m_BonusBtn.Clicked.Add(ClickBonusBtn);
    }

    private void Refresh()
    {
        // The row's own test covers the record: reached, present, unclaimed and, for the pass,
        // paid. The shown grade is added so that no claim button runs ahead of the screen.
        var waits = IsReached && (m_Free ? Row.FreeWaits : Row.PassWaits);
        var single = m_Free ? Row.free_reward : Row.pass_rewards.FirstOrDefault();
        var bonus = m_Free && !Row.bonus_claim ? Row.bonus_reward : null;
        Get<Image>()!.Sprite = Backgrounds[m_Free ? 0 : Pass.IsDeluxePassPurchased ? 2 : 1];
        // A box without a sprite of its own borrows that of its first reward, which exists because
        // a box holds at least two.
        m_Icon.Sprite = IsBox
            ? Pass.GetBoxSprite(Row.box_image) ?? single!.GetRewardSprite()
            : single?.GetRewardSprite();
        m_Icon.Node.Active = single is not null;
        // Only a box without a claim button rests, as it has neither amount nor button to make
        // room for.
        m_Icon.Node.AnchoredPosition = waits || !IsBox ? Raised : Resting;
        m_itemCnt.Text = IsBox ? "" : single?.RewardString ?? "";
        m_itemCnt.Node.AnchoredPosition = waits ? AmountBeside : AmountBelow;
        m_Icon.Alpha = m_itemCnt.Alpha = IsClaimed ? Faded : 1;
        m_Claim.Node.Active = m_Glow.Active = waits;
        // The lock depends on the purchase, not on the grade: a paid cell that lies ahead has
        // none.
        m_Locked.Active = m_VipEffect.Active = !m_Free && !IsClaimed && !Pass.IsPassPurchased;
        // A free reward that is taken while its bonus is still open leaves the cell incomplete,
        // and the bonus button appears instead.
        m_Completed.Active = IsClaimed && bonus is null;
        Bubble.Active = bonus is not null;
        m_BonusBtn.Node.Active = bonus is not null && IsClaimed;
        if (bonus is not null)
        {
            m_Bonus.Sprite = bonus.GetRewardSprite();
            m_BonusCnt.Text = bonus.RewardString;
        }
    }

    private void OnTapped()
    {
        if (m_Locked.Active)
        {
            // Ends a shake that is still running, so quick taps do not pile up.
            m_Locked.KillTweens();
            PassZip.Shake(m_Locked, ShakeStep);
        }
        if (m_Free && IsReached) PassGuide.Close(NewPlayerGuideStep.AmorelSeasonFirstReward, byTap: true);
        // The first match wins. A claimed cell has no text while its bonus is open; a locked one
        // tells whether only the pass is missing or the grade as well.
        var tip = (IsClaimed, m_Locked.Active, IsReached) switch
        {
            (true, _, _) => m_Completed.Active ? TextTaken : null,
            (_, true, _) => IsReached ? TextNeedsPass : TextNeedsBoth,
            _ => IsReached ? null : TextAhead,
        };
        // The caller hears of every tap, with null and an empty text if there is nothing to tell.
        m_OnClickReward?.Invoke(IsBox && !IsClaimed ? Row.pass_rewards : null, tip?.ToLocalizedString() ?? "", this);
    }

    private void OnClickClaim()
    {
        var row = Row;
        if (row.grade == 0) PassGuide.Close(NewPlayerGuideStep.AmorelSeasonFirstReward, byTap: true);
        if (!m_Free)
        {
            if (Pass.ClaimPassReward(row.grade)) ShowGain(row.pass_rewards, m_Icon);
        }
        else if (row.BonusWaits)
        {
            // Nothing is claimed here: the dialog does that and calls back as it closes, once for
            // each reward taken.
            GameEntry.UI.OpenUIForm(UIFormType.PassFreeBonusRewardDialog, new PassFreeBonusRewardDialog.Data(row,
                showGetFree: () => ShowGain([row.free_reward!], m_Icon),
                showGetBonus: () => ShowGain([row.bonus_reward!], m_Bonus)));
        }
        else if (Pass.ClaimFreeReward(row.grade)) ShowGain([row.free_reward!], m_Icon);
    }

    private void ClickBonusBtn()
    {
        // The cell may hold another row when the advertisement ends. The claim still goes to the
        // row that was tapped, and the comparison with Row keeps a different row from showing its
        // prize.
        var row = Row;
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_pass_bonus_reward,
            () => Pass.ClaimBonusReward(row) ? [row.bonus_reward!] : [],
            bonus => row == Row && ShowGain(bonus, m_Bonus));
    }

    private bool ShowGain(List<RewardItem> granted, Image from)
    {
        // A cell that is no longer active shows nothing; what was claimed stays claimed.
        if (!ActiveAndEnabled) return false;
        var shown = ItemManager.NewRewardList(granted);
        ItemManager.FilterRewards(shown);
        Refresh();
        TrailPlayUI.Instance.ShowGainItems(from.Node.WorldPosition + offestY, shown, EventNews.ShowKept);
        // Tested on the filtered list, so a pack that the filter removes does not block the
        // player.
        if (shown.Exists(static reward => reward.IsPack()))
            UIManager.BlockUser(PacksAfter, () => DecorationManager.Instance.CheckShowPackReward(shown));
        return true;
    }
}
