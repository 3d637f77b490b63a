/*
 * Shows the crowns of a grade and animates a gain. Show draws a state at once; RunTo returns a
 * sequence that starts from Shown, the state last drawn. Count keeps Shown up to date as it runs,
 * so a run that follows an interrupted one begins where the bar stands.
 */
namespace LumoGame;

/// <summary>The crowns towards the next grade, whose number stands at the bar's end.</summary>
public sealed class PassProgressBar : Component
{
    private const int GradeUpSound = 3055;
    private const float RefillTime = 2, SwellTime = .5f;

    public CountBar Bar = null!;
    public Label NextGrade = null!;
    public Node Crown = null!, Shield = null!, Upgrade = null!;

    public PassProgress Shown { get; private set; }

    /// <summary>
    /// In seconds, one for a whole bar: 15 of 20 crowns leaves 5, thus 0.25.
    /// </summary>
    public static float TimeToFill(PassProgress start) => Share(start.Total - start.Crown, start.Total);

    public void Show(PassProgress progress)
    {
        Shown = progress;
        Bar.Show(progress.Crown, progress.Total);
        NextGrade.Text = $"{Math.Min(progress.Grade + 1, AmorelSeasonManager.Instance.MaxGrade)}";
    }

    public Sequence RunTo(PassProgress to)
    {
        var (start, run) = (Shown, Motion.Sequence());
        if (to.Grade <= start.Grade) return run.Append(Count(start, to.Crown, Share(to.Crown - start.Crown, to.Total)));
        // A bar that ends full appears full, with no second run. Otherwise it refills from 0: 6 of
        // 20 takes 2 * 0.3 = 0.6 seconds. Several grades at once still give one fill and one
        // refill.
        var begin = to.Crown == to.Total ? to : to with { Crown = 0 };
        return run.Append(Count(start, start.Total, TimeToFill(start)))
            .Call(() =>
            {
                Show(begin);
                Upgrade.Active = true;
                Shield.PunchScale(new Vector2(.4f), SwellTime, vibrato: 4);
                GameEntry.Sound.PlaySound(GradeUpSound);
            })
            .Append(Count(begin, to.Crown, RefillTime * Share(to.Crown - begin.Crown, to.Total)))
            .Call(() => Show(to));
    }

    protected override void OnDisabled() => Upgrade.Active = false;

    /// <summary>
    /// A loss counts as 0 and a total of 0 as 1, so a duration is never negative or divided by
    /// zero.
    /// </summary>
    private static float Share(int crowns, int total) => Math.Max(0f, crowns) / Math.Max(1, total);

    private Tween Count(PassProgress start, int crowns, float seconds) =>
        Motion.Float(start.Crown, crowns, seconds, value =>
        {
            Shown = start with { Crown = (int)MathF.Round(value) };
            Bar.Show(value, start.Total);
        });
}
