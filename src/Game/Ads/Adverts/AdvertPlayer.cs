namespace LumoGame;

/// <summary>
/// Plays one advert over the whole screen. It ends by itself, so a reward never waits for a tap. The game beneath
/// stands still, so that nothing of it passes unseen.
/// </summary>
public sealed class AdvertPlayer : Component
{
    public const float Seconds = 5, InterstitialLeastSeconds = 2;

    private const string TextRewardIn = "709002", TextCloseIn = "709003";
    private const float FadeTime = .2f;

    public Node Screen = null!, Wait = null!;
    public Label WaitText = null!;
    public Image Progress = null!;
    public Button AdvertClose = null!, Poster = null!;

    private Action<bool>? ended;
    private bool rewarded;
    private float played;

    public bool HasEnded => ended is null;

    private CanvasGroup Group => Get<CanvasGroup>()!;

    public void Play(string film, bool rewarded, Action clicked, Action<bool> ended)
    {
        this.rewarded = rewarded;
        this.ended = ended;
        var advert = Node.App.Templates.Make(film, Screen).Get<Advert>()!;
        Poster.Clicked.Add(clicked);
        Poster.Clicked.Add(advert.Greet);
        AdvertClose.Clicked.Add(() => End(watched: false));
        foreach (var part in Node.FindAll<IMoving>(withHidden: true)) part.RealTime = true;
        Node.App.Clock.StandsStill = true;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        if (!HasEnded) Node.App.Clock.StandsStill = false;
    }

    protected override void OnUpdate()
    {
        var passed = Node.App.Clock.RealDelta;
        if (HasEnded)
        {
            Group.Alpha -= passed / FadeTime;
            if (Group.Alpha <= 0) Node.Parent!.Destroy();
            return;
        }
        played += passed;
        Refresh();
        if (played >= Seconds) End(watched: true);
    }

    private void Refresh()
    {
        var left = (rewarded ? Seconds : InterstitialLeastSeconds) - played;
        Group.Alpha = Math.Min(1, played / FadeTime);
        Progress.Fill = played / Seconds;
        // The second tap of a double tap must not close what the first has opened.
        Wait.Active = left > 0;
        AdvertClose.Node.Active = rewarded ? played > FadeTime : left <= 0;
        WaitText.Text = (rewarded ? TextRewardIn : TextCloseIn).ToLocalizedString($"{MathF.Ceiling(left)}s");
    }

    private void End(bool watched)
    {
        if (ended is not { } tell) return;
        ended = null;
        Node.App.Clock.StandsStill = false;
        tell(watched);
    }
}
