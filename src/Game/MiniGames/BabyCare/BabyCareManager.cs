namespace LumoGame;

[NotBuilt]
public sealed class BabyCareManager : MonoSingleton<BabyCareManager>
{
    public bool IsParticipateInBabyCare() => false;

    public int GetLevelToHammerCount(int position) => 0;

    public int GetCurrentStage() => -1;

    public bool CanRemainHammerBreakAllGrid() => false;

    public void AddHammerCount(int count) { }
}
