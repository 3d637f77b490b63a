namespace LumoGame;

/// <summary>What the unfinished floor on top of the building says.</summary>
public sealed class DodOvavFloorComingSoonDialog : BaseDialog
{
    public Button Btn_Go = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Go.Clicked.Add(OnCloseButton);
    }
}
