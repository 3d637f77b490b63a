/*
 * Flattens the node tree into sorted entries, repeated for each camera that sees them. Refresh
 * calls Build when the tree's version has moved on; Walk then carries a Context down the nodes and
 * collects graphics, sort keys and cameras. After sorting, Show copies the entries for each view
 * into the final list, and Fill gives each camera image a list of its own. Entries is only as
 * fresh as the last Refresh, which At and ViewOf call themselves.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One graphic in its place of the drawing order, seen by one camera.</summary>
internal readonly record struct DrawEntry(Graphic Graphic, Scope? Scope, Canvas? Canvas, View View)
{
    /// <summary>Part of the interface, not of the world.</summary>
    public bool OnScreen { get; init; }

    /// <summary>See <see cref="Canvas.UsualScale"/>.</summary>
    public float UsualScale { get; init; }

    /// <summary>The layer by which cameras choose it.</summary>
    public int SeenIn { get; init; }

    /// <summary>A group above takes its colours away.</summary>
    public bool Grey { get; init; }

    public Blur? Blur { get; init; }

    /// <summary>
    /// Needs a view, so it works on the copies made by Show and Fill but not on the entries in
    /// found, whose view is still null.
    /// </summary>
    public DrawnGraphic Drawn => View.DrawnOf(Graphic);
}

/// <summary>
/// Every visible graphic, the undermost first: by camera, sorting layer, order, then hierarchy.
/// It is built again only after the tree has changed.
/// </summary>
public sealed partial class DrawList(App app)
{
    /// <summary>
    /// Each item of found belongs to the key at the same index of keys, so both must be filled and
    /// sorted together.
    /// </summary>
    private readonly List<DrawEntry> found = [], entries = [];
    private readonly List<ulong> keys = [];
    private readonly List<Camera> cameras = [];
    private readonly List<DrawEntry> images = [];
    private readonly List<View> views = [];
    private readonly List<Scope> scopes = [];
    private readonly View usualView = new(null);
    private int version = -1, scopesUsed;

    /// <summary>
    /// Points straight into the list's storage, so it must not be held across a Refresh that may
    /// build again.
    /// </summary>
    internal ReadOnlySpan<DrawEntry> Entries => CollectionsMarshal.AsSpan(entries);

    /// <summary>Brings the list up to date with the tree.</summary>
    internal void Refresh()
    {
        if (version != app.TreeVersion)
        {
            // Noted before building, so a change of the tree during Build leads to another build
            // at the next Refresh.
            version = app.TreeVersion;
            Build();
        }
        foreach (var view in views) view.Refresh(app.Screen);
    }

    private void Build()
    {
        found.Clear();
        keys.Clear();
        cameras.Clear();
        views.Clear();
        entries.Clear();
        images.Clear();
        scopesUsed = 0;
        // Must come before the walk, in which off-screen cameras take their layers out of it.
        usualView.Layers = -1;
        foreach (var root in app.Roots) Walk(root, default);
        // What is left over would keep a closed dialog's whole tree in memory.
        foreach (var unused in CollectionsMarshal.AsSpan(scopes)[scopesUsed..]) unused.Begin(null, null, null);
        if (!Sorted()) CollectionsMarshal.AsSpan(keys).Sort(CollectionsMarshal.AsSpan(found));
        // Guarantees at least one view, on which ViewOf relies when it falls back to the first.
        if (cameras.Count == 0) Show(usualView, null);
        foreach (var camera in cameras)
        {
            camera.Sight.Layers = camera.Sees;
            Show(camera.Sight, BlurOn(camera));
        }
        // Comes after sorting, because Fill takes over the order of found.
        foreach (var entry in images) Fill((CameraImage)entry.Graphic, entry.Grey || entry.Graphic.Grey);
    }

    /// <summary>Of two cameras of one rank, the earlier in the tree draws first.</summary>
    private void Add(Camera camera)
    {
        // Searches from the end and stops at an equal rank: a second camera of rank 0 added to
        // ranks 0 and 1 lands between them.
        var place = cameras.Count;
        while (place > 0 && cameras[place - 1].Rank > camera.Rank) place--;
        cameras.Insert(place, camera);
    }

    /// <summary>Scopes are used again, since a cascade changes the tree in every frame.</summary>
    private Scope NextScope(Scope? outer, Mask? mask, CanvasGroup? group)
    {
        if (scopesUsed == scopes.Count) scopes.Add(new Scope());
        return scopes[scopesUsed++].Begin(outer, mask, group);
    }

    private static Blur? BlurOn(Camera camera) => camera.Get<Blur>() is { Enabled: true } blur ? blur : null;

    /// <summary>Lists what a camera image shows; other images are left out, for they might show each other.</summary>
    private void Fill(CameraImage image, bool grey)
    {
        // Emptied before the camera is checked, so an image whose camera is gone shows nothing
        // instead of its old entries.
        image.Entries.Clear();
        image.Sight.ForgetHidden();
        if (!image.Camera.Alive()) return;
        image.Sight.Layers = image.Camera.Sees;
        var blur = BlurOn(image.Camera);
        foreach (var entry in found)
            if (image.Sight.Sees(entry.SeenIn) && entry.Graphic is not (CameraImage or Backdrop))
                image.Entries.Add(entry with
                {
                    View = image.Sight,
                    OnScreen = false,
                    Grey = grey || entry.Grey,
                    Blur = blur ?? entry.Blur,
                });
    }

    /// <summary>
    /// Appends view after view, so what a later camera shows lies above everything from earlier
    /// ones, and a graphic seen by two cameras is listed twice. The camera's own blur wins over one
    /// from the tree.
    /// </summary>
    private void Show(View view, Blur? blur)
    {
        views.Add(view);
        foreach (var entry in found)
            if (view.Sees(entry.SeenIn)) entries.Add(entry with { View = view, Blur = blur ?? entry.Blur });
    }

    private bool Sorted()
    {
        for (var i = 1; i < keys.Count; i++)
            if (keys[i] < keys[i - 1]) return false;
        return true;
    }

    /// <summary>What a node gives to everything under it.</summary>
    private readonly record struct Context(Canvas? Canvas, SortingLayer Layer, int Order, Scope? Scope,
        bool OnScreen, int SeenIn)
    {
        public bool Grey { get; init; }

        public Blur? Blur { get; init; }

        /// <summary>
        /// Stays 0 outside a canvas; DrawnGraphic reads it just for entries that are OnScreen, and
        /// those have a topmost canvas that set it to 1.
        /// </summary>
        public float UsualScale { get; init; }
    }

    /// <summary>
    /// The context is a value, so changes made here reach this node's graphics and children but not
    /// its siblings. All components are read before any graphic is added; thus a group counts even
    /// for a graphic listed before it.
    /// </summary>
    private void Walk(Node node, Context context)
    {
        if (!node.ActiveInTree) return;
        if (node.Layer != Layers.Default) context = context with { SeenIn = node.Layer };
        var components = node.Components;
        Mask? mask = null;
        for (var i = 0; i < components.Count; i++)
            switch (components[i])
            {
                case Canvas { Enabled: false }:
                    return;
                case Canvas canvas:
                    if (context.Canvas is null) context = context with { OnScreen = !canvas.InWorld, UsualScale = 1 };
                    // Nested scales multiply: 0.5 inside 0.5 gives 0.25.
                    if (canvas.UsualScale != 1)
                        context = context with { UsualScale = context.UsualScale * canvas.UsualScale };
                    context = canvas.OwnOrder || context.Canvas is null
                        ? context with { Canvas = canvas, Layer = canvas.SortingLayer, Order = canvas.Order }
                        : context with { Canvas = canvas };
                    break;
                case CanvasGroup { Enabled: true } group:
                    var above = group.IgnoresGroupsAbove ? Scope.WithoutGroups(context.Scope) : context.Scope;
                    context = context with { Scope = NextScope(above, null, group) };
                    if (group.Grey) context = context with { Grey = true };
                    break;
                case Mask { Enabled: true } found:
                    mask = found;
                    break;
                case MaskInverter { Enabled: true }:
                    context = context with { Scope = Scope.Inverted(context.Scope) };
                    break;
                case OneSided { Enabled: true } when node.ShowsBack:
                    return;
                // A blur beside a camera is left to BlurOn, which applies it to all that the
                // camera shows instead of to the nodes below.
                case Blur { Enabled: true } blur when !node.Get<Camera>().Alive():
                    context = context with { Blur = blur };
                    break;
                case Camera { OffScreen: true } camera:
                    // The usual view gives up the layers this camera sees, except Default and UI.
                    // This case must stand before the next one, or an enabled off-screen camera
                    // would also draw to the screen.
                    usualView.Layers &= ~camera.Sees | Layers.Mask(Layers.Default, Layers.UI);
                    break;
                case Camera { Enabled: true } camera:
                    Add(camera);
                    break;
            }
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Graphic { Shown: true } graphic && mask is not { ByPicture: true, ShowPicture: false })
                Add(graphic, context);
        // Set only after the node's own graphics were added, so a mask clips its children and not
        // its own picture.
        if (mask is not null) context = context with { Scope = NextScope(context.Scope, mask, null) };
        for (var i = 0; i < node.ChildCount; i++) Walk(node[i], context);
    }

    private void Add(Graphic graphic, Context context)
    {
        var layer = graphic.Order is null ? context.Layer : graphic.SortingLayer;
        var order = graphic.Order ?? context.Order;
        for (var scope = context.Scope; scope is not null; scope = scope.Outer) scope.Entries++;
        // From the top: 8 bits of layer rank, 32 of order, 24 of index in found. Flipping the sign
        // bit makes negative orders sort first: -1 becomes 7FFFFFFF and 0 becomes 80000000. The
        // index keeps hierarchy order among equals and makes keys unique, so an unstable sort does
        // no harm. Ranks above 255 or more than 16,777,216 graphics would break the layout.
        keys.Add((ulong)layer.Rank << 56 | (ulong)(uint)(order ^ int.MinValue) << 24 | (uint)found.Count);
        found.Add(new DrawEntry(graphic, context.Scope, context.Canvas, null!)
        {
            OnScreen = context.OnScreen, SeenIn = context.SeenIn, Grey = context.Grey, Blur = context.Blur,
            UsualScale = context.UsualScale,
        });
        if (graphic is CameraImage) images.Add(found[^1]);
    }
}
