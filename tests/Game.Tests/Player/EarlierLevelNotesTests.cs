/*
 * Checks that notes nested in the single "LevelNotes" record are split at start into keys of the
 * form record_key, such as THREE_MATCH_LEVEL_FAIL_TIMES_30, and that the record itself disappears.
 */
namespace Game.Tests;

public sealed class EarlierLevelNotesTests : HomeGame
{
    [Fact]
    public void Numbers_that_lay_in_one_record_get_keys_of_their_own_once()
    {
        GameEntry.Setting.KeepObject("LevelNotes", new Dictionary<string, Dictionary<string, int>>
        {
            ["THREE_MATCH_LEVEL_FAIL_TIMES"] = new() { ["30"] = 2 },
            ["shown_steps_in_level_1"] = new() { ["30"] = 28 },
            ["shown_steps_for_board"] = new() { ["30"] = 123456 },
            ["Candy_Game_Guide_Param"] = new() { ["30"] = 1, ["bonus"] = 1 },
        });
        Restart();
        // Raises the stored 2 to 3 between two restarts. If the second start moved the old numbers
        // again, the 3 would be lost.
        ThreeMatchUtils.OnLevelFail(30);
        Restart();
        Assert.Equal(3, ThreeMatchUtils.GetLevelFailTimes(30));
        string[] keys =
        [
            "Candy_Game_Guide_Param_30", "Candy_Game_Guide_Param_bonus", "THREE_MATCH_LEVEL_FAIL_TIMES_30",
            "shown_steps_in_level_1_30",
        ];
        // The filter would also catch "LevelNotes" and a key made from shown_steps_for_board;
        // neither is expected, so that entry is dropped.
        Assert.Equal(keys, App.Current.Store.Keys.Order(StringComparer.Ordinal).Where(static key =>
            key.EndsWith("_30") || key.EndsWith("_bonus") || key.StartsWith("LevelNotes")));
        Assert.Equal(28, App.Current.Store.GetInt(LevelStrategyManager.GetShownStepCacheKey(1, 30)));
    }
}
