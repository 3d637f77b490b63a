/*
 * Draws one step of the ladder and handles taps on it. RefreshUI binds the row to its step and
 * panel and has to come before the other calls, which read both. ShowTokens derives the row's look
 * from a token count, be it the real one or the 0 from which DoAnima starts. Claims go to the
 * panel, which pays them and refreshes the rows.
 */
namespace LumoGame;

/// <summary>A row of the ladder: on its way, reached, or collected.</summary>
public sealed class FortuneBoostItem : Component
{
    private const string TextNeed = "31072", TextWinMore = "31144", TextLocked = "31145";
    private const int ReachedSound = 3035;
    private const float CountTime = 1.3f;

    public Image Card = null!, Seal = null!;
    public Sprite PlainCard = null!, ReachedCard = null!, CollectedCard = null!, PlainSeal = null!, ReachedSeal = null!;
    public Label Number = null!, Txt_Tips = null!;
    public CountBar Progress = null!;
    public FortuneBoostSums Sums = null!;
    public Animator Lock = null!;
    public Node Obj_Effect = null!, Obj_Collecting = null!, Obj_Claim = null!, Obj_HasGet = null!;
    public Button Btn_Token = null!, Btn_Collecting = null!, Btn_Claim = null!;

    private FortuneBoostDataItem step = null!;
    private FortuneBoostMainPanel panel = null!;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    /// <summary>
    /// Capped at the step's need, so a player with 80 tokens sees 50 of 50 on a step that needs 50.
    /// </summary>
    private int Tokens => Math.Min(Boost.Data.collectedTokenNum, step.needTokenNum);

    public void RefreshUI(FortuneBoostDataItem item, FortuneBoostMainPanel owner)
    {
        step = item;
        panel = owner;
        Number.Text = $"{step.level}";
        Txt_Tips.Text = TextNeed.ToLocalizedString(step.needTokenNum);
        Lock.Node.Active = !Boost.WasBought;
        Obj_Effect.Active = false;
        if (Lock.Node.Active) Lock.Play("Shut");
        Sums.Show(step.rewardList);
        RefreshCurrentState();
    }

    /// <summary>
    /// Leaves the lock alone. After a purchase it therefore stays visible until DropLock opens it,
    /// and only the next RefreshUI hides it.
    /// </summary>
    public void RefreshCurrentState() => ShowTokens(Tokens);

    /// <summary>Empties the row now, and returns its count up to the tokens.</summary>
    public Sequence DoAnima()
    {
        ShowTokens(0);
        // The count moves only the bar. Card, seal and buttons keep their empty look until Arrive
        // redraws them, which happens only on a step that is reached.
        var count = Motion.Sequence()
            .Append(Motion.Float(0, Tokens, CountTime, tokens => Progress.Show(tokens, step.needTokenNum)));
        return Boost.IsReached(step) ? count.Call(Arrive) : count;
    }

    public void DropLock(float delay) => After(delay, () => Lock.Play("Open"));

    protected override void OnCreated()
    {
        Btn_Token.Clicked.Add(() => panel.Obj_TipsExplain.ShowExplain(Btn_Token.Node));
        Btn_Collecting.Clicked.Add(() => Explain(TextWinMore));
        Btn_Claim.Clicked.Add(() =>
        {
            if (Boost.WasBought) panel.Claim(step);
            else Explain(TextLocked);
        });
    }

    /// <summary>
    /// Collected outranks reached for the card and the three state nodes, so just one of these
    /// nodes is active; the seal and the number's outline go by reached alone. On a step of 50, 30
    /// tokens show Obj_Collecting, 50 show Obj_Claim, and a collected step shows Obj_HasGet.
    /// </summary>
    private void ShowTokens(int tokens)
    {
        var (collected, reached) = (step.planItem.hasGetReward, tokens >= step.needTokenNum);
        Obj_HasGet.Active = collected;
        Obj_Claim.Active = reached && !collected;
        Obj_Collecting.Active = !reached && !collected;
        // A reached step keeps its claim button while the plan is locked. It is only grey, and a
        // tap explains the lock instead of paying.
        Btn_Claim.Node.GetOrAdd<CanvasGroup>().Grey = !Boost.WasBought;
        Card.Sprite = collected ? CollectedCard : reached ? ReachedCard : PlainCard;
        Seal.Sprite = reached ? ReachedSeal : PlainSeal;
        Number.Get<Outline>()!.OutlineColor = (reached ? 0x8F4C06 : 0x3B1B8C).ToColor();
        Progress.Show(tokens, step.needTokenNum);
    }

    private void Arrive()
    {
        RefreshCurrentState();
        Obj_Effect.Active = true;
        Seal.Node.PunchScale(new Vector2(.3f), .35f, vibrato: 4);
        GameEntry.Sound.PlaySound(ReachedSound);
        panel.TurnKnob();
    }

    private void Explain(string textKey)
    {
        if (!Boost.WasBought) Lock.Play("Rattle");
        panel.Obj_TipsExplain.ShowExplain(Sums.Node, textKey.ToLocalizedString());
    }
}
