/*
 * Shows one table row as a picture with a title, and passes taps on together with that row. The
 * base class does the filling and the tapping; its two subclasses only say, in Describe, which
 * picture and title a row has.
 */
namespace LumoGame;

/// <summary>One choice in the bar of a task with a scene of its own.</summary>
public abstract class ChoiceCell<TRow> : Component where TRow : DataRow
{
    public Image Icon = null!;
    public Label Lable = null!;
    public Node BorderImage = null!;

    /// <summary>
    /// Null until RefreshUI has run, so a cell must be filled before it is chosen.
    /// </summary>
    public TRow data { get; private set; } = null!;

    public Action<TRow, ChoiceCell<TRow>>? clickBlock { get; set; }

    public void RefreshUI(TRow model)
    {
        data = model;
        var (picture, title) = Describe(model);
        Icon.Sprite = LookPictures.Find(picture);
        Lable.Text = title;
    }

    public void Selected(bool selected) => BorderImage.Active = selected;

    protected abstract (string Picture, string Title) Describe(TRow row);

    /// <summary>
    /// The callback is looked up at each tap, so it may be set or replaced after the cell was
    /// created.
    /// </summary>
    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => clickBlock?.Invoke(data, this));
}

public sealed class SpecialTaskCollectionCell : ChoiceCell<DRSpecialTaskSkin>
{
    protected override (string, string) Describe(DRSpecialTaskSkin row) =>
        (row.SpriteName, StoryUtils.Localized(row.TitleLocalID, row.Title));
}

public sealed class DinnerDialogCollectionCell : ChoiceCell<DRDinnerSkin>
{
    private const int FirstText = 472000, TextsPerRow = 10;

    // Every restaurant lists the same things; the dictionary knows each by its first row.
    protected override (string, string) Describe(DRDinnerSkin row)
    {
        // Rows are matched by title, so two rows with the same title share the text of the earlier
        // one.
        var first = GameEntry.DataTable.Rows<DRDinnerSkin>().First(other => other.Title == row.Title);
        // If the first row with the title has id 3, the key is 472000 + 3 * 10 = 472030. The row's
        // own title serves when the dictionary lacks that key.
        var key = $"{FirstText + first.Id * TextsPerRow}";
        return (row.SpriteName, GameEntry.Localization.Has(key) ? key.ToLocalizedString() : row.Title);
    }
}
