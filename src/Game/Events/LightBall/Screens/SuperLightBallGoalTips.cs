/*
 * Draws the ball over a level from the manager's state, once at the start and again whenever the
 * scene reports its game data ready. A tap opens the rules once the ball is enabled; before that
 * it toggles a short tip naming the level or the day still to be reached.
 */
using static LumoGame.SuperLightBallManager;

namespace LumoGame;

/// <summary>The ball over a level: locked, filling or shining. A tap explains it.</summary>
public sealed class SuperLightBallGoalTips : Component
{
    private const string TextFromLevel = "30946", TextFromDay = "30947";
    private const float TipTime = 3;

    public Button ballButton = null!;
    public Image ball = null!;
    public CountBar bar = null!;
    public Node padlock = null!, shine = null!, tips = null!;
    public Label tipsText = null!;

    private MatchGameScene? scene;

    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    protected override void OnCreated() => ballButton.Clicked.Add(OnClickBall);

    protected override void OnStarted()
    {
        scene = MatchGameScene.Instance;
        if (scene.Alive()) scene.OnGameDataInit += Refresh;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        // The scene can be destroyed before this component, and then there is nothing to leave.
        if (scene.Alive()) scene.OnGameDataInit -= Refresh;
    }

    private void Refresh()
    {
        var lit = Ball.HasSuperLightBall();
        ballButton.Node.Active = Ball.ShowEntrance;
        tips.Active = false;
        padlock.Active = !Ball.Enable;
        bar.Node.Active = Ball.Enable;
        shine.Active = lit;
        ball.Sprite = Node.App.Sprites.Get(lit ? "art/events/ball/ball-on" : "art/events/ball/ball");
        bar.Show(Ball.Bulbs, MasxSuccessCount);
    }

    private void OnClickBall()
    {
        if (Ball.Enable)
        {
            GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallTipsDialog);
            return;
        }
        tips.Active = !tips.Active;
        tipsText.Text = Ball.ReachStartLevel
            ? TextFromDay.ToLocalizedString(StartActiveDay)
            : TextFromLevel.ToLocalizedString(FirstLevel);
        // Each tap starts the time anew. Otherwise, a tip opened at 0, closed at 1 and opened
        // again at 2 seconds would vanish at 3, by the first tap's timer.
        StopTimers();
        After(TipTime, () => tips.Active = false);
    }
}
