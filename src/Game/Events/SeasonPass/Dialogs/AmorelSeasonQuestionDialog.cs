namespace LumoGame;

/// <summary>The rules of the pass; a tap anywhere takes them away.</summary>
public sealed class AmorelSeasonQuestionDialog : BaseDialog
{
    public Button Mask = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Mask.Clicked.Add(() => Close(ignoreFade: true));
    }
}
