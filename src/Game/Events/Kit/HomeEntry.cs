namespace LumoGame;

/// <summary>What an entry shows of its event's progress.</summary>
/// <param name="Goal">Without one there is no bar.</param>
/// <param name="Step">Which goal it is; the bar runs full once for each that a gain passes.</param>
/// <param name="Waiting">The number in the red dot.</param>
public readonly record struct EntryState(int Count = 0, int Goal = 0, int Step = 0, bool Dot = false, int Waiting = 0);

/// <summary>The look of an entry on the hub: a picture on a card, a timer or a bar below it, and a red dot.</summary>
public sealed class HomeEntry : Component
{
    private const float WinkEvery = 6, WinkTime = .6f, WinkSwell = 1.08f, WinkLagPerUnit = .001f;
    private const float LongestShow = 7, TurnEvery = 4;

    /// <summary>An entry's height, and that in a crowded column, where its foot covers the edge of its card.</summary>
    public const float Height = 80, CompactHeight = 70;

    private const float CompactFoot = 1.3f;

    public Image Picture = null!;
    public CountdownLabel Timer = null!;
    public CountBar Bar = null!;
    public Node Dot = null!, Badge = null!;
    public Label Number = null!;
    public GainFlight Flight = null!;

    /// <summary>The picture at rest, and the one that it winks with now and then.</summary>
    public Sprite? Rest, Wink;

    private EntryState shown, wanted;
    private bool hasTimer, hasState, arrived, isCompact;
    private Sequence? show;
    private Action? report;
    private OwnedTimer? deadline;

    /// <summary>What a win has booked stays out of sight until it has flown in.</summary>
    private bool Holds => hasState && (report is not null || LevelEvents.Instance.GainsOnTheirWay && !arrived);

    public void ShowPicture(Sprite? rest, Sprite? wink = null)
    {
        Rest = rest;
        Wink = wink;
        Picture.Sprite = rest;
    }

    /// <summary>Makes the entry low and its foot large, so that this is readable when the column shrinks.</summary>
    public void Pack(bool compact)
    {
        if (isCompact == compact) return;
        isCompact = compact;
        Node.Height = compact ? CompactHeight : Height;
        var growth = compact ? CompactFoot : 1 / CompactFoot;
        foreach (var (foot, text) in new[] { (Timer.Node, Timer.Time!), (Bar.Node, Bar.Count!) })
        {
            foot.Height *= growth;
            text.FontSize *= growth;
        }
    }

    public void ShowTime(Func<double> secondsLeft, Action? ended = null)
    {
        hasTimer = true;
        Timer.Follow(secondsLeft, ended);
        ArrangeFoot();
    }

    /// <summary>A word or a price in the timer's place; none takes the plate away.</summary>
    public void ShowCaption(string? text)
    {
        hasTimer = text is not null;
        Timer.Stop();
        Timer.Time!.Text = text ?? "";
        ArrangeFoot();
    }

    /// <param name="isNew">Nothing that still flies in belongs to it, so that it shows at once.</param>
    public void Show(EntryState state, bool isNew = false)
    {
        wanted = state;
        if (isNew || !Holds) Apply();
    }

    /// <summary>
    /// Lets icons fly in, then moves the bar to the last state that it was given. <paramref name="done"/> comes exactly
    /// once, also when the entry is hidden or the show takes too long.
    /// </summary>
    public void ShowGain(Sprite? icon, int amount, bool doubled, Action done) =>
        Play(done, () => Flight.Icons(icon, amount, doubled));

    /// <summary>The same for a gain that is only "+1".</summary>
    public void ShowPlusOne(Action done) => Play(done, Flight.PlusOne);

    /// <summary>The same for a flight of the event's own.</summary>
    public void Play(Action done, Func<Sequence> flight)
    {
        Finish();
        report = done;
        if (!ActiveAndEnabled)
        {
            Finish();
            return;
        }
        deadline = After(LongestShow, Finish);
        ArrangeFoot();
        show = flight().OwnedBy(this).OnComplete(RunBar);
    }

    protected override void OnCreated()
    {
        if (Rest is not null) Picture.Sprite = Rest;
        ArrangeFoot();
    }

    protected override void OnEnabled() => Run(Winking());

    protected override void OnDisabled() => Finish();

    protected override void OnUpdate()
    {
        arrived &= LevelEvents.Instance.GainsOnTheirWay;
        if (shown != wanted && !Holds) Apply();
        if (hasTimer && shown.Goal > 0) ArrangeFoot();
    }

    private void RunBar()
    {
        if (shown.Goal < 1 || wanted.Goal < 1 || shown == wanted) Finish();
        else show = Bar.RunTo(wanted.Count, wanted.Goal, wanted.Step - shown.Step).OwnedBy(this).OnComplete(Finish);
    }

    private void Finish()
    {
        if (report is not { } done) return;
        report = null;
        arrived = true;
        deadline?.Cancel();
        show?.Kill();
        if (Node.Alive())
        {
            Flight.Clear();
            Apply();
        }
        done();
    }

    private void Apply()
    {
        shown = wanted;
        hasState = true;
        Dot.Active = shown is { Dot: true, Waiting: < 1 };
        Badge.Active = shown.Waiting > 0;
        Number.Text = $"{shown.Waiting}";
        Bar.Show(shown.Count, shown.Goal);
        ArrangeFoot();
    }

    // There is room for one of them: an entry that has both shows them in turn, and the bar while something flies in.
    private void ArrangeFoot()
    {
        var barsTurn = report is not null || (int)(Node.App.Clock.Now / TurnEvery) % 2 == 0;
        Bar.Node.Active = shown.Goal > 0 && (!hasTimer || barsTurn);
        Timer.Node.Active = hasTimer && !Bar.Node.Active;
    }

    // All entries wink in one wave down their columns, so that the hub can rest in between.
    private IEnumerator<Wait> Winking()
    {
        Picture.Sprite = Rest ?? Picture.Sprite;
        while (true)
        {
            if (Wink is { } next) Node.App.Sprites.Prepare([next], Picture.Node.Width / next.Size.X);
            var lag = Math.Abs(Node.AnchoredPosition.Y) * WinkLagPerUnit;
            yield return Wait.Seconds(WinkEvery - (float)(Node.App.Clock.Now % WinkEvery) + lag);
            if (Wink is null) continue;
            Picture.Sprite = Wink;
            yield return Picture.Node.ScaleTo(WinkSwell, WinkTime / 2).Loop(2, LoopMode.BackAndForth);
            Picture.Sprite = Rest;
        }
    }
}
