/*
 * Answers what the level's display asks about skins, winning streaks, booster unlocks and the end
 * of the game. All but the last are fixed: no streak bonus, and level 1 for every booster.
 */
namespace LumoGame
{
    public sealed class LevelSkin : Component
    {
        public void Apply(int position) { }
    }

    public sealed class ConsecutiveSuccessHelper : MonoSingleton<ConsecutiveSuccessHelper>
    {
        public bool ConsecutiveSuccessBonusEnable(int level) => false;
        public List<BoosterType> GetBonusProp() => [];
    }

    public sealed class LevelRewardProcessManager : MonoSingleton<LevelRewardProcessManager>
    {
        public int GetBoosterUnlockLevel(BoosterType boosterType) => 1;
    }

    public static class FirstHardLevelTipDialog
    {
        public sealed record Data(int position, Action closeCallBack);
    }
}

namespace MatchGame.Scenes
{
    public sealed partial class MatchGameScene
    {
        /// <summary>
        /// Read afresh from the current procedure at each call, so it turns true as soon as that
        /// becomes End.
        /// </summary>
        public bool IsGameFinish() => gameProcedure == GameProcedure.End;
        public void OpenQuitGameDialog() { }
        public void ShowVipAddStep(bool hasLimitStep5) { }
    }
}
