/*
 * Always allows the end check, while the two ending steps do nothing.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    public bool CanCheckEnd() => true;
    public void CheckEndGame() { }
    public void GoalsCompleteDone() { }
}
