/*
 * Holds the match-3 record of one player: free boosters and extra steps per level, power and layer
 * values, and the drawn reward of one hard level. Level queries go through GetOrCreateLevel, so
 * even a question about an unknown level adds an entry to the list. Writers either pass an action
 * to Change or edit the model directly and then call Save.
 */
namespace LumoGame;

/// <summary>What was given for free in one level.</summary>
public sealed class MatchGameLevelModel
{
    public int level;
    public bool hasGotFreeBomb, hasGotFreeSwitch, hasGotFreeColorBomb, hasGotFreeLollipop, hasGotFreeExtraStep;
}

/// <summary>The reward that was drawn for a hard level.</summary>
public sealed class HardLevelReward
{
    public int hardLevel, hardLevelCoinReward, hardLevelDiamondReward;
    public bool hasFreeGot;
}

/// <summary>The player as the match-3 game knows them.</summary>
public sealed class MatchGameModel
{
    public List<MatchGameLevelModel> levelList = [];
    public int userPower = -1, userPowerV3 = -1, userLayer;
    public HardLevelReward? hardLevelReward;
    public int bonusLevelId = -1;

    /// <summary>The lowest layer that was ever set; 0 for none yet.</summary>
    public int useMaxrLayer;
}

/// <summary>Keeps the player's record of the match-3 game.</summary>
public sealed class MatchGameProxy(string proxyName) : BaseProxy<MatchGameModel>(proxyName)
{
    public MatchGameLevelModel GetOrCreateLevel(int level)
    {
        if (Model.levelList.Find(entry => entry.level == level) is { } known) return known;
        Change(model => model.levelList.Add(new MatchGameLevelModel { level = level }));
        // The new entry was just appended, so it is the last one; this relies on Change running
        // its action before it returns.
        return Model.levelList[^1];
    }

    /// <summary>
    /// The type is matched together with the level's entry; a type that has no flag here gives
    /// false.
    /// </summary>
    public bool HasGotFreeBooster(int level, BoosterType type) => (type, GetOrCreateLevel(level)) is
        (BoosterType.Lollipop, { hasGotFreeLollipop: true }) or (BoosterType.Bomb, { hasGotFreeBomb: true })
        or (BoosterType.Switch, { hasGotFreeSwitch: true }) or (BoosterType.ColorBomb, { hasGotFreeColorBomb: true });

    public void GotFreeBooster(int level, BoosterType type)
    {
        var entry = GetOrCreateLevel(level);
        // The |= keeps flags that are already set: after a Bomb, a Lollipop leaves both true. A
        // type other than these four changes no flag.
        entry.hasGotFreeLollipop |= type == BoosterType.Lollipop;
        entry.hasGotFreeBomb |= type == BoosterType.Bomb;
        entry.hasGotFreeSwitch |= type == BoosterType.Switch;
        entry.hasGotFreeColorBomb |= type == BoosterType.ColorBomb;
        Save();
    }

    public bool HasGotFreeExtraStep(int level) => GetOrCreateLevel(level).hasGotFreeExtraStep;

    public void GotFreeExtraStep(int level) => Change(_ => GetOrCreateLevel(level).hasGotFreeExtraStep = true);

    public void SetUserPower(int power) => Change(model => model.userPower = power);

    public void SetUserPowerV3(int power) => Change(model => model.userPowerV3 = power);

    public void SetBonusLevelId(int id) => Change(model => model.bonusLevelId = id);

    public void SetUserLayer(int layer)
    {
        Model.userLayer = layer;
        // Layer 0 is stored in userLayer but skips the minimum, where 0 means unset. Setting 5, 3,
        // 4 and 0 in turn gives minimums of 5, 3, 3 and 3.
        if (layer != 0 && (Model.useMaxrLayer == 0 || Model.useMaxrLayer >= layer)) Model.useMaxrLayer = layer;
        Save();
    }

    /// <summary>The reward of that level; it is drawn once and stays until another level is asked for.</summary>
    public HardLevelReward UpdateHardLevelDataAndGet(int level)
    {
        var reward = Model.hardLevelReward ??= new HardLevelReward();
        if (reward.hardLevel == level) return reward;
        reward.hardLevelCoinReward = CoinsOf(LevelPosition.Of(level));
        reward.hardLevelDiamondReward = Draw([40, 45, 50]);
        reward.hardLevel = level;
        Save();
        return reward;
    }

    /// <summary>
    /// Without a drawn reward this sets nothing.
    /// </summary>
    public void SetHardLevelRewardHasFreeGot() => Change(static model => model.hardLevelReward?.hasFreeGot = true);

    /// <summary>
    /// Groups below Exp_1 draw one of three amounts whatever the position; the others get 0 at a
    /// normal position and its WinCoins otherwise.
    /// </summary>
    private static int CoinsOf(int position) =>
        ABTestManager.Instance.ExtraCoinExp() < ExpGroup.Exp_1 ? Draw([100, 150, 200])
        : position == LevelPosition.Normal ? 0 : LevelPosition.WinCoins(position);

    private static int Draw(List<int> amounts) => amounts.RandomOne();
}
