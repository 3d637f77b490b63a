/*
 * Checks what a node's copy takes over and what it leaves behind. The first test builds an
 * inactive card with references inside and outside itself, copies it under another node, compares
 * the two, then activates the copy to see its callbacks run. The others cover the position of a
 * copy and the inert picture of a node. Card and Pair supply the kinds of member a copy has to
 * deal with.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class CopyTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private sealed class Pair : ISettingGroup
    {
        public string Word = "";
        public Node? Target;
    }

    private sealed class Card : Component
    {
        public Image? Icon;
        public Node? Elsewhere;
        public Label[] Lines = [];
        public List<Pair> Pairs = [];
        public float Speed = 1;
        [RuntimeOnly] public int Plays;
        public event Action? Turned;
        public readonly List<string> Seen = [];

        public void Turn() => Turned?.Invoke();

        /// <summary>
        /// Notes the icon's state at the moment of creation, which shows whether references were
        /// already in place when the callback ran.
        /// </summary>
        protected override void OnCreated() => Seen.Add($"{Name} created, icon {(Icon.Alive() ? Icon.Name : "none")}");

        protected override void OnEnabled() => Seen.Add("enabled");
    }

    [Fact]
    public void References_inside_point_into_the_copy_and_the_rest_starts_as_new()
    {
        var other = new Node("other");
        var template = new Node("card", active: false);
        var icon = new Node("icon", template).Add<Image>();
        var lines = new[] { new Node("line", template).Add<Label>(), new Node("line", template).Add<Label>() };
        lines[0].Text = "Hello";
        lines[0].FontSize = 23;
        var card = new Card
        {
            Icon = icon,
            Elsewhere = other,
            Lines = lines,
            Speed = 3,
            Plays = 7,
            Pairs = [new Pair { Word = "w", Target = icon.Node }]
        };
        template.Attach(card);
        var turned = 0;
        card.Turned += () => turned++;

        var copy = template.Copy(other);
        Assert.Equal("card(Clone)", copy.Name);
        Assert.Same(other, copy.Parent);
        Assert.False(copy.Active);
        var twin = copy.Get<Card>()!;
        // The copy is inactive like its template, so neither callback has run yet; both come at
        // activation below.
        Assert.None(twin.Seen);
        Assert.Same(copy[0].Get<Image>(), twin.Icon);
        Assert.Same(other, twin.Elsewhere);
        Assert.Equal([copy[1].Get<Label>()!, copy[2].Get<Label>()!], twin.Lines);
        Assert.Equal(("Hello", 23f), (twin.Lines[0].Text, twin.Lines[0].FontSize));
        Assert.NotSame(card.Pairs[0], twin.Pairs[0]);
        Assert.Equal(("w", copy[0]), (twin.Pairs[0].Word, twin.Pairs[0].Target));
        // Speed is copied as 3, while Plays, marked RuntimeOnly, is back at 0 and not 7.
        Assert.Equal((3, 0), (twin.Speed, twin.Plays));
        // The listener belongs to the template's event; had the copy taken it over, this call
        // would make turned 1.
        twin.Turn();
        Assert.Equal(0, turned);

        copy.Active = true;
        Assert.Equal(["card(Clone) created, icon icon", "enabled"], twin.Seen);
    }

    [Fact]
    public void A_copy_keeps_its_place_in_the_parent_or_in_the_world()
    {
        var parent = new Node("parent") { LocalPosition = new Vector2(10, 0), Scale = 2 };
        var node = new Node("node", parent) { LocalPosition = new Vector2(1, 1), Size = new Vector2(4, 4) };
        // Without a parent the local values are kept: world (12, 2), which is 10 + 2 * 1 and 0 + 2
        // * 1, becomes (1, 1).
        Assert.Equal(new Vector2(1, 1), node.Copy().WorldPosition);
        Assert.Equal(new Vector2(12, 2), node.Copy(new Node("far") { Scale = .5f }, keepWorld: true).WorldPosition);
    }

    [Fact]
    public void A_picture_of_a_node_neither_acts_nor_takes_taps()
    {
        var node = new Node("node") { Size = new Vector2(8, 8) };
        node.Add<Image>();
        node.Add<Card>();
        var picture = node.ClonePicture();
        Assert.IsType<Image>(Assert.Single(picture.Components));
        Assert.False(picture.Get<Image>()!.TakesTaps);
        Assert.Equal(node.WorldBounds, picture.WorldBounds);
    }
}
