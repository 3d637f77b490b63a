namespace LumoGame;

/// <summary>
/// A screen of the first visit. Whoever has opened it goes on when it is answered; closed in another way, it tells
/// nothing.
/// </summary>
public abstract class LessonDialog : BaseDialog
{
    private Action? answered;

    public abstract record LessonData(Action? Answered);

    protected override void OnInit(object? userData)
    {
        NeedAnimation = false;
        base.OnInit(userData);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        answered = (userData as LessonData)?.Answered;
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        answered = null;
        base.OnClose(isShutdown, userData);
    }

    protected void Answer()
    {
        if (!Usable) return;
        var goOn = answered;
        Dissolve.Begin();
        Close(ignoreFade: true);
        goOn?.Invoke();
    }

    protected Sequence Timeline() => Motion.Sequence().OwnedBy(Node, endWithHiding: true).RealTime();
}
