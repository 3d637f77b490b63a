/*
 * Wraps a film player that is made on first use. Init wires its events once, and reading Player
 * runs Init, so subclasses need not call it first. WhenPrepared keeps calls until the film is
 * prepared; success, failure and release each empty both sets of one-time calls.
 */
namespace LumoGame;

/// <summary>
/// What the player on a screen and the pooled one share: a film player beside them, and its four events.
/// </summary>
public abstract class VideoComponent : Component
{
    private FilmPlayer? player;
    private Action? preparedOnce;

    public bool HasInit => player.Alive();

    public Action<FilmPlayer>? OnPrepareCompleted { get; set; }

    public Action<FilmPlayer>? OnVideoStarted { get; set; }

    public Action<FilmPlayer>? OnFinished { get; set; }

    public Action<FilmPlayer, string>? OnError { get; set; }

    protected FilmPlayer Player
    {
        get
        {
            Init();
            return player!;
        }
    }

    /// <summary>
    /// HasInit is asked first, since reading Player would create one.
    /// </summary>
    protected bool HasClip => HasInit && Player.Film.Length > 0;

    protected Action<FilmPlayer, string>? ErrorOnce { get; set; }

    public void Init()
    {
        if (HasInit) return;
        player = Node.GetOrAdd<FilmPlayer>();
        player.Prepared += Prepared;
        // The property is read when the event comes, so a handler set after Init is still heard.
        player.Began += () => OnVideoStarted?.Invoke(Player);
        player.Ended += () => OnFinished?.Invoke(Player);
        player.Failed += Failed;
    }

    /// <summary>Calls at once or when the film is prepared; not after a failure.</summary>
    protected void WhenPrepared(Action call)
    {
        // Without a film the call is dropped, not kept for a later one.
        if (!HasClip) return;
        if (Player.IsPrepared)
        {
            call();
            return;
        }
        preparedOnce += call;
        Player.Prepare();
    }

    protected void ReleaseVideoResource()
    {
        // Calls that wait for the old film must not run for the next.
        preparedOnce = null;
        ErrorOnce = null;
        if (HasInit) Player.Film = "";
    }

    private void Prepared()
    {
        OnPrepareCompleted?.Invoke(Player);
        // Taken out before it is run, so that a call which queues another neither loses it nor
        // runs twice.
        var once = preparedOnce;
        preparedOnce = null;
        ErrorOnce = null;
        once?.Invoke();
    }

    private void Failed(string message)
    {
        var once = ErrorOnce;
        preparedOnce = null;
        ErrorOnce = null;
        once?.Invoke(Player, message);
        OnError?.Invoke(Player, message);
    }
}
