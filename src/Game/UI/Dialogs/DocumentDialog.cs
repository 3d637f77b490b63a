namespace LumoGame;

/// <summary>A long text to read: the privacy policy or the licence, each a layout of its own.</summary>
public sealed class DocumentDialog : BaseDialog
{
    public Button CloseButton = null!;
    public ScrollView Scroll = null!;

    public static void ShowPrivacyPolicy() => GameEntry.UI.OpenOnce("PrivacyPolicy");

    public static void ShowLicence() => GameEntry.UI.OpenOnce("Licence");

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        CloseButton.Clicked.Add(AnimaClose);
    }

    protected override void OnOpen(object? userData)
    {
        Node.RebuildLayout();
        Scroll.StopMotion();
        Scroll.VerticalPosition = 1;
        base.OnOpen(userData);
    }
}
