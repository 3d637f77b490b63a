/*
 * Gives the scene a booster call that leaves candy and board untouched.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    public void ForceSetBooster(Candy target, BoosterType boosterType, string source) { }
}
