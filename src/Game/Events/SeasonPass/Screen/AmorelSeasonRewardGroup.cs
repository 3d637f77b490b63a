/*
 * Joins the two reward cells of a grade around its number. Refresh hands both the same row,
 * current grade and tip callback, then styles the number by whether the grade is reached.
 */
namespace LumoGame;

/// <summary>A grade's row: the free cell, its number, and the cell of the pass.</summary>
public sealed class AmorelSeasonRewardGroup : Component
{
    private const string TextNotReached = "30199";

    public AmorelSeasonReward FreeCell = null!, VipCell = null!;
    public Image m_Grade = null!;
    public Label m_GradeLevel = null!;
    public Node FirstGrade = null!;
    public Color ReachedInk, AheadInk;

    /// <summary>
    /// Kept for the tap handler, which is added once but must answer for the row shown now.
    /// </summary>
    private bool isReached;

    public int Grade { get; private set; }

    public void Refresh(AmorelSeasonGradeReward data, AmorelSeasonReward.TipCall? clickRewardCB, int curGrade)
    {
        Grade = data.grade;
        isReached = data.grade <= curGrade;
        FreeCell.Refresh(data, free: true, curGrade, clickRewardCB);
        VipCell.Refresh(data, free: false, curGrade, clickRewardCB);
        // A grade still ahead names the season's badge in its sprite, such as grade:violet>rose
        // for Toy.
        m_Grade.Sprite = Node.App.Sprites.Get(
            isReached ? "art/events/pass/grade-on" : $"art/events/pass/grade:violet>{PassTheme.Current.Badge}");
        // Grade 0 has its own mark in place of a number.
        m_GradeLevel.Text = Grade > 0 ? $"{Grade}" : "";
        m_GradeLevel.Color = isReached ? ReachedInk : AheadInk;
        FirstGrade.Active = Grade == 0;
    }

    protected override void OnCreated() => m_Grade.Get<Button>()!.Clicked.Add(() =>
    {
        if (!isReached) UIManager.ToastLocalized(TextNotReached);
    });
}
