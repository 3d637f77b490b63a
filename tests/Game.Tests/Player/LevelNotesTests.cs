/*
 * Checks that numbers kept under separate store keys move into LevelNotes at start and that their
 * "_30" keys are gone afterwards. The failure counted between the two restarts, 2 + 1 = 3, must
 * survive the second one.
 */
namespace Game.Tests;

public sealed class LevelNotesTests : PlayerGame
{
    [Fact]
    public void Numbers_of_an_earlier_version_move_into_the_one_record()
    {
        var store = App.Current.Store;
        store.SetInt("THREE_MATCH_LEVEL_FAIL_TIMES_30", 2);
        store.SetInt("shown_steps_in_level_1_30", 28);
        store.SetInt("Candy_Game_Guide_Param_bonus", 1);
        Restart();
        ThreeMatchUtils.OnLevelFail(30);
        Restart();
        Assert.Equal(3, ThreeMatchUtils.GetLevelFailTimes(30));
        Assert.Equal(28, LevelNotes.Instance.GetInt(LevelStrategyManager.GetShownStepCacheKey(1, 30)));
        Assert.Equal(1, LevelNotes.Instance.GetInt("Candy_Game_Guide_Param_bonus"));
        Assert.DoesNotContain(App.Current.Store.Keys, key => key.EndsWith("_30"));
    }
}
