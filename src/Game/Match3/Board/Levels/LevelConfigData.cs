namespace MatchGame.Common;

/// <summary>The local settings of the levels, a small file in the player's data folder.</summary>
public sealed class LevelConfigData
{
    /// <summary>
    /// An update that changes boards raises it: a level keeps its first number of moves as long as this stays the same.
    /// </summary>
    public int config_version = 3;

    public string md5 = "";
    public string link = "/game/cash/zorbit/coin/inapp/grade_config";

    /// <summary>The last level that has a file of its own; below 1 the game's own number counts.</summary>
    public int period_level_id;

    public bool is_new_version;
    public int exp;
    public int alg_exp;
}
