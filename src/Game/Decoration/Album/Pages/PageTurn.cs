namespace LumoGame;

/// <summary>Two pages that take turns. Whoever shows them hears when they begin to slide, and when they stand.</summary>
public sealed class PageTurn<TPage>(TPage[] pages, Action<bool> slides) where TPage : Component
{
    private int front;
    private Sequence? turn;

    public TPage Front => pages[front];

    /// <summary>Breaks a turn off, and leaves the page in front alone.</summary>
    public void Settle()
    {
        turn?.Kill();
        foreach (var page in pages) page.Node.Active = page == Front;
        slides(false);
    }

    /// <param name="slide">Moves the first page out of sight, and the second into it.</param>
    public void Turn(Func<TPage, TPage, Sequence> slide)
    {
        var old = Front;
        front = 1 - front;
        Front.Node.Active = true;
        slides(true);
        turn = slide(old, Front).Call(Settle);
    }
}
