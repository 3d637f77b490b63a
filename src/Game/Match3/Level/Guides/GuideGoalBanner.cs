/*
 * Plays the announcement of a level's goals as one chain of tweens. Show fills the banner and
 * starts the chain: the panel drops in, the goals swell in turn, MoveGoals sends them to the top
 * bar, and the banner fades. Close swaps that chain for a slide to the side. Both go through Play,
 * which keeps a single sequence running and, at its end, hides the node and tells onClose.
 */
namespace MatchGame.UI;

/// <summary>Drops in over the level, names its goals, and sends them to their places in the top bar.</summary>
public sealed class GuideGoalBanner : Component
{
    private const string TextGoals = "20052", TextCollect = "20060", TextCoinRain = "30070", TextEveryCoin = "20072";
    private const float Above = 400, DropTime = .5f, SwellTime = .2f, LookTime = .6f, FadeTime = .4f,
        LeaveTime = .7f;

    public LevelSkin skin = null!;
    public CanvasGroup canvasGroup = null!;
    public Node panel = null!, group = null!, imgCollectCoin = null!;
    public Label txtTitle = null!, txtTips = null!;
    public GoalUiElement itemGoalPrefab = null!;

    private readonly List<GoalUiElement> elements = [];
    private Sequence? playing;
    private float rest;

    /// <summary>The banner has gone; each listener hears it once.</summary>
    public Listeners onClose { get; } = new();

    public void Show(IReadOnlyList<CandyGoal> goals, int level)
    {
        Node.Active = true;
        skin.Apply(LevelPosition.Of(level));
        SetGoal(goals, level);
        StartAnim();
    }

    /// <summary>Leaves to the side before its time.</summary>
    public void Close() =>
        Play(Motion.Sequence().Append(panel.MoveXTo(1.5f * Node.Width, LeaveTime, Space.Local).Ease(Ease.InQuad)));

    /// <summary>
    /// The resting height is read once, before any animation moves the panel; StartAnim measures
    /// its drop from it.
    /// </summary>
    protected override void OnCreated() => rest = panel.LocalPosition.Y;

    private void SetGoal(IReadOnlyList<CandyGoal> goals, int level)
    {
        // The copies of an earlier Show go first, or they would stand beside the new ones.
        elements.ForEach(static element => element.Node.Destroy());
        elements.Clear();
        // True only for a single goal that is about coins; coins among other goals are listed like
        // the rest. The element list then stays empty, so nothing swells or flies.
        var onlyCoins = goals is [CollectCoinGoal];
        group.Active = !onlyCoins;
        imgCollectCoin.Active = onlyCoins;
        (txtTitle.TextKey, txtTips.TextKey) = onlyCoins ? (TextCoinRain, TextEveryCoin) : (TextGoals, TextCollect);
        if (onlyCoins) return;
        foreach (var goal in goals)
        {
            elements.Add(itemGoalPrefab.Node.Copy(group).Get<GoalUiElement>()!);
            elements[^1].Fill(goal, level);
        }
    }

    private void StartAnim()
    {
        canvasGroup.Alpha = 0;
        // Also sets X back to 0, since Close leaves the panel off to the side.
        panel.LocalPosition = new Vector2(0, rest + Above);
        var show = Motion.Sequence().Append(panel.MoveYTo(rest, DropTime, Space.Local).Ease(Ease.OutBack))
            .Join(canvasGroup.FadeTo(1, DropTime));
        foreach (var element in elements)
            show.Append(element.Node.ScaleTo(1.3f, SwellTime).Loop(2, LoopMode.BackAndForth));
        // The wait lasts as long as the "goal" flight that MoveGoals starts, so the fade begins
        // when the goals arrive; without elements it is 0.
        Play(show.Wait(LookTime).Call(MoveGoals).Wait(elements.Count > 0 ? FlightLook.Named("goal").seconds : 0)
            .Append(canvasGroup.FadeTo(0, FadeTime)));
    }

    /// <summary>Each goal hides where it arrives, for the bar shows it too.</summary>
    private void MoveGoals()
    {
        if (MatchGameScene.ActiveScene is not { } scene) return;
        foreach (var element in elements)
        {
            // A goal without a place in the bar stays on the banner and fades with it.
            if (scene.gameUi.goalUi.GetGoalUiElement(element.currentCandyGoal!.Subject) is not { } place) continue;
            element.Node.FlyTo("goal", place.Node.WorldPosition).Call(() => element.Node.Active = false);
        }
    }

    private void Play(Sequence next)
    {
        // Two sequences would pull at the same panel, so the running one is stopped first.
        playing?.Kill();
        playing = next.OwnedBy(this).OnComplete(() =>
        {
            Node.Active = false;
            onClose.Tell();
            // Clearing after the call means that whoever wants to hear of the next showing must
            // add itself again.
            onClose.Clear();
        });
    }
}
