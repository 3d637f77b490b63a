namespace LumoGame;

/// <summary>A special guest on a card, saying something.</summary>
public sealed class GuestIntroduction : Component
{
    // Behind the name stand what they say at the first meeting, later, and when they have come to stay.
    private const int Greeting = 1, Staying = 3;

    public DodOvavCollectionNpcView card = null!;
    public Label nameText = null!, line = null!;

    public void Show(DRDodOvavNPC guest, bool stays)
    {
        card.Show(guest);
        nameText.TextKey = guest.NameLocalizationId;
        line.TextKey = $"{int.Parse(guest.NameLocalizationId) + (stays ? Staying : Greeting)}";
    }
}

/// <summary>
/// Presents people of the mall. Its buttons answer once all have come in, and its opener is called back exactly once.
/// </summary>
public abstract class PeopleDialog : BaseDialog
{
    public Animator entrance = null!;
    public Button goOn = null!;

    private Action? closed;

    /// <summary>Fills the dialog; false if there is nobody to present.</summary>
    protected abstract bool Present(object? userData, out Action? onClosed);

    /// <summary>The first answer counts.</summary>
    protected virtual void Answer() => Close(ignoreFade: true);

    /// <summary>Whoever takes it has to make the call.</summary>
    protected Action? TakeClosed()
    {
        var taken = closed;
        closed = null;
        return taken;
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        entrance.Completed += _ => Usable = true;
        goOn.Clicked.Add(Answer);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        var anybody = Present(userData, out closed);
        Usable = false;
        if (!anybody) Close(ignoreFade: true);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        if (!isShutdown) TakeClosed()?.Invoke();
    }
}
