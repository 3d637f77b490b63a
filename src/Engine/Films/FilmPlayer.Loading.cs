namespace Engine;

public sealed partial class FilmPlayer
{
    /// <summary>Less than any frame.</summary>
    private const float PollSeconds = .001f;

    private (Graphic Graphic, Color Own)[] colors = [];
    private Node? frame;
    private Film? reel;
    private OwnedTimer? waiting;

    /// <summary>Multiplies the film's colours; its alpha fades the film as one picture.</summary>
    public Color Tint
    {
        get;
        set
        {
            field = value;
            if (frame.Alive()) Dye();
        }
    } = Color.White;

    /// <summary>
    /// All its pictures are ready. Like <see cref="Failed"/> it never comes inside the call that asks.
    /// </summary>
    public event Action? Prepared;

    /// <summary>The film is missing or damaged; with a line that says so.</summary>
    public event Action<string>? Failed;

    public bool IsPrepared { get; private set; }

    public bool IsPreparing => waiting is not null;

    /// <summary>
    /// Loads the film, shows its present moment and has all its pictures painted; also while it is hidden.
    /// </summary>
    public void Prepare()
    {
        if (IsPrepared || IsPreparing) return;
        if (Engine.Film.Find(Film) is not { } film)
        {
            waiting = After(PollSeconds, Fail, realTime: true);
            return;
        }
        Load(film);
        Node.App.Sounds.Prepare(film.Sounds);
        WaitFor(Node.App.Sprites.Prepare(frame!));
    }

    /// <summary>Stops and gives up what was loaded; the name stays.</summary>
    public void Release()
    {
        Pause();
        waiting?.Cancel();
        if (frame.Alive()) frame.Destroy();
        waiting = null;
        frame = null;
        reel = null;
        colors = [];
        IsPrepared = false;
        Time = 0;
    }

    protected internal override void OnRectChanged()
    {
        if (frame.Alive()) Fit();
    }

    private void Load(Film film)
    {
        frame = new Node("Film", Node);
        frame.SetFirst();
        frame.Add<CanvasGroup>().BlocksTaps = false;
        frame.Add<Mask>();
        reel = film.Node.Copy(frame).Get<Film>()!;
        colors = [.. frame.FindAll<Graphic>(withHidden: true).Select(graphic => (graphic, graphic.Color))];
        reel.Rehearse();
        Fit();
        Dye();
        Seek(Time);
    }

    private void Fit()
    {
        var natural = reel!.Node.Size;
        var size = Node.Width > 0 && Node.Height > 0 ? Node.Size : natural;
        frame!.Size = size;
        reel.Node.Scale = MathF.Max(size.X / natural.X, size.Y / natural.Y);
    }

    private void Dye()
    {
        frame!.Get<CanvasGroup>()!.Alpha = Tint.A;
        foreach (var (graphic, own) in colors) graphic.Color = own * Tint.Fade(1);
    }

    private void WaitFor(Task painting) => waiting = After(PollSeconds, () =>
    {
        if (!painting.IsCompleted)
        {
            WaitFor(painting);
            return;
        }
        waiting = null;
        IsPrepared = true;
        Prepared?.Invoke();
        if (wanted && IsPrepared) Play();
    }, realTime: true);

    private void Fail()
    {
        waiting = null;
        wanted = false;
        var why = $"The film \"{Film}\" can't be played.";
        Log.Warning(why);
        Failed?.Invoke(why);
    }
}
