namespace Game.Tests;

/// <summary>Helpers that need the loaded game: its words and tables.</summary>
public sealed class GameTextTests : IDisposable
{
    private readonly GameHost game = new GameHost().GoHome();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Words_dates_and_rows_come_from_the_loaded_game()
    {
        game.App.Clock.SetDate(TimeZoneInfo.ConvertTimeToUtc(new DateTime(2024, 5, 15, 13, 5, 0), game.App.Clock.Zone));
        var now = TimeUtils.Now;
        Assert.Equal(["AM 12:30", "PM 01:05"], [now.Date.AddMinutes(30).To12HourStr(), now.To12HourStr()]);
        Assert.Equal("30868".ToLocalizedString(3), now.AddDays(-3).To12HourStr());
        Assert.Equal("30867".ToLocalizedString(1), now.AddHours(-20).To12HourStr());
        Assert.DoesNotContain("<NoKey>", "30867".ToLocalizedString());
        var character = GameEntry.DataTable.Rows<DRCharacters>().First();
        Assert.Equal(character.CharacDirSysName, HeroUtil.GetNameById(character.Id));
        Assert.Equal("", HeroUtil.GetNameById(-1));
    }
}
