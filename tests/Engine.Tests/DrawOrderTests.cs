/*
 * Checks which pictures lie under one point and in what order, as the draw list reports them. The
 * tests stack small pictures on the same spot, some inside canvases, and compare their names,
 * topmost first, after each change to orders, cameras, masks or groups. Each step builds on the
 * state the steps before it left in the tree.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class DrawOrderTests : IDisposable
{
    private static readonly Vector2 Center = new(375, 812);
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private static Image Picture(string name, Node? parent, int? order = null, SortingLayer layer = default)
    {
        // Two units wide, so that pictures left at their default place all cover the tested point.
        var image = new Node(name, parent) { Size = new Vector2(2) }.Add<Image>();
        image.Order = order;
        image.SortingLayer = layer;
        return image;
    }

    private static Node Group(string name, Node? parent, int? order = null)
    {
        var node = new Node(name, parent);
        var canvas = node.Add<Canvas>();
        canvas.InWorld = true;
        // Null leaves the canvas to follow the one above it, whereas 0 would count as an order of
        // its own.
        if (order is { } own)
        {
            canvas.OwnOrder = true;
            canvas.Order = own;
        }
        return node;
    }

    private string TopFirst()
    {
        var hits = new List<Graphic>();
        host.App.DrawList.At(Center, hits);
        return string.Join(' ', hits.Select(hit => hit.Name));
    }

    [Fact]
    public void Camera_then_layer_then_order_then_hierarchy_decide()
    {
        var screen = Group("screen", null, 10);
        Picture("first", screen);
        var dialog = Group("dialog", screen, 20);
        Picture("inDialog", dialog);
        Picture("behindDialog", dialog, 15);
        var follows = Group("follows", screen);
        Picture("inFollowing", follows);
        Picture("last", screen);
        Picture("world", null, -5);
        Picture("light", null, -9, SortingLayer.Overlay);
        // The layer puts light first despite its -9. Then come 20, 15, the three that share the
        // screen's 10 with the later in the hierarchy on top, and -5.
        Assert.Equal("light inDialog behindDialog last inFollowing first world", TopFirst());

        // inDialog follows its canvas down to 5, below the screen's 10; behindDialog has its own
        // 15 and stays above.
        dialog.Get<Canvas>()!.Order = 5;
        Assert.Equal("light behindDialog last inFollowing first inDialog world", TopFirst());

        screen.SetLayerDeep(Layers.UI);
        new Node("worldEye").Add<Camera>().Sees = Layers.Mask(Layers.Default);
        var eye = new Node("screenEye").Add<Camera>();
        eye.Sees = Layers.Mask(Layers.UI);
        // The lower rank puts everything on the UI layer beneath the world, so world with its -5
        // now beats behindDialog with its 15.
        eye.Rank = -1;
        Assert.Equal("light world behindDialog last inFollowing first inDialog", TopFirst());
    }

    [Fact]
    public void Taps_pass_what_does_not_take_them()
    {
        var screen = Group("screen", null, 1);
        Picture("back", screen);
        var nested = Group("nested", screen);
        Picture("front", nested);
        Assert.Equal("front back", TopFirst());

        nested.Get<Canvas>()!.TakesTaps = false;
        Assert.Equal("back", TopFirst());

        nested.Get<Canvas>()!.TakesTaps = true;
        nested.Size = new Vector2(.5f);
        var mask = nested.Add<Mask>();
        Assert.Equal("front back", TopFirst());
        // The mask is half a unit wide, so moving it by one takes the point out of it. Switching
        // it off brings front back, which proves that the mask and not the move hid it.
        nested.LocalPosition = new Vector2(1, 0);
        Assert.Equal("back", TopFirst());
        mask.Enabled = false;
        Assert.Equal("front back", TopFirst());

        var group = screen.Add<CanvasGroup>();
        group.BlocksTaps = false;
        Assert.Equal("", TopFirst());
        // The nested group escapes the one on the screen, so front can be hit again while back
        // still can't.
        nested.Add<CanvasGroup>().IgnoresGroupsAbove = true;
        Assert.Equal("front", TopFirst());
    }
}
