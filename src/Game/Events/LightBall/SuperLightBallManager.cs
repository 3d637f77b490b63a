namespace LumoGame;

/// <summary>Ten wins light the ball; until the next loss every colour bomb is then a super bomb.</summary>
public sealed class SuperLightBallManager : MonoSingleton<SuperLightBallManager>
{
    public const int StartLevel = 125, StartActiveDay = 3, PreviewLevel = 60, MasxSuccessCount = 10;
    public const int FirstLevel = StartLevel + 1;

    private const string PopupKey = "SuperLightBall_FirstAutoPopupShown",
        CountKey = "SuperLightBall_TotalSuccessCount", LevelKey = "SuperLightBall_LastActiveLevel";

    /// <summary>It goes on counting while the ball shines.</summary>
    public int TotalSuccessCount { get => Setting.GetInt(CountKey, 0); set => Setting.SetInt(CountKey, value); }

    /// <summary>The level whose win lit the ball last.</summary>
    public int LastActiveLevel { get => Setting.GetInt(LevelKey, 0); set => Setting.SetInt(LevelKey, value); }

    public bool FirstAutoPopupShown
    {
        get => FirstTimes.IsOver(PopupKey);
        set => FirstTimes.Set(PopupKey, value);
    }

    /// <summary>The count as it is shown, out of ten.</summary>
    public int Bulbs => Math.Clamp(TotalSuccessCount, 0, MasxSuccessCount);

    public bool ShowEntrance => Level > PreviewLevel;

    public bool ReachStartLevel => Level > StartLevel;

    public bool ReachActivityDay => ProxyManager.userProxy.UserActiveDay >= StartActiveDay;

    public bool Enable => ReachStartLevel && ReachActivityDay;

    public bool JustEnable => Level == FirstLevel && ReachActivityDay;

    private static int Level => PuzzleMatchManager.CurrentLevel;

    private static SettingComponent Setting => GameEntry.Setting;

    public bool HasSuperLightBall() => Enable && TotalSuccessCount >= MasxSuccessCount;

    public void AddSuccessCount(int count = 1)
    {
        if (!Enable) return;
        if (TotalSuccessCount == MasxSuccessCount - 1) LastActiveLevel = Level - 1;
        TotalSuccessCount += count;
    }

    /// <summary>A loss costs only a ball that shines.</summary>
    public void ClearSuccessCount()
    {
        if (HasSuperLightBall()) TotalSuccessCount = 0;
    }

    public void TryShowBuffActiveDialog()
    {
        if (Enable && TotalSuccessCount == MasxSuccessCount)
            GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallDialog, new SuperLightBallDialog.Data());
    }

    public Node? LoadProgressUI() => AssetUtility.LoadGameobjecSync("DialogPanel/SuperLightBallProgress");
}
