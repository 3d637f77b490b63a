/*
 * Checks how layout text turns into trees of nodes with components, and how mistakes in it are
 * reported. Each test gets a fresh temporary folder with a styles file and a headless host that
 * reads its files from there. Most tests write a layout, let Templates build it, and compare
 * sizes, texts and component fields with expected values. The small classes at the top are filled
 * by name from those layouts, so renaming one of their fields means changing the layouts too.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class CounterCard : Component
{
    /// <summary>
    /// Matched by name, from an attribute or from a node called Amount. If neither exists, this
    /// non-nullable field is reported as an error, while the nullable Hint just stays null and
    /// Stars stays empty.
    /// </summary>
    public Label Amount = null!;
    public Image[] Stars = [];
    public Node? Hint;
    public Label? Own;
    public float Speed = 1;
    public Node Cell = null!;
    public CounterRow[] Rows = [];
}

public sealed class CounterRow : ISettingGroup
{
    public string Word = "";
    public Label? Line;
}

/// <summary>
/// Holds a component with the same simple name as the one above, so a layout has to write
/// Namesakes.CounterCard to reach it.
/// </summary>
public static class Namesakes
{
    public sealed class CounterCard : Component;
}

public sealed class LayoutTests : IDisposable
{
    /// <summary>
    /// A line that uses a style can override its values. In tag, {text} is filled from the line's
    /// own attribute, while {big|12} falls back to 12 when the line gives no big.
    /// </summary>
    private const string Words = """
        <styles>
          <colors ink="#4A2352"/>
          <image is="Image"/>
          <text is="Label" color="ink"/>
          <heading like="text" fontSize="17" color="#A02870"/>
          <strip like="image" width="99"/>
          <tag like="image" size="60 20"><text name="Text" text="{text}" fontSize="{big|12}"/></tag>
        </styles>
        """;

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly HeadlessHost host;

    public LayoutTests()
    {
        // The styles are on disk before the host starts, so they are there whenever the templates
        // first look for them.
        Write("styles", Words);
        host = new HeadlessHost(new App { Files = new AssetFiles(folder) });
        // Several tests cause errors on purpose. They are kept off the output, but the log goes on
        // counting them, which the test of missing templates relies on.
        host.App.Log.Printed = LogLevel.Off;
    }

    public void Dispose()
    {
        // The host closes first, so nothing it still does while closing meets a deleted folder.
        host.Dispose();
        Directory.Delete(folder, true);
    }

    private void Write(string name, string text) => File.WriteAllText(Path.Combine(folder, name + ".layout"), text);

    /// <summary>
    /// Builds the text as test.layout and fails at once if anything in it was reported. The lookup
    /// takes the long path with its extension for the same template as plain "test", the name other
    /// tests use.
    /// </summary>
    private Node Make(string text)
    {
        Write("test", text);
        var node = host.App.Templates.Make("Assets/GameMain/test.prefab");
        Assert.None(host.App.Templates.Errors);
        return node;
    }

    [Fact]
    public void Two_components_of_one_name_can_both_be_named()
    {
        var node = Make("""
            <node is="CounterCard Namesakes.CounterCard"><text name="Amount"/><image name="Stars"/><node name="Cell"/></node>
            """);
        Assert.True(node.Get<CounterCard>().Alive() && node.Get<Namesakes.CounterCard>().Alive());
    }

    /// <summary>
    /// Rows of a .templates file are reached as file name, slash, row name. Styles inside it build
    /// on the shared ones: price is like tag, so coins="5" goes through "{coins} coins" into the
    /// label as "5 coins".
    /// </summary>
    [Fact]
    public void A_table_makes_a_template_of_each_row_with_its_own_styles()
    {
        File.WriteAllText(Path.Combine(folder, "tags.templates"), """
            <templates>
              <styles><price like="tag" text="{coins} coins"/></styles>
              <price name="Cheap" coins="5"/>
              <price name="Broken" wings="2"/>
            </templates>
            """);
        var templates = host.App.Templates;
        Assert.Equal(["Cheap", "Broken"], templates.Rows("tags"));
        Assert.Equal("5 coins", templates.Make("tags/Cheap").Find<Label>()!.Text);
        Assert.False(templates.Has("tags/Dear"));
        Assert.None(templates.Errors);
        templates.Get("tags/Broken");
        Assert.Equal(4, Assert.Single(templates.Errors).Line);
    }

    [Fact]
    public void Styles_fill_in_what_a_line_leaves_out()
    {
        var node = Make("""
            <node size="300 200">
              <heading name="Title" text="Hi {0}"/><tag text="new" big="20"/><tag name="Low" at="bottom" text="old"/><strip size="10 20"/>
            </node>
            """);
        // The size on the line wins over the style's width of 99, and a line without a name is
        // called after its style.
        Assert.Equal(new Vector2(10, 20), node.Child("strip")!.Size);
        Assert.Equal("test(Clone)", node.Name);
        var title = node.Child("Title")!.Get<Label>()!;
        Assert.Equal(("Hi {0}", 17f, Color.Parse("#A02870")), (title.Text, title.FontSize, title.Color));
        // Neither the line nor its style gives a size or place, so the title fills its parent.
        Assert.Equal(new Vector2(300, 200), title.Node.Size);
        Assert.Equal(("new", 20f, "old", 12f),
            (Text("tag").Text, Text("tag").FontSize, Text("Low").Text, Text("Low").FontSize));
        Label Text(string tag) => node.Child(tag + "/Text")!.Get<Label>()!;
    }

    /// <summary>
    /// Expected boxes are measured from the parent's lower left corner. For the first case the top
    /// edge is 20 below 200, so with a height of 30 the box starts at 150. Four margins run left,
    /// right, top, bottom: "1 3 4 2" gives a width of 300-1-3=296 and a height of 200-4-2=194. In
    /// the last case the box starts at 0 and not at -5, so the pivot follows the anchors.
    /// </summary>
    [Theory]
    [InlineData("""at="top left" pos="10 -20" size="40 30" """, 10, 150, 40, 30)]
    [InlineData("""at="top left" margin="10 20" size="40 30" pivot="0 0" """, 10, 150, 40, 30)]
    [InlineData("""size="40 30" pos="0 5" """, 130, 90, 40, 30)]
    [InlineData("""at="top" height="30" margin="8 4" """, 8, 166, 284, 30)]
    [InlineData("""at="fill" margin="1 3 4 2" """, 1, 2, 296, 194)]
    [InlineData("""anchors=".5 0 1 0" height="10" """, 150, 0, 150, 10)]
    public void A_place_is_an_edge_a_size_and_a_distance(string place, float x, float y, float width, float height)
    {
        var node = Make($"""<node size="300 200"><node name="It" {place}/></node>""");
        // BoundsIn measures from the middle of the 300 by 200 parent, so half its size is added.
        // The var pattern matches whatever it gets and only serves to name the box.
        Assert.Equal(new Box(x, y, width, height),
            node[0].BoundsIn(node) is var box ? box with { Min = box.Min + new Vector2(150, 100) } : default);
    }

    /// <summary>
    /// The picture is 40 by 40, so a size taken from the new sprite would show up here instead of
    /// the 9 by 7 of the cell that Icon fills.
    /// </summary>
    [Fact]
    public void A_nested_picture_keeps_its_place_when_it_is_changed()
    {
        File.WriteAllText(Path.Combine(folder, "dot.svg"),
            """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"/>""");
        Write("cell", """<image sprite="dot" size="9 7"><image name="Icon" at="fill"/></image>""");
        var cell = Make("""<node><node template="cell"><set path="Icon" sprite="dot"/></node></node>""")[0];
        Assert.Equal((new Vector2(9, 7), new Vector2(9, 7)), (cell.Size, cell[0].Size));
    }

    /// <summary>
    /// Only the axes that the place stretches or sets give up the template's own size: "bottom
    /// wide" takes the parent's width of 100 but keeps the height of 7. With no own size, a margin
    /// of 10 leaves 100-20 by 50-20.
    /// </summary>
    [Theory]
    [InlineData("size='9 7'", "pos='5 5'", 9, 7)]
    [InlineData("size='9 7'", "at='top left' width='20'", 20, 7)]
    [InlineData("size='9 7'", "at='bottom wide'", 100, 7)]
    [InlineData("size='9 7'", "at='fill'", 100, 50)]
    [InlineData("", "margin='10'", 80, 30)]
    public void A_template_keeps_its_size_wherever_it_is_put(string own, string place, float width, float height)
    {
        Write("cell", $"<node {own}/>");
        var cell = Make($"<node size='100 50'><node template='cell' {place}/></node>")[0];
        Assert.Equal(new Vector2(width, height), cell.Size);
    }

    /// <summary>
    /// Both the outer card and the nested cell have an Amount, and only the cell has a Hint. The
    /// outer card must take its own Amount and leave Hint null, since the search does not enter
    /// nested templates.
    /// </summary>
    [Fact]
    public void Fields_find_the_objects_of_their_names_and_stop_at_nested_templates()
    {
        Write("cell",
            """<node size="9 9"><CounterCard Cell="."/><text name="Amount" text="inner"/><text name="Hint"/></node>""");
        var card = Make("""
            <node>
              <CounterCard Own="Panel/Line2" Cell="@cell" speed="2.5"><Rows word="a" line="Line1"/><Rows word="b"/></CounterCard>
              <node template="cell" name="First" scale="2"><set path="Amount" text="changed"/></node>
              <node name="Panel">
                <text name="Line{n}" repeat="2" text="{n}"/>
                <text name="Amount" text="outer"/>
                <node name="Stars"><image repeat="3"/></node>
              </node>
            </node>
            """).Get<CounterCard>()!;
        Assert.Equal(("outer", "2", 2.5f), (card.Amount.Text, card.Own!.Text, card.Speed));
        Assert.Null(card.Hint);
        Assert.Equal(card.Node.Child("Panel/Stars")!.Children, card.Stars.Select(star => star.Node));
        // Each Rows element becomes one entry of the array. The repeated texts count from 1, so
        // Line1 reads "1"; row b names no line and keeps null.
        Assert.Equal([("a", "1"), ("b", null)],
            card.Rows.Select(row => (row.Word, row.Line is { } line ? line.Text : null)));
        Assert.Same(host.App.Templates.Get("cell"), card.Cell);
        var inner = card.Node.Child("First")!.Get<CounterCard>()!;
        Assert.Equal(("changed", inner.Node), (inner.Amount.Text, inner.Cell));
    }

    [Theory]
    [InlineData("""<window/>""", 3, "window")]
    [InlineData("""<node is="NoSuchClass"/>""", 3, "NoSuchClass")]
    [InlineData("""<CounterCard cell="."/>""", 3, "CounterCard.Amount")]
    [InlineData("""<CounterCard cell="." amount="Far/Away"/>""", 3, "Far/Away")]
    [InlineData("""<image sprite="interface/no-such-picture"/>""", 3, "no-such-picture")]
    [InlineData("""<image colour="red"/>""", 3, "colour")]
    [InlineData("""<image color="reddish"/>""", 3, "reddish")]
    [InlineData("""<text key="999"/>""", 3, "999")]
    [InlineData("""<text key="10" facts="Race.Cups, Race.Boats"/>""", 3, "Race.Boats")]
    [InlineData("""<node size="4 wide"/>""", 3, "wide")]
    [InlineData("""<node template="nowhere"/>""", 3, "nowhere")]
    [InlineData("""<node template="test"/>""", 3, "test")]
    [InlineData("""<node></nod>""", 3, "nod")]
    public void What_is_wrong_is_told_with_file_and_line(string line, int number, string word)
    {
        host.App.Words.Source = key => key == "10" ? "ten" : null;
        host.App.Words.Facts = name => name == "Race.Cups" ? "3" : null;
        Write("test", $"<node>\n<text key=\"10\" name=\"Ten\"/>\n{line}\n</node>");
        host.App.Templates.Get("test");
        var error = Assert.Single(host.App.Templates.Errors);
        Assert.Equal(number, error.Line);
        Assert.EndsWith("test.layout", error.File);
        Assert.Contains(word, error.Text);
    }

    /// <summary>
    /// Setting Text cuts a label loose from its key, in that instance and its copies only: a new
    /// one from the same template still follows the language.
    /// </summary>
    [Fact]
    public void Texts_follow_the_language_until_they_get_a_text_of_their_own()
    {
        host.App.Words.Source = key => "one " + key;
        var node = Make("""<node><text key="7"/><text name="Own" key="8"/></node>""");
        node[1].Get<Label>()!.Text = "mine";
        host.App.Words.Source = key => "two " + key;
        Assert.Equal(["two 7", "mine"], node.Copy().FindAll<Label>().Select(label => label.Text));
        Assert.Equal("two 8", host.App.Templates.Make("test")[1].Get<Label>()!.Text);
    }

    /// <summary>
    /// The order of the two attributes must not matter. The second language swaps the placeholders,
    /// so the facts have to be filled in anew by number and not kept as finished text.
    /// </summary>
    [Theory]
    [InlineData("""<text key="7" facts="Cups, Days"/>""")]
    [InlineData("""<text facts="Cups, Days" key="7"/>""")]
    public void Facts_fill_a_text_in_every_language(string line)
    {
        host.App.Words.Facts = name => $"<{name}>";
        host.App.Words.Source = _ => "{0} in {1}";
        var label = Make($"<node>{line}</node>").Copy().FindAll<Label>().Single();
        Assert.Equal("<Cups> in <Days>", label.Text);
        host.App.Words.Source = _ => "{1}: {0}";
        Assert.Equal("<Days>: <Cups>", label.Text);
    }

    [Fact]
    public void Facts_fill_a_text_without_a_key_too()
    {
        host.App.Words.Facts = _ => "5";
        Assert.Equal("+5", Make("<node><text text=\"+{0}\" facts=\"Moves\"/></node>").Copy().FindAll<Label>()[0].Text);
    }

    [Fact]
    public void Code_can_build_templates_and_missing_ones_leave_a_mark()
    {
        host.App.Templates.Register("Pieces/Blue", node => node.Add<CounterCard>().Speed = 4);
        Assert.Equal(4, host.App.Templates.Make("Pieces/Blue").Get<CounterCard>()!.Speed);
        // Red is asked for twice, by Get, which gives null, and by Make, which gives a node with
        // an image as a mark, yet the log counts a single error.
        Assert.Null(host.App.Templates.Get("Pieces/Red"));
        Assert.NotNull(host.App.Templates.Make("Pieces/Red").Get<Image>());
        Assert.Equal(1, host.App.Log.Errors);
    }

    /// <summary>
    /// Both ways build 100 nodes: the dialog, Amount, and 14 rows of one node with six children.
    /// </summary>
    [Fact]
    public void A_dialog_of_a_hundred_objects_costs_little_more_than_one_that_code_builds()
    {
        Make("""
            <node>
              <CounterCard cell="."/>
              <text name="Amount"/>
              <node repeat="14"><image repeat="3"/><text repeat="3" text="Hello"/></node>
            </node>
            """);
        var parent = new Node("parent");
        // One build of each kind runs before measuring, so work done only the first time, such as
        // reading the layout, is not counted.
        Build();
        var built = Garbage.BytesOf(Build);
        Assert.Allocates(built * 3 / 2, () => host.App.Templates.Make("test", parent));

        void Build()
        {
            var dialog = new Node("dialog", parent);
            dialog.Add<CounterCard>().Amount = new Node("Amount", dialog).Add<Label>();
            for (var row = 0; row < 14; row++)
            {
                var box = new Node("row", dialog);
                for (var i = 0; i < 3; i++) new Node("image", box).Add<Image>();
                for (var i = 0; i < 3; i++) new Node("text", box).Add<Label>().Text = "Hello";
            }
        }
    }
}
