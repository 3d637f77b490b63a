namespace MatchGame.Scenes;

// Showing and hiding the level, and what is counted in one attempt at it.
public sealed partial class MatchGameScene
{
    /// <summary>How often moves or time have run out in this attempt.</summary>
    public int currentFailTimes { get; private set; }

    /// <summary>Continues of any kind in this attempt.</summary>
    public int MoreStepGoodIndex { get; set; }

    public int MoreStepUseDiamondGoodIndex { get; set; }

    public int MoreStepUseAdIndex { get; set; }

    public void ResetLevelPlay()
    {
        currentFailTimes = MoreStepGoodIndex = MoreStepUseDiamondGoodIndex = MoreStepUseAdIndex = 0;
        lossBooked = endsWithCombo = false;
        delayTime = 0;
        prize = null;
        certainWin = null;
    }

    /// <summary>Starts the current level from its untouched data, at the first entry as after a loss.</summary>
    public void ReloadScene()
    {
        Dissolve.Begin();
        LevelConfigManager.Instance.CatchReloadClone();
        isActiveScene = true;
        rootObject.Active = gameUi.Node.Active = true;
        DelayStartGame();
    }

    /// <summary>Nothing that the level has begun goes on after this.</summary>
    public void HideScene()
    {
        isActiveScene = false;
        EndGame();
        EndAttempt();
    }
}
