namespace LumoGame;

/// <summary>Two pages that take turns. A tap during a turn ends that turn, so that one can leaf quickly.</summary>
public sealed class PageTurn<TPage>(TPage[] pages) where TPage : Component
{
    private int front;
    private Sequence? turn;

    public TPage Front => pages[front];

    /// <summary>Breaks a turn off, and leaves the page in front alone.</summary>
    public void Settle()
    {
        turn?.Kill();
        foreach (var page in pages) page.Node.Active = page == Front;
    }

    /// <param name="slide">Moves the first page out of sight, and the second into it.</param>
    public void Turn(Func<TPage, TPage, Sequence> slide)
    {
        turn?.Kill(complete: true);
        var old = Front;
        front = 1 - front;
        Front.Node.Active = true;
        turn = slide(old, Front).Call(() => old.Node.Active = false);
    }
}
