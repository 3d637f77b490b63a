namespace LumoGame;

/// <summary>A light ball waits on the board after ten wins in a row.</summary>
[NotBuilt]
public sealed class SuperLightBallManager : MonoSingleton<SuperLightBallManager>
{
    public const int MasxSuccessCount = 10;

    public bool Enable => false;

    public bool JustEnable => false;

    public int LastActiveLevel => 0;

    public bool ShowEntrance => false;

    public bool FirstAutoPopupShown { get; set; }

    public bool HasSuperLightBall() => false;

    public void AddSuccessCount(int count = 1) { }

    public void ClearSuccessCount() { }

    public bool TryShowBuffActiveDialog() => false;
}
