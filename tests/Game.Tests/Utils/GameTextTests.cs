/*
 * Checks how times, amounts, percentages, item counts and emoji are written for the player. The
 * inherited game supplies the clock, the tables and the words, and StartAs must choose the
 * language before a text is made, since the helpers take no language as an argument. The emoji
 * test follows one label through several components, so its steps build on one another.
 */
namespace Game.Tests;

/// <summary>Helpers that need the loaded game: its words and tables.</summary>
public sealed class GameTextTests : HomeGame
{
    [Fact]
    public void Words_dates_and_rows_come_from_the_loaded_game()
    {
        // The date is meant in the zone of the game's clock and turned into UTC, so the zone of
        // the machine does not matter.
        game.App.Clock.SetDate(TimeZoneInfo.ConvertTimeToUtc(new DateTime(2024, 5, 15, 13, 5, 0), game.App.Clock.Zone));
        var now = TimeUtils.Now;
        Assert.Equal(["AM 12:30", "PM 01:05"], [now.Date.AddMinutes(30).To12HourStr(), now.To12HourStr()]);
        Assert.Equal("30868".ToLocalizedString(3), now.AddDays(-3).To12HourStr());
        // Twenty hours before 13:05 is 17:05 of the day before. That counts as one day, though
        // fewer than 24 hours have passed: the dates are compared, not the hours.
        Assert.Equal("30867".ToLocalizedString(1), now.AddHours(-20).To12HourStr());
        // A key without words would give the same text on both sides above and pass unseen.
        Assert.DoesNotContain("<NoKey>", "30867".ToLocalizedString());
        var character = GameEntry.DataTable.Rows<DRCharacters>().First();
        Assert.Equal(character.CharacDirSysName, HeroUtil.GetNameById(character.Id));
        Assert.Equal("", HeroUtil.GetNameById(-1));
    }

    [Theory]
    [InlineData("English", "3rd")]
    [InlineData("Russian", "3-е")]
    [InlineData("Japanese", "3位")]
    public void Times_and_amounts_read_the_same_in_every_language_but_places_do_not(string language, string place)
    {
        StartAs($"language {language}");
        // The long form drops what is small: 1 day 2:03:04 becomes 1d 2h. The short form keeps the
        // smaller unit at exactly one hour or one minute, 60min and 60s, and cuts 2.9 hours to 2h.
        // 90000 seconds are 86400 and 3600, so 1d1h.
        string[] written =
        [
            new TimeSpan(1, 2, 3, 4).ToFullString(), new TimeSpan(2, 3, 4).ToFullString(),
            new TimeSpan(0, 3, 4).ToFullString(),
            new TimeSpan(0, 0, 4).ToFullString(), TimeSpan.FromHours(1).ToLiteString(),
            TimeSpan.FromMinutes(1).ToLiteString(),
            TimeSpan.FromHours(2.9).ToLiteString(), TimeUtils.GetEntryDateString(90000), 1200.Times(),
            1234567.Gained(), RankSpecialHint.GetRankStr(3).Replace("<size=9>", "").Replace("</size>", ""),
        ];
        Assert.Equal($"1d 2h, 02:03:04, 03:04, 4s, 60min, 60s, 2h, 1d1h, x1200, +1234567, {place}",
            string.Join(", ", written));
    }

    /// <summary>
    /// German puts a no-break space before the sign, and Turkish puts the sign first. A whole
    /// number is written without decimals.
    /// </summary>
    [Theory]
    [InlineData("English", "12.5%, 3%")]
    [InlineData("German", "12,5\u00A0%, 3\u00A0%")]
    [InlineData("Turkish", "%12,5, %3")]
    public void Percentages_are_written_as_the_language_has_them(string language, string texts)
    {
        StartAs($"language {language}");
        Assert.Equal(texts, $"{12.5.Percent()}, {3.Percent()}");
    }

    /// <summary>
    /// The id decides the style. For 101 the amount is in seconds: 7260 is two hours and one
    /// minute, 59 gives no text at all, but 0 gives 0min.
    /// </summary>
    [Theory]
    [InlineData(3, 5, "+5")]
    [InlineData(4, 2, "x2")]
    [InlineData(14, 1, "5 moves")]
    [InlineData(101, 0, "0min")]
    [InlineData(101, 59, "")]
    [InlineData(101, 3600, "1h")]
    [InlineData(101, 7260, "2h1min")]
    public void Amounts_are_written_in_the_style_of_their_item(int id, int amount, string text) =>
        Assert.Equal(text, new OldItemData { id = id, num = amount }.StyleNum);

    [Fact]
    public void Emoji_and_words_become_pictures_over_their_places()
    {
        // A line holds the code, four numbers for the part of the picture and perhaps a name. A
        // hyphen joins two codes into one emoji, and an empty line is passed over.
        EmojiManager.Instance.ParseEmojiInfo("1F600 0 .5 .25 .25 grin\n1F1E9-1F1EA .25 0 .25 .25\n\n1F601 0 0 1 1");
        var label = new Node("label") { Size = new Vector2(300, 40) }.Add<Label>();
        var emoji = label.Node.Add<ShowOffEmoji>();
        emoji.SetText(@"Hi \U0001F600 and \U0001F1E9\U0001F1EA!");
        // Each emoji leaves one placeholder character, even the one made of two codes.
        Assert.Equal("Hi \u2001 and \u2001!", label.Text);
        Assert.Equal([new Box(0, .5f, .25f, .25f), new Box(.25f, 0, .25f, .25f)],
            label.Node.Children.Select(static picture => picture.Get<PicturePart>()!.part));
        // The first placeholder is character 3, after "Hi ", and its picture is centred over it.
        Assert.Equal(label.Layout.BoxOf(3).Center.X, label.Node[0].LocalPosition.X, .01);
        Assert.Equal("Hi XX", ShowOffEmoji.GetPlaceHolderString(@"Hi \U0001F600"));
        // A known name gives way to spaces under its picture, and an unknown one stays as written.
        // One child is left, so the two emoji pictures are gone.
        label.Node.Add<TextEmbeddedImg>().SetText("a {bomb} or {none}", new() { ["bomb"] = "interface/heart-empty" });
        Assert.Equal(("a      or {none}", 1), (label.Text, label.Node.ChildCount));

        label.Node.Add<EmojiText>().SetText("[grin] or [none]");
        Assert.Equal("\u2001 or [none]", label.Text);
        // The text is set past the component here, which notices it at the next step.
        label.Text = "or [grin]";
        game.Host.Step();
        Assert.Equal("or \u2001", label.Text);
    }
}
