namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const int BalloonMoves = 3;
    private const float RewardSettleTime = .5f;

    public static int TestLevel
    {
        get => PrefsUtils.GetInt(nameof(TestLevel), 1);
        set => PrefsUtils.SetInt(nameof(TestLevel), value);
    }

    /// <summary>The present for an advertisement has not come in this level yet, or was missed.</summary>
    public bool BalloonCanFall { get; set; }

    public bool CanFallBalloon() =>
        BalloonCanFall && currentLimit == BalloonMoves && AdRoasManger.Instance.CanShowAd(AdsTuKey.AD_level_tool_pop);

    /// <summary>
    /// Waits until the bomber plane's work has settled; then the level is won, or goes on with the action.
    /// </summary>
    public IEnumerable<Wait> WaitForAddStepAndBooster(Action? action)
    {
        while (!CanCheckEnd()) yield return Wait.Frame;
        yield return Wait.Seconds(RewardSettleTime);
        if (AllGoalsComplete) GoalsCompleteDone();
        else action?.Invoke();
        SetFlag(Flag.BomberPlane, false);
    }
}
