/*
 * Checks three scrolling widgets on a canvas fitted to a screen of 375 by 812: lining up an item
 * in a scroll view, swiping between pages and an endless banner. Box builds the nodes with a fixed
 * size and place, so the expected positions can be worked out by hand. Input goes through the
 * host, and time passes only in Step and Run, which is why moves are followed by a run before
 * their result is read.
 */
namespace Game.Tests;

public sealed class ScrollingTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Node canvas;

    public ScrollingTests()
    {
        host.App.Screen.Fit(375, 812);
        canvas = new Node("canvas");
        canvas.Add<Canvas>();
    }

    public void Dispose() => host.Dispose();

    private sealed class Page : Component, IPageViewPage
    {
        public string Tag = "";
        public int Jumps;

        public void Init(string tag) => Tag = tag;

        public void OnJumpToShow() => Jumps++;
    }

    private Node Box(string name, Node parent, float width, float height, float x = 0, float y = 0) =>
        new(name, parent) { Size = new Vector2(width, height), AnchoredPosition = new Vector2(x, y) };

    [Fact]
    public void An_item_comes_into_line_within_the_bounds()
    {
        var view = Box("view", canvas, 100, 100);
        var content = Box("Content", Box("Viewport", view, 100, 100), 100, 500);
        var item = Box("item", content, 100, 50, 0, 100);
        view.Add<ScrollView>();
        var scroll = view.Add<ScrollViewNevigation>();
        // Speed left over from an earlier fling must not carry the item away again during the run
        // that follows.
        scroll.scrollRect!.Velocity = new Vector2(0, 500);
        scroll.NevigateImmediate(item, isCenter: true);
        host.Run(.3f);
        Assert.Equal(0, view.ToLocal(item.WorldPosition).Y, .01);
        scroll.NevigateImmediate(item, isCenter: false);
        // Without centring, the item only touches the edge of the view: its centre at 25 plus half
        // its height of 50 makes 50, half the height of the view.
        Assert.Equal(25, view.ToLocal(item.WorldPosition).Y, .01);
        // Centring the topmost item would need a position beyond one half, so the limit decides
        // where the movement ends, and the callback still comes.
        scroll.ScrollYMax = .5f;
        var done = false;
        scroll.Nevigate(Box("top", content, 10, 10, 0, 245), isCenter: true, duration: .2f,
            doneCallback: () => done = true);
        host.Run(.3f);
        Assert.True(done);
        Assert.Equal(.5f, scroll.scrollRect.VerticalPosition, .001);
        // The content is now smaller than the view and leaves nothing to scroll; the position must
        // stay a finite number all the same.
        content.Height = 50;
        scroll.NevigateImmediate(item, isCenter: true);
        Assert.True(float.IsFinite(content.AnchoredPosition.Y));
    }

    [Fact]
    public void Pages_are_kept_ordered_and_swiped()
    {
        var root = Box("pages", canvas, 300, 200);
        root.Add<Image>();
        var view = root.Add<PageView>();
        view.contentPanel = Box("panel", root, 300, 200);
        view.indicatorParent = Box("marks", root, 100, 10);
        view.indicatorPrefab = new Node("mark", root, active: false);
        view.indicatorPrefab.Add<Image>();
        var template = new Node("page", active: false);
        template.Add<Page>();
        var told = new List<string>();
        view.onPageChanged += (index, tag) => told.Add($"{index}{tag}");

        view.UpdatePages(["A"], [template]);
        var first = view.contentPanel[0];
        view.UpdatePages(["B", "A", "C", "D"], [template, template, template, template], switchTag: "A");
        // The page for A is kept although its index moves from 0 to 1, so pages are matched by tag
        // and not made anew.
        Assert.Same(first, view.contentPanel.Children.Single(static page => page.Get<Page>()!.Tag == "A"));
        Assert.Equal((1, "A", 1), (view.GetCurrentIndex(), view.GetCurrentTag(), first.Get<Page>()!.Jumps));
        // Only the current page and its direct neighbours are active, which leaves out D.
        Assert.Equal("ABC", string.Concat(view.contentPanel.Children.Where(static page => page.Active)
            .Select(static page => page.Get<Page>()!.Tag).Order()));

        // Forty of 300 units is too short a drag, so the view springs back to A; a hundred is
        // enough to turn to C.
        Swipe(-40);
        Assert.Equal("1A", told[^1]);
        Swipe(-100);
        Assert.Equal("2C", told[^1]);
        Assert.Equal(-600, view.contentPanel.AnchoredPosition.X, .01);
        // An unknown tag must be passed over without an exception.
        view.JumpToTag("none");
        view.JumpToTag("B", anim: false);
        // There is no page before the first, so this swipe ends on B again.
        Swipe(100);
        Assert.Equal("0B", told[^1]);

        // The pointer is pressed and moved but not released, so that the pages are hidden in the
        // middle of a drag. Hiding must put the panel back on its page at 0.
        host.App.Input.Press(HeadlessHost.MiddleOf(root));
        for (var way = 0; way < 60; way += 20)
        {
            host.App.Input.Move(HeadlessHost.MiddleOf(root) - new Vector2(way, 0));
            host.Step();
        }
        Assert.True(view.contentPanel.AnchoredPosition.X < 0);
        root.Active = false;
        Assert.Equal(0, view.contentPanel.AnchoredPosition.X);
        root.Active = true;
        view.JumpToTag("D", anim: false);
        Assert.True(view.contentPanel.Children.Single(static page => page.Get<Page>()!.Tag == "D").Active);
        view.UpdatePages([], []);
        Assert.Null(view.GetCurrentTag());

        void Swipe(float way)
        {
            host.Drag(root, new Vector2(way, 0));
            // The second lets the panel settle, since the page is told and the position final only
            // after the drag has ended.
            host.Run(1);
        }
    }

    [Fact]
    public void A_banner_goes_round_by_itself()
    {
        var root = Box("banner", canvas, 300, 100);
        var row = Box("row", root, 1500, 100);
        var banner = new LoopScrollHelper
        {
            scrollContent = row,
            imgList = [.. Enumerable.Range(0, 5).Select(i => Box($"{i}", row, 300, 100, 300 * i).Add<Image>())],
            dotList = [.. Enumerable.Range(0, 4).Select(i => Box($"dot{i}", root, 11, 11).Add<Image>())],
            spriteList = [.. Enumerable.Range(0, 4).Select(i => Sprite.Painted($"s{i}", Vector2.One, static _ => { }))],
        };
        root.Attach(banner);
        // The image at index 3 shows the current sprite, so at the start the one two places before
        // it shows sprite 2, counted backwards round the four.
        Assert.Equal("2", Shown());
        for (var i = 1; i <= 5; i++)
        {
            // A little over three seconds is one turn. After it the row is back at -900, three
            // widths of 300, and the sprites have moved on instead; at i = 4 the index wraps to 0.
            host.Run(3.1f);
            Assert.Equal((i % 4, -900), (banner.currentIndex, row.AnchoredPosition.X));
            Assert.Equal(banner.spriteList[i % 4], banner.imgList[3].Sprite);
            // The dot of the current picture is widened from 11 to 18.
            Assert.Equal(18, banner.dotList[i % 4].Node.Width);
        }

        string Shown() => banner.imgList[1].Sprite!.Name[1..];
    }
}
