/*
 * Shows the ball's state from SuperLightBallManager and, when opened with data while the ball is
 * lit, hands the ball over. OnOpen fills the panel; in a hand-over it first leaves the last bulb
 * dark, and a timer then lights it. Button or close then starts the flight to the hub, whose end
 * closes the dialog, and OnClosed runs the caller's callback. HandOver is static because
 * SuperLightBallActiveDialog ends the same way.
 */
using static LumoGame.SuperLightBallManager;

namespace LumoGame;

public sealed class SuperLightBallDialog : PanelDialog<SuperLightBallPanel>
{
    /// <summary>
    /// With it the dialog hands the ball over; <paramref name="OnClose"/> comes when that has landed.
    /// </summary>
    public sealed record Data(Action? OnClose = null);
}

/// <summary>
/// The ball over its dance floor: what wakes it up, how many bulbs are lit, and the moment when it shines.
/// </summary>
public sealed class SuperLightBallPanel : DialogPanel
{
    public const int ShineSound = 3009;

    private const string TextStart = "30697", TextMore = "30698", TextShines = "30699", TextLevel = "30708",
        TextDay = "30709";
    private const string TextGotIt = "1019102", TextFromLevel = "30694", TextFromDay = "30706";
    private const float BulbRadius = 128, BulbArc = 216, ShineAfter = .6f;

    public Node stage = null!, progress = null!, unlockTips = null!, shine = null!;
    public Image ball = null!, mascot = null!;
    public Image[] bulbs = [];
    public CountBar bar = null!;
    public BallCondition levelRow = null!, dayRow = null!;
    public Label txtTips = null!, txtBtn = null!;
    public Button playButton = null!, finsihBtn = null!, tipsButton = null!;

    private SuperLightBallDialog.Data? data;

    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    public override void OnOpen(object? userData)
    {
        data = userData as SuperLightBallDialog.Data;
        // Bulbs count as none until the ball is enabled. Data alone is not enough for a hand-over,
        // nor is a lit ball: opened from the hub's entry, which passes no data, a full ball is
        // only shown.
        var (lit, handsOver) = (Ball.Enable ? Ball.Bulbs : 0, data is not null && Ball.HasSuperLightBall());
        stage.Active = true;
        progress.Active = Ball.Enable;
        unlockTips.Active = !Ball.Enable;
        finsihBtn.Node.Active = handsOver;
        playButton.Node.Active = !handsOver;
        // With 7 bulbs lit the text names the 3 that are missing; none and all ten have texts of
        // their own.
        txtTips.Text = lit switch
        {
            0 => TextStart.ToLocalizedString(MasxSuccessCount),
            MasxSuccessCount => TextShines.ToLocalizedString(),
            _ => TextMore.ToLocalizedString(MasxSuccessCount - lit),
        };
        // The level is asked for before the day, so a player who lacks both reads about the level.
        txtBtn.Text = Ball switch
        {
            { Enable: true } => TextGotIt.ToLocalizedString(),
            { ReachStartLevel: false } => TextFromLevel.ToLocalizedString(FirstLevel),
            _ => TextFromDay.ToLocalizedString(StartActiveDay),
        };
        playButton.Node.GetOrAdd<CanvasGroup>().Grey = !Ball.Enable;
        bar.Show(lit, MasxSuccessCount);
        levelRow.Show(TextLevel.ToLocalizedString(FirstLevel), PuzzleMatchManager.CurrentLevel, FirstLevel);
        dayRow.Show(TextDay.ToLocalizedString(StartActiveDay), ProxyManager.userProxy.UserActiveDay, StartActiveDay);
        // A hand-over starts with 9 of 10 bulbs, so that SwitchOn has one to light .6 seconds
        // later.
        Light(handsOver ? lit - 1 : lit);
        if (handsOver) After(ShineAfter, SwitchOn);
    }

    /// <summary>
    /// While a hand-over is on, closing also goes through the flight, so the ball is not skipped.
    /// </summary>
    public override void OnCloseButton()
    {
        if (finsihBtn.Node.Active) ShowBallAnimation();
        else Dialog.Close();
    }

    public override void OnClosed() => data?.OnClose?.Invoke();

    /// <summary>Sends the ball to the hub's play button, and closes the dialog when it is there or can't fly.</summary>
    public static void HandOver(Image ball, BaseDialog dialog)
    {
        const float Pause = .13f;
        var from = TrailPlayUI.Instance.PlaceOf(ball.Node);
        // Without a flight there is no landing to call Close, so it is called at once.
        if (!EffectMoveManager.ShowGetBoosterItemAnim(from, ball.Sprite, Close, Pause)) Close();

        void Close()
        {
            // The dialog may have gone or been closed while the ball was flying.
            if (dialog.Alive() && dialog.Node.Active) dialog.Close(ignoreFade: true);
        }
    }

    protected override void OnCreated()
    {
        foreach (var (index, bulb) in bulbs.Index())
        {
            // Spreads the bulbs evenly over the arc, with its middle at the top, since the sine
            // gives x. With ten bulbs the angles run from -108 to 108 degrees in steps of 24.
            // Needs at least two bulbs, as the index is divided by their number less one.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(BulbArc * ((float)index / (bulbs.Length - 1) - .5f)));
            bulb.Node.AnchoredPosition = BulbRadius * new Vector2(sin, cos);
        }
        playButton.Clicked.Add(OnCloseButton);
        finsihBtn.Clicked.Add(ShowBallAnimation);
        tipsButton.Clicked.Add(() => GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallTipsDialog));
    }

    /// <summary>
    /// Ball, mascot and shine change only at the full count; one bulb less leaves them all in their
    /// plain look.
    /// </summary>
    private void Light(int count)
    {
        var (sprites, full) = (Node.App.Sprites, count == MasxSuccessCount);
        foreach (var (index, bulb) in bulbs.Index())
            bulb.Sprite = sprites.Get(index < count ? "art/events/ball/bulb-on" : "art/events/ball/bulb");
        ball.Sprite = sprites.Get(full ? "art/events/ball/ball-on" : "art/events/ball/ball");
        mascot.Sprite = sprites.Get(full ? "art/interface/mascot-happy" : "art/interface/mascot");
        shine.Active = full;
    }

    private void SwitchOn()
    {
        Light(MasxSuccessCount);
        ball.Node.PunchScale(new Vector2(.25f), .5f, vibrato: 4);
        GameEntry.Sound.PlaySound(ShineSound);
    }

    private void ShowBallAnimation()
    {
        // The hidden stage marks a flight that has begun, so a second tap does not send another
        // ball.
        if (!stage.Active) return;
        // A tap within the first .6 seconds comes before SwitchOn: its timer is dropped and the
        // ball lit here, because HandOver flies whatever sprite the ball has now.
        StopTimers();
        Light(MasxSuccessCount);
        stage.Active = false;
        HandOver(ball, Dialog);
    }
}

/// <summary>One of the two things that the ball waits for.</summary>
public sealed class BallCondition : Component
{
    public Label caption = null!;
    public CountBar bar = null!;
    public Node done = null!;

    public void Show(string text, int count, int goal)
    {
        caption.Text = text;
        done.Active = count >= goal;
        // Capped, so level 130 of 126 still reads as 126 of 126.
        bar.Show(Math.Min(count, goal), goal);
    }
}
