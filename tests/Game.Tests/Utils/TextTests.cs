/*
 * Pins down the text helpers: splitting, quoting, escapes, counts, debug output, saved preferences
 * and two ways of handling JSON. Most tests call a static helper and compare its result with a
 * literal. The preference tests also depend on order, because the helpers write to the store of
 * the host made for that test, and later lines read what earlier ones left there.
 */
namespace Game.Tests;

public sealed class TextTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The tidy flag goes into both switches of Split, so trimming and the dropping of empty tokens
    /// are tested together: " a ,, b " becomes a and b, while an untidy "a,b," keeps its empty last
    /// token.
    /// </summary>
    [Theory]
    [InlineData("a,b,", false, "a|b|")]
    [InlineData("a,b,", true, "a|b")]
    [InlineData("", false, "")]
    [InlineData(" a ,, b ", true, "a|b")]
    public void Texts_split_at_delimiters(string text, bool tidy, string tokens) =>
        Assert.Equal(tokens, string.Join('|', StringUtils.Split(text, ",", tidy, tidy)));

    [Fact]
    public void Quoted_parts_stay_whole()
    {
        Assert.None(StringUtils.Split(null, ",", false, false));
        Assert.Equal(["a", "\"b,c\"", "d"], StringUtils.CommaDelimitedListToStringList("a,\"b,c\",d"));
        // Each character of the delimiter text splits by itself; the text is not searched for as a
        // whole.
        Assert.Equal(["a", "b", "c"], StringUtils.DelimitedListToStringList("a;b,c", ";,"));
        // The last argument names an opening and a closing mark. Nested pairs are counted, so the
        // comma after the inner bracket group does not end the token early.
        Assert.Equal(["(a,(b,c))", "d"], StringUtils.Split("(a,(b,c)),d", ",", false, false, "()"));
        Assert.Equal(["x", "|y,z|", "w"], StringUtils.QuoteDelimitedListToStringList("x,|y,z|,w", '|', ',', false));
        // Unlike an untidy Split, this helper gives no empty token for a delimiter at the end.
        Assert.Equal(["a", "b"], StringUtils.QuoteDelimitedListToStringList("a,b,", '|', ',', false));
        // A quote that is never closed takes the rest of the text with its delimiters, and its
        // opening mark is kept.
        Assert.Equal(["a", "|b,c"], StringUtils.QuoteDelimitedListToStringList("a,|b,c", '|', ',', false));
        Assert.Equal(["a", "|b,"], StringUtils.QuoteDelimitedListToStringList("a,|b,", '|', ',', false));
    }

    /// <summary>
    /// Escapes are read from left to right and a pair is used up at once, so a doubled backslash
    /// before n gives a backslash and the letter n, not a line break. An unknown escape such as \x
    /// stays as written.
    /// </summary>
    [Theory]
    [InlineData(@"a\tb\\n\x\", "a\tb\\n\\x\\")]
    [InlineData(@"\n", "\n")]
    public void Escapes_are_read_and_a_last_backslash_stays(string text, string expected) =>
        Assert.Equal(expected, StringUtils.ConvertEscapedCharacters(text));

    [Fact]
    public void Small_transforms()
    {
        Assert.Equal("say \"hi\"", StringUtils.UnQuote(" \"say \"\"hi\"\"\" "));
        Assert.Equal("", StringUtils.UnQuote("\"\""));
        Assert.Equal(["Big red box", "A"],
            [StringUtils.DisplayCamelCaseString("BigRedBox"), StringUtils.DisplayCamelCaseString("A")]);
        // Groups are counted from the right, and a space follows each group including the last,
        // hence the space at the end.
        Assert.Equal(["1 234 567 ", "12 "], [StringUtils.AddSpace("1234567", 3), StringUtils.AddSpace("12", 3)]);
        Assert.Equal("x😀y😀", StringUtils.UnicodeRegexToString(@"x\u0001F600y\U0001f600"));
        // The eight digits lie beyond the last Unicode code point, 10FFFF, so the replacement
        // character comes back instead of an exception.
        Assert.Equal("\uFFFD", StringUtils.UnicodeToString(@"\uFFFFFFFF"));
        Assert.Equal(["c.png", "a"], ["a/b/c.png".SubstringLastOfSplit("/"), "a".SubstringLastOfSplit("/")]);
        Assert.Equal("x...", "x".AppenRepeat('.', 3));
        // Blanks alone count as empty for the first helper, while HasLength looks at the length
        // only.
        Assert.True(StringUtils.IsNullOrEmpty("   ") && StringUtils.HasLength("   "));
    }

    /// <summary>
    /// A text without a count stands for one, and a count of one is left out again when the parts
    /// are combined. A count that is no number fails with 0 but still hands back the name before
    /// the sign.
    /// </summary>
    [Theory]
    [InlineData("gem", "gem", 1, true)]
    [InlineData("gem=5", "gem", 5, true)]
    [InlineData("gem=x", "gem", 0, false)]
    [InlineData("", "", 0, false)]
    public void Counts_ride_on_texts(string text, string value, int count, bool good)
    {
        Assert.Equal(good, StringUtils.TryParsingCombinedStringWithCount(text, out var readValue, out var readCount));
        Assert.Equal((value, count), (readValue, readCount));
        if (good) Assert.Equal(text, StringUtils.CombineStringWithCount(value, count));
    }

    [Fact]
    public void Debug_texts()
    {
        Assert.Equal("[1, 2, 3]", StringFormater.List_StringFormat([1, 2, 3]));
        Assert.Equal("{\na:1\n}", StringFormater.Dictionary_StringFormat(new Dictionary<string, int> { ["a"] = 1 }));
        Assert.Equal("{\n\t\"a\":[\n\t\t1,\n\t\t2\n\t],\n\t\"b\":3\n}\n",
            StringFormater.Json_StringFormat("{\"a\":[1,2],\"b\":3}"));
    }

    [Fact]
    public void Lists_of_texts_are_saved_and_an_empty_one_stays_empty()
    {
        // The fallback comes back as the same object, not a copy, as long as nothing is stored.
        // Once a list has been saved, even one without items, it wins over the fallback.
        List<string> fallback = ["x"];
        Assert.Same(fallback, UserPrefs.GetCollectionAsList("urls", fallback));
        UserPrefs.SetCollection("urls", []);
        Assert.None(UserPrefs.GetCollectionAsList("urls", fallback));
        UserPrefs.SetCollection("urls", ["a", "b"]);
        Assert.Equal(["a", "b"], UserPrefs.GetCollectionAsLinkedList("urls", null)!);
    }

    [Fact]
    public void A_first_read_stores_its_default()
    {
        // The first read writes 5 to the store, so the second read finds it and ignores its own
        // default of 7.
        Assert.Equal((5, 5), (PrefsUtils.GetInt("i", 5), PrefsUtils.GetInt("i", 7)));
        Assert.True(PrefsUtils.GetBool("b", true));
        Assert.Equal(1, host.App.Store.GetInt("b"));
        // The third argument is the start value for a missing key. The first call stores 3 without
        // adding and returns false; the second adds 10 and returns true, which makes 13.
        Assert.False(PrefsUtils.AddInt("n", 10, 3));
        Assert.True(PrefsUtils.AddInt("n", 10, 3));
        Assert.Equal(13, PrefsUtils.GetInt("n"));
        // A start value of int.MinValue means there is none, so the call returns false and creates
        // no key.
        Assert.False(PrefsUtils.AddInt("never", 1, int.MinValue) || PrefsUtils.IsExist("never"));
        PrefsUtils.SetString("big", "");
        Assert.False(PrefsUtils.AddLong("big", 1, 4));
        PrefsUtils.AddBigInteger("big", BigInteger.Pow(10, 30));
        Assert.Equal(BigInteger.Pow(10, 30) + 4, PrefsUtils.GetBigInteger("big"));
        PrefsUtils.SetString("word", "ten");
        Assert.Throws<FormatException>(() => PrefsUtils.GetLong("word"));
    }

    [Fact]
    public void Lists_and_records_become_text_and_back()
    {
        var day = new DateContainer(new DateTime(2024, 5, 15));
        PrefsUtils.SetObject("day", day);
        // Only the ticks are written; the date is worked out from them after reading.
        Assert.Equal($"{{\"ticks\":{day.ticks}}}", PrefsUtils.GetString("day"));
        Assert.Equal(day.dateTime, PrefsUtils.GetObject<DateContainer>("day")!.dateTime);
        // A list is wrapped in an object under the name Items, and reading an object without that
        // name gives an empty result, not null.
        Assert.Equal("{\"Items\":[]}", JsonHelper.ToJson(new List<int>()));
        Assert.Equal([1, 2], JsonHelper.JsontoList<int>(JsonHelper.ToJson([1, 2])));
        Assert.Empty(JsonHelper.FromJson<int>("{}"));
    }

    [Theory]
    [InlineData("{'a':1}", true)]
    [InlineData("{'a':1", false)]
    [InlineData("{", false)]
    [InlineData("{'a':x}", true)]
    [InlineData("[12,34]", true)]
    [InlineData("[ab]", false)]
    [InlineData("{'a':{'b':[1,2]},'c':'x'}", true)]
    public void Loose_json_is_told_apart(string json, bool good) => Assert.Equal(good, Common.JsonSplit.IsJson(json));

    /// <summary>
    /// Keys are compared without regard to case and the first one wins, so 'a':'2' is dropped after
    /// 'A':'1'. A nested object stays raw text as the value of its key, and an array gives one map
    /// for each of its objects.
    /// </summary>
    [Theory]
    [InlineData("{'A':'1','a':'2'}", "A=1")]
    [InlineData("[{'a':'1'},{'b':'2'}]", "a=1|b=2")]
    [InlineData("{'a':{'b':1},'c':3}", "a={'b':1} c=3")]
    [InlineData("{'a':null}", "a=")]
    [InlineData("{'a':'null'}", "a=null")]
    public void Loose_json_is_cut_into_pairs(string json, string pairs) =>
        Assert.Equal(pairs,
            string.Join('|', Common.JsonSplit.Split(json)
                .Select(static map => string.Join(' ', map.Select(static pair => $"{pair.Key}={pair.Value}")))));

    [Fact]
    public void A_flat_array_is_cut_into_items() =>
        Assert.Equal(["x,y", "z"], Common.JsonSplit.SplitEscapeArray("['x,y','z']")!);
}
