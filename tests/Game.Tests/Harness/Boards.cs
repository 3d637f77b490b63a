namespace Game.Tests;

/// <summary>One game for all tests of a class; each starts its own level in it.</summary>
public sealed class Boards : IDisposable
{
    private readonly BoardHost host = new();

    /// <summary>The game, as that of the test's thread.</summary>
    public BoardHost Host
    {
        get
        {
            host.App.Enter();
            return host;
        }
    }

    public void Dispose() => host.Dispose();
}
