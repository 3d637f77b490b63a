/*
 * Scrolls a long list of grades with few row nodes and moves the zip, the gold line and the banks
 * to the reached grade. Show sets the heights and the state at once, while Climb returns a
 * sequence that opens the zip, calls Reach and follows to the grade. Both go through Reach, which
 * stores the grade and redraws the rows. Arrange runs after each scroll change and in every late
 * update, and reuses the rows as the first visible grade moves.
 */
namespace LumoGame;

/// <summary>
/// The grades, the first on top, with the coin bank below the last. A handful of rows takes turns in showing them.
/// </summary>
public sealed class PassLadder : Component
{
    private const float RowHeight = 106, TopRoom = 4, BankRoom = 96, RowsAbove = 1, FollowTime = .6f;

    public ScrollView Scroll = null!;
    public Node Content = null!, Line = null!, Gold = null!;
    public AmorelSeasonRewardGroup[] PassRewardCell = [];
    public PassZip Zip = null!;

    /// <summary>The second stays in sight until the first has scrolled in.</summary>
    public PassCoinBank Bank = null!, NearBank = null!;

    private int reached, firstShown;

    [RuntimeOnly]
    public AmorelSeasonReward.TipCall? Tapped { get; set; }

    private static List<AmorelSeasonGradeReward> Grades => AmorelSeasonManager.Instance.passRewards;

    private float Lowest => Math.Max(0, Content.Height - Scroll.Node.Height);

    private float Offset
    {
        get => Content.AnchoredPosition.Y;
        set
        {
            Scroll.StopMotion();
            Content.AnchoredPosition = new Vector2(0, value);
            // Rows are placed at once, so a jump doesn't show a gap until the next late update.
            Arrange();
        }
    }

    public void Show(int grade)
    {
        // The height comes before Reach, since Lowest and so the near bank's visibility depend on
        // it.
        Content.Height = Top(Grades.Count) + BankRoom;
        Line.Height = Top(Grades.Count);
        Reach(grade);
        Zip.Show(closed: grade < Grades.Count - 1);
    }

    public void RefreshRows()
    {
        Arrange(anew: true);
        Bank.Refresh(reached);
        NearBank.Refresh(reached);
    }

    public void LocateTo(int grade) => Offset = OffsetOf(grade);

    public Tween Slide(int fromGrade, int toGrade, float seconds) =>
        Motion.Float(OffsetOf(fromGrade), OffsetOf(toGrade), seconds, value => Offset = value);

    /// <summary>The zip opens, and closes again below the new grade.</summary>
    /// <param name="toEnd">Also follows to the last grade, which a win reaches from the one beside it.</param>
    public Sequence Climb(int grade, bool toEnd = false)
    {
        var isLast = grade >= Grades.Count - 1;
        var climb = Motion.Sequence().Append(Zip.Open()).Call(() => Reach(grade));
        // At the last grade there is nothing further to lock, so the zip stays open on either
        // path.
        if (isLast && !toEnd) return climb;
        climb.Append(Motion.To(() => Offset, value => Offset = value, OffsetOf(grade), FollowTime));
        return isLast ? climb : climb.Join(Zip.Close());
    }

    protected override void OnLateUpdate() => Arrange();

    private static float Top(int grade) => TopRoom + RowHeight * grade;

    /// <summary>
    /// Keeps one row in sight above the grade: grade 5 gives 106 * 4 = 424, while grades 0 and 1
    /// stay at 0.
    /// </summary>
    private float OffsetOf(int grade) => Math.Clamp(RowHeight * (grade - RowsAbove), 0, Lowest);

    private void Reach(int grade)
    {
        reached = grade;
        // Gold ends in the middle of the reached row, or at the bottom of the last one. For grade
        // 5 that is 640 - 53 = 587.
        Gold.Height = Top(grade + 1) - (grade < Grades.Count - 1 ? RowHeight / 2 : 0);
        Zip.Node.AnchoredPosition = new Vector2(0, -Top(grade + 1));
        RefreshRows();
    }

    private void Arrange(bool anew = false)
    {
        NearBank.Node.Active = Offset < Lowest - BankRoom / 2;
        var first = Math.Max(0, (int)((Offset - TopRoom) / RowHeight));
        // Nothing to do until another row becomes the first, unless the content itself has
        // changed.
        if (first == firstShown && !anew) return;
        firstShown = first;
        for (var grade = first; grade < first + PassRewardCell.Length; grade++)
        {
            // The remainder gives each grade a fixed row: with 8 rows, grade 11 uses row 3. When
            // the first grade goes from 3 to 4, only that row moves, to show grade 11; the others
            // stay.
            var row = PassRewardCell[grade % PassRewardCell.Length];
            var stays = !anew && row.Node.Active && row.Grade == grade;
            row.Node.Active = grade < Grades.Count;
            if (stays || !row.Node.Active) continue;
            row.Node.AnchoredPosition = new Vector2(0, -Top(grade));
            row.Refresh(Grades[grade], Tapped, reached);
        }
    }
}
