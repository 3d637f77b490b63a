/*
 * Checks how Label and its layout break, measure, colour, shrink and paint text. Write builds a
 * label on a node of its own; LinesOf reads the broken lines back and Paint collects the quads,
 * one or more for each character. The tests compare these with expected strings, or with a second
 * layout of the same label after a property has changed. Positions are relative to the middle of
 * the node, with y growing upwards. A headless host must exist while labels are in use.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so a language or font set in one test
    /// does not reach the next.
    /// </summary>
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A width of 0 means no wrapping, as the second row of the line-break cases shows.
    /// </summary>
    private static Label Write(string text, float width = 0, float height = 0, float size = 20)
    {
        var label = new Node("label") { Size = new Vector2(width, height) }.Add<Label>();
        label.Text = text;
        label.FontSize = size;
        return label;
    }

    private static string[] LinesOf(Label label)
    {
        var layout = label.Layout;
        // The ranges index the layout's own text, from which the followed tags are gone, and not
        // the string given to the label.
        return [.. layout.Lines.ToArray().Select(line => layout.Text[line.Start..line.End].ToString())];
    }

    private static List<Quad> Paint(Label label)
    {
        var quads = new QuadList();
        label.Layout.Paint(quads, label.Color, label.VisibleCharacters);
        // Effects change the list in place, one after the other in component order, so each works
        // on what the one before it left.
        foreach (var effect in label.Node.Components.OfType<IQuadEffect>()) effect.Edit(quads);
        return quads.Quads;
    }

    /// <summary>
    /// A bar in the expected text separates lines. Spaces and line feeds stay at the end of the
    /// line they close, so "one\ntwo\n" gives three lines, the last one empty. A word that is wider
    /// than the line is cut between characters, as in "unbre|akabl|e".
    /// </summary>
    [Theory]
    [InlineData("", 100, "")]
    [InlineData("one two three", 0, "one two three")]
    [InlineData("one two three", 78, "one two |three")]
    [InlineData("one two   three", 78, "one two   |three")]
    [InlineData("Hang the lamp back up", 195, "Hang the lamp |back up")]
    [InlineData("one\ntwo\n", 100, "one\n|two\n|")]
    [InlineData("mother-in-law", 85, "mother-|in-law")]
    [InlineData("Late. Leaves. \u2001\u2001", 130, "Late. |Leaves. \u2001\u2001")]
    [InlineData("Leaves \u2001late", 90, "Leaves \u2001|late")]
    [InlineData("unbreakable", 60, "unbre|akabl|e")]
    [InlineData("a unbreakable", 60, "a |unbre|akabl|e")]
    [InlineData("Kot śpi w kapeluszu", 115, "Kot śpi |w kapeluszu")]
    [InlineData("Это был дождь — да", 160, "Это был |дождь — да")]
    [InlineData("「今日は、晴れ。」", 65, "「今日|は、晴|れ。」")]
    [InlineData("根気はいるが、コインも多めです。", 260, "根気はいるが、|コインも多めです。")]
    [InlineData("光だ！お代はポケットが払いました。", 190, "光だ！|お代はポケットが|払いました。")]
    [InlineData("光だ！お代はポケットが払いました。", 230, "光だ！お代はポケットが|払いました。")]
    [InlineData("ギフトの中身が増えます", 165, "ギフトの中身が|増えます")]
    [InlineData("新レコードです", 85, "新|レコード|です")]
    [InlineData("次はお菓子です", 110, "次は|お菓子です")]
    [InlineData("ลองใช้ กรรไกร", 95, "ลองใช้ |กรรไกร")]
    [InlineData("คาเฟ่และผ้าม่าน", 88, "คาเฟ่และ|ผ้าม่าน")]
    [InlineData("ต้องการผ้า", 38, "ต้อง|การ|ผ้า")]
    [InlineData("เกา\n.", 200, "เกา\n|.")]
    [InlineData("딱 맞는 천을", 60, "딱 맞는 |천을")]
    public void Lines_break_where_a_reader_expects_it(string text, float width, string lines) =>
        Assert.Equal(lines.Split('|'), LinesOf(Write(text, width)));

    [Fact]
    public void Breaking_at_the_measured_width_changes_nothing()
    {
        foreach (var text in new[] { "The café across the street", "Кафе через дорогу", "Το καφέ απέναντι", "街对面的咖啡馆" })
        {
            var label = Write(text);
            var size = label.Measure(text);
            // The measured width handed back as the limit must not cause a wrap through rounding,
            // while two units less must make the text taller. The last sample has no spaces and
            // has to wrap all the same.
            Assert.Equal(size, label.Measure(text, size.X));
            Assert.True(label.Measure(text, size.X - 2).Y > size.Y, text);
            // Write uses size 20 unless told otherwise, so size 40 must measure twice as wide.
            Assert.Equal(size.X * 2, Write(text, size: 40).Measure(text).X, .01f);
        }
    }

    [Theory]
    [InlineData("<b>a</b><i>b</i><color=red>c</color><size=30>d</size>", "abcd")]
    [InlineData("<color=#0F0><color=\"#00F8\">a</color>b</color>c", "abc")]
    [InlineData("1 < 2 <3> <u>x</u> <color=nothing>y", "1 < 2 <3> <u>x</u> <color=nothing>y")]
    [InlineData("<quad name=none />", "<quad name=none />")]
    [InlineData("rest</color> and <size=-4>", "rest and <size=-4>")]
    public void Tags_of_ours_are_followed_and_others_stay(string text, string plain)
    {
        var label = Write(text);
        Assert.Equal(plain, label.Layout.Text.ToString());
        label.Rich = false;
        Assert.Equal(text, label.Layout.Text.ToString());
    }

    [Fact]
    public void Nested_tags_give_each_character_its_colour_and_size()
    {
        var label = Write("a<color=red>b<size=40>c</size><color=#0000FF80>d</color>e</color>f");
        label.Alpha = .5f;
        var half = new Color(1, 1, 1, .5f);
        // The label's alpha multiplies the alpha of the tag. Hex 80 is 128, so blue ends at 128 /
        // 255 * .5, about .25.
        Color red = new(1, 0, 0, .5f), blue = new(0, 0, 1, 128 / 255f * .5f);
        Assert.Equal([half, red, red, blue, red, half], Paint(label).Select(q => q.A.Color));
        // The largest character sets the height of the whole line, here the one at size 40.
        Assert.Equal(40 * TextLayout.LineHeight, label.Layout.Lines[0].Height);
        // CharacterAt takes a place in the text with its tags. The prefix is 22 characters long,
        // and after it comes "c", the third visible character, which has index 2.
        Assert.Equal(2, label.Layout.CharacterAt("a<color=red>b<size=40>".Length));
    }

    [Fact]
    public void A_picture_in_a_text_keeps_a_square_free()
    {
        var label = Write("one <quad name=heart size=50 width=1 /> two", 60);
        // The picture stands in the text as the single character U+FFFC. With its width of 50 it
        // does not fit behind "one " within 60, so it moves to the next line.
        Assert.Equal(["one ", "\uFFFC ", "two"], LinesOf(label));
        // Index 4 is the picture, since "one " takes 0 to 3. Its quad is there but has no sprite,
        // so the space stays free.
        Assert.Equal(50, label.Layout.BoxOf(4).Width, .01f);
        Assert.Null(Paint(label)[4].Sprite);
    }

    [Theory]
    [InlineData(TextAlign.UpperLeft, 0, 100)]
    [InlineData(TextAlign.MiddleCenter, .5f, 50)]
    [InlineData(TextAlign.LowerRight, 1, 0)]
    public void Text_stands_at_its_side_of_the_rectangle(TextAlign align, float share, float y)
    {
        var label = Write("Hi", 200, 100);
        label.Align = align;
        var (size, first) = (label.Measure("Hi"), label.Layout.BoxOf(0));
        // The rectangle reaches from -100 to 100 and from -50 to 50. The spare width, 200 less the
        // text's, is shared out to the left by 0, a half or 1.
        Assert.Equal(-100 + (200 - size.X) * share, first.X, .01f);
        // The box's Y is its lower edge. At the top, y is 100 and the whole height is taken off;
        // in the middle it is half the height, and at the bottom nothing.
        Assert.Equal(-50 + y - size.Y * (y / 100), first.Y, .01f);
    }

    [Fact]
    public void Capitals_stand_in_the_middle()
    {
        var quad = Paint(Write("H", 100, 100, 100))[0];
        // A and C are opposite corners, so their mean is the middle of the letter. It may miss the
        // middle of the node by 1 unit at a letter size of 100.
        Assert.Equal(0, (quad.A.Position.Y + quad.C.Position.Y) / 2, 1f);
    }

    [Fact]
    public void Shrinking_stops_at_the_largest_size_that_fits_without_cutting_words()
    {
        var label = Write("Extraordinary savings", 90, 200, 30);
        // Without a LeastSize the size stays as set, even though the long word is too wide for 90.
        Assert.Equal(30, label.Layout.FontSize);
        label.LeastSize = 11;
        var size = label.Layout.FontSize;
        Assert.Equal(["Extraordinary ", "savings"], LinesOf(label));
        // The lower bound catches shrinking too far: the longest line must still nearly fill the
        // width of 90.
        Assert.InRange(label.Layout.Size.X, 80, 90.1f);
        (label.LeastSize, label.FontSize) = (0, size + 1);
        // LeastSize 0 turns shrinking off again. One size above the one found, the word loses its
        // last letter to the next line, which proves that the found size was the largest.
        Assert.Equal("Extraordinar", LinesOf(label)[0]);
        label.LeastSize = 11;
        label.Node.Width = 20;
        // No allowed size fits the word into 20, so the search ends at the lower limit and not
        // below it.
        Assert.Equal(11, label.Layout.FontSize);
    }

    [Fact]
    public void Stacked_marks_stay_clear_of_the_line_above_and_letters_shrink_for_them()
    {
        const string first = "ข้อมูล";
        var label = Write(first + "\nที่นี้", 400, 200, 100);
        label.LineSpacing = .7f;
        // Hiding the second line keeps its quads but takes their sprites away, so Drawn returns
        // the first line alone.
        label.VisibleCharacters = first.Length;
        var upper = Drawn();
        label.VisibleCharacters = int.MaxValue;
        // Quads of the first line are the same in both paintings, so Except leaves those of the
        // second line.
        var lower = Drawn().Except(upper);
        // B lies on a quad's upper edge and A on its lower one. Even at a spacing of .7 the
        // highest mark below may at most touch the lowest part of the line above.
        Assert.True(lower.Max(quad => quad.B.Position.Y) <= upper.Min(quad => quad.A.Position.Y));
        Assert.Equal(100, label.Layout.FontSize);
        label.LeastSize = 20;
        // Now the size has to give way so that both lines with their marks fit into the height of
        // 200. The height check that follows shows that it shrinks no further than needed.
        Assert.InRange(label.Layout.FontSize, 50, 90);
        Assert.InRange(label.Layout.Size.Y, 190, 200.1f);

        List<Quad> Drawn() => Paint(label).FindAll(quad => quad.Sprite is not null);
    }

    [Fact]
    public void Every_character_has_its_quad_and_its_place()
    {
        var label = Write("AV to\nน้ำ e\u0301", 300, 100);
        var quads = Paint(label);
        // There may be more quads than characters but never fewer, so that the first ones can be
        // found by character index.
        Assert.True(quads.Count >= label.Layout.Count);
        // Index 2 is the space and index 5 the line feed. Both keep a quad without a sprite, so
        // the indexes of the later characters do not shift.
        Assert.Null(quads[2].Sprite);
        Assert.Null(quads[5].Sprite);
        for (var i = 0; i < 5; i++)
        {
            var box = label.Layout.BoxOf(i);
            // Within the first line each box starts where the one before it ends, the line feed's
            // at index 5 included.
            Assert.Equal(box.Max.X, label.Layout.BoxOf(i + 1).X, .01f);
            if (quads[i].Sprite is not null)
                Assert.InRange((quads[i].A.Position.X + quads[i].C.Position.X) / 2, box.X, box.Max.X);
        }
        // The pair is set closer together than its two letters measured singly.
        Assert.True(label.Measure("AV").X < label.Measure("A").X + label.Measure("V").X);
    }

    [Fact]
    public void Typing_shows_characters_at_their_final_places()
    {
        var label = Write("Hello there", 70, 100);
        var whole = Paint(label);
        label.VisibleCharacters = 3;
        var part = Paint(label);
        // The first three quads match those of the whole text, so a word does not jump to another
        // line while it is being typed. The hidden rest keeps its quads, without sprites.
        Assert.Equal(whole.Take(3), part.Take(3));
        Assert.Equal(whole.Count, part.Count);
        Assert.All(part.Skip(3), quad => Assert.Null(quad.Sprite));
    }

    [Fact]
    public void The_caret_finds_its_place_again()
    {
        var label = Write("Some words\nand\n", 60, 200);
        var layout = label.Layout;
        // The loop includes Count itself, the caret's place behind the last character. Each point
        // lies just inside the lower left corner of its box.
        for (var i = 0; i <= layout.Count; i++)
            Assert.Equal(i, layout.IndexAt(layout.BoxOf(i).Min + new Vector2(.1f, 5)));
        // Points far outside go to the nearest end: above on the left to the start, below on the
        // right to the end.
        Assert.Equal(0, layout.IndexAt(new Vector2(-500, 500)));
        Assert.Equal(layout.Count, layout.IndexAt(new Vector2(500, -500)));
        label.Node.Height = layout.Lines[1].Top + layout.Lines[1].Height;
        // With just the height of two lines left, Fitting is the end of the second line. The
        // layout is read from the label again because the node's height has changed.
        Assert.Equal(layout.Lines[1].End, label.Layout.Fitting);
    }

    [Fact]
    public void Effects_keep_their_places_whatever_their_order()
    {
        // The second list is the first one reversed, and both must give the same picture.
        foreach (var types in new[] { new[] { typeof(Shadow), typeof(Outline), typeof(Gradient) },
            [typeof(Gradient), typeof(Outline), typeof(Shadow)] })
        {
            var label = Write("Hi", 100, 50);
            foreach (var type in types) label.Node.Add(type);
            label.Get<Outline>()!.OutlineColor = new Color(0, 0, 1);
            label.Get<Shadow>()!.ShadowColor = new Color(1, 0, 0);
            var quads = Paint(label);
            // What comes first in the list lies at the back: the shadow, then the outline, then
            // the two letters. So quads[^3] is the last quad of the outline and quads[^1] the
            // letter "i".
            Assert.Equal(new Color(1, 0, 0), quads[0].A.Color);
            Assert.Equal(new Color(0, 0, 1), quads[^3].A.Color);
            // The gradient colours the letter, light at the top and dark at the bottom, but must
            // leave the plain colours of shadow and outline alone.
            Assert.True(quads[^1].B.Color.R > .9f && quads[^1].A.Color.R < .1f);
            Assert.True(quads[^3].A.Position.X < quads[^1].A.Position.X
                && quads[^3].C.Position.Y > quads[^1].C.Position.Y);
        }
    }

    [Fact]
    public void Shared_characters_are_written_as_in_the_chosen_language()
    {
        var label = Write("骨");
        // Paints anew at each call, so it shows whether the label follows a change of language or
        // font made after it was written.
        string? Picture() => Paint(label)[0].Sprite?.Name;
        host.App.Fonts.Language = "ja";
        var japanese = Picture();
        host.App.Fonts.Language = "zh-CN";
        Assert.NotEqual(japanese, Picture());
        // A font named on the label wins over the language, which is still "zh-CN" here.
        label.Font = "japanese";
        Assert.Equal(japanese, Picture());
    }

    [Fact]
    public void Words_that_are_known_cost_no_garbage()
    {
        var label = Write("The café across the street needs <color=red>new</color> curtains", 120, 100);
        var quads = new QuadList();
        // Each of these words also occurs in the first text. Array, list and label are made
        // outside the measured block, so that only setting, laying out and painting the text
        // counts.
        string[] texts = ["new street", "the café needs curtains"];
        Assert.Allocates(0, () =>
        {
            foreach (var text in texts)
            {
                label.Text = text;
                quads.Clear();
                label.Layout.Paint(quads, label.Color);
            }
        });
    }

    [Fact]
    public void A_damaged_font_is_told_once_and_the_others_fill_in()
    {
        var folder = Directory.CreateTempSubdirectory();
        Directory.CreateDirectory(Path.Combine(folder.FullName, "fonts"));
        // Three entries name only two fonts, neither of them usable: Broken is no font and Missing
        // has no file.
        File.WriteAllText(Path.Combine(folder.FullName, "fonts", "families.txt"),
            "usual bold Broken Missing\nusual reading Broken");
        File.WriteAllText(Path.Combine(folder.FullName, "fonts", "Broken.ttf"), "no font");
        using (var poor = new HeadlessHost(new App { Files = new AssetFiles(folder.FullName) }))
        {
            var told = new List<string>();
            // Listening starts before the first text is measured, so what is logged while the
            // fonts are being loaded is heard.
            poor.App.Log.Written += line => told.Add(line.Text);
            Assert.True(Write("Hello").Measure("Hello").X > 30);
            // Broken is named twice but told once, and Missing makes the second message.
            Assert.Equal(2, told.Count);
        }
        // The folder goes only after the second host, which reads from it, has been disposed.
        folder.Delete(true);
        // The second host had made its own app the current one; this puts the fixture's app back
        // before Dispose.
        host.App.Enter();
    }
}
