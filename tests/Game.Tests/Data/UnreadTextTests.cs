/*
 * Checks that a text's key is found wherever it may stand: in code, layouts, tables, lessons or
 * counted names.
 */
using Tools;

namespace Game.Tests.Data;

public sealed class UnreadTextTests
{
    /// <summary>
    /// Among returns the unread keys, so isRead has to differ from Any.
    /// </summary>
    [Theory]
    [InlineData("30317", "in code", true)]
    [InlineData("1000305", "in a layout", true)]
    [InlineData("440001", "in a table", true)]
    [InlineData("482101", "in a lesson", true)]
    [InlineData("410110", "a card's name, which is counted", true)]
    [InlineData("1000399", "nowhere", false)]
    public void A_text_is_read_where_its_key_stands(string key, string where, bool isRead) =>
        Assert.True(isRead != UnreadTexts.Among([key], DesignData.Read.Files).Any(), where);
}
