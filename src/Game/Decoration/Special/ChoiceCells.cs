namespace LumoGame;

/// <summary>One choice in the bar of a task with a scene of its own.</summary>
public abstract class ChoiceCell<TRow> : Component where TRow : DataRow
{
    public Image Icon = null!;
    public Label Lable = null!;
    public Node BorderImage = null!;

    public TRow data { get; private set; } = null!;

    public Action<TRow, ChoiceCell<TRow>>? clickBlock { get; set; }

    public void RefreshUI(TRow model)
    {
        data = model;
        var (picture, title) = Describe(model);
        (Icon.Sprite, Lable.Text) = (LookPictures.Find($"special/icons/{picture}"), title);
    }

    public void Selected(bool selected) => BorderImage.Active = selected;

    protected abstract (string Picture, string Title) Describe(TRow row);

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => clickBlock?.Invoke(data, this));
}

public sealed class SpecialTaskCollectionCell : ChoiceCell<DRSpecialTaskSkin>
{
    protected override (string, string) Describe(DRSpecialTaskSkin row) =>
        (row.SpriteName, row.TitleLocalID == -1 ? row.Title : $"{row.TitleLocalID}".ToLocalizedString());
}

public sealed class DinnerDialogCollectionCell : ChoiceCell<DRDinnerSkin>
{
    protected override (string, string) Describe(DRDinnerSkin row) => (row.SpriteName, row.Title);
}
