/*
 * Shows the win rates as marks on a line and steps from one to the next. Run draws the first rate,
 * then for each further one lengthens the lit line, calls Arrive and punches the mark. Show keeps
 * the current index in shown, which the tip uses for its text and position.
 */
namespace LumoGame;

/// <summary>The five rates on a line, lit up to the one that the next win counts.</summary>
public sealed class StormRates : Component
{
    private const string TextRate = "31176";
    private const int StepSound = 3016;
    private const float Current = 1.22f, RunTime = .3f, PopTime = .25f;

    public Image[] Marks = [];
    public Label[] Rates = [];
    public Node Lit = null!, Obj_Effects = null!, Spark = null!;
    public Button Obj_RewardTipsMask = null!;
    public RewardTipsHorizontalUI rewardTipsUI = null!;
    public Sprite? Off, On, Top;

    private int shown;

    /// <summary>Shows the first rate at once, and steps up to the second.</summary>
    public Sequence Run(int from, int to)
    {
        // An open tip points at the mark of the old rate, so it is closed before the line moves.
        OnCloseBoxTips();
        Show(from);
        Light(from);
        Spark.Active = false;
        var run = Motion.Sequence();
        // From 1 to 3 this gives 2 and 3; equal values give an empty sequence. A lower target
        // throws, as the count becomes negative.
        foreach (var index in Enumerable.Range(from + 1, to - from))
            run.Append(Motion.Float(index - 1, index, RunTime, Light))
                .Call(() => Arrive(index))
                .Append(Marks[index].Node.PunchScale(new Vector2(.35f), PopTime, vibrato: 3));
        return run;
    }

    protected override void OnCreated()
    {
        // Zip stops at the shortest list, so a mark without a label or rate gets no text and no
        // click handler.
        foreach (var (mark, label, rate) in Marks.Zip(Rates, StreakStormManager.RateArray))
        {
            label.Text = $"X{rate}";
            mark.Get<Button>()!.Clicked.Add(OnClickCurrentRateItem);
        }
        Obj_RewardTipsMask.Clicked.Add(OnCloseBoxTips);
    }

    /// <summary>
    /// Takes fractions so that the line can glide: with a highest index of 4, 1.5 lights 37.5% of
    /// the parent's width.
    /// </summary>
    private void Light(float index) => Lit.Width = Lit.Parent!.Width * index / StreakStormManager.MaxRateIndex;

    private void Show(int current)
    {
        shown = current;
        Obj_Effects.Active = current == StreakStormManager.MaxRateIndex;
        foreach (var (index, mark) in Marks.Index())
        {
            mark.Sprite = index > current ? Off : index == StreakStormManager.MaxRateIndex ? Top : On;
            mark.Node.Scale = index == current ? Current : 1;
        }
    }

    private void Arrive(int index)
    {
        Show(index);
        // Off while it moves, so the effect starts afresh at the new mark.
        Spark.Active = false;
        Spark.WorldPosition = Marks[index].Node.WorldPosition;
        Spark.Active = true;
        GameEntry.Sound.PlaySound(StepSound);
    }

    private void OnClickCurrentRateItem()
    {
        Obj_RewardTipsMask.Node.Active = rewardTipsUI.Node.Active = true;
        // Whichever mark is tapped, the tip tells of the current rate; during a run that is the
        // last one arrived at.
        var text = TextRate.ToLocalizedString(StreakStormManager.RateArray[shown]);
        rewardTipsUI.RefreshContext(null, text, pointAtTop: true, Marks[shown].Node, new Vector2(0, 66));
    }

    private void OnCloseBoxTips() => Obj_RewardTipsMask.Node.Active = rewardTipsUI.Node.Active = false;
}
