/*
 * Offers the rows of a table as cells, keeps one of them marked, and reports to its owner through
 * two callbacks. Offer fills the bar and chooses the first row; each tap chooses another, and the
 * confirm button ends the offer. The pending confirm callback doubles as the sign that the bar is
 * open.
 */
namespace LumoGame;

/// <summary>The bar of choices under a task's own scene. One of them is always chosen.</summary>
public sealed class ChoiceBar : Component
{
    private const string SlideIn = "In", SlideOut = "Out";
    private const int ChoiceSound = 2005;

    public Label Title = null!;
    public Node Ribbon = null!, Container = null!;
    public Button ConfirmBtn = null!;

    private Action? confirmed;

    public bool IsOpen => confirmed is not null && Node.ActiveInTree;

    /// <summary>Slides in and chooses the first row; without rows it stays away and answers false.</summary>
    public bool Offer<TRow>(ChoiceCell<TRow> template, IReadOnlyList<TRow> rows, string title, Action<TRow> choose,
        Action confirm) where TRow : DataRow
    {
        Container.DestroyChildren();
        Node.Active = rows.Count > 0;
        confirmed = confirm;
        if (rows.Count == 0) return false;
        Ribbon.Active = title.Length > 0;
        Title.Text = title;
        var cells = new SlotList<ChoiceCell<TRow>>();
        cells.Init(template, Container);
        cells.SetCount(rows.Count);
        foreach (var (cell, row) in cells.Zip(rows))
        {
            cell.RefreshUI(row);
            // A tap while the bar slides out changes nothing, as the confirm callback is gone by
            // then.
            cell.clickBlock = (_, _) =>
            {
                if (!IsOpen) return;
                GameEntry.Sound.PlaySound(ChoiceSound);
                Select(cell);
            };
        }
        // This calls choose before Offer returns, and without the sound of a tap, so the owner
        // must be ready for it when it calls Offer.
        Select(cells.First());
        Get<Animator>()!.Play(SlideIn);
        return true;

        void Select(ChoiceCell<TRow> chosen)
        {
            foreach (var cell in cells) cell.Selected(cell == chosen);
            choose(chosen.data);
        }
    }

    protected override void OnCreated()
    {
        ConfirmBtn.Clicked.Add(Confirm);
        // The node stays active until the slide out has ended; the end of another clip leaves it
        // active.
        Get<Animator>()!.Completed += clip => Node.Active = clip != SlideOut;
    }

    private void Confirm()
    {
        if (confirmed is not { } confirm) return;
        // Cleared first, so that a second tap on the button cannot confirm twice.
        confirmed = null;
        Get<Animator>()!.Play(SlideOut);
        confirm();
    }
}
