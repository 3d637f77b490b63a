/*
 * Plays the way in as one real-time sequence of overlapping tweens, each inserted at its own start
 * time. PlayEnter sets the starting poses, and GrowBuilding adds the zoom and the sign if the
 * player comes from a living building. Rest is the common end: completion and Stop both run it, so
 * what was moved on the page and in the building is put back either way.
 */
namespace LumoGame;

/// <summary>
/// The way from the building to the board: the building grows around the tapped floor until that stands at the top of
/// the page, its sign comes down, and the workbench rises.
/// </summary>
public sealed class MergeEntrance : MergePart
{
    private const float ZoomTime = .35f, SignDelay = .2f, SignTime = .3f, BenchDelay = .25f, BenchTime = .4f,
        FloorDelay = .4f, FloorTime = .25f;

    /// <summary>The workbench begins so far below the page.</summary>
    private const float Depth = 60;

    public CanvasGroup Bench = null!, Floor = null!;

    /// <summary>What lies over the floor.</summary>
    public CanvasGroup Top = null!;

    private Sequence? entering;
    private Node? building;
    private DodOvavFloor? source;

    /// <param name="from">None without a building to come from.</param>
    public void PlayEnter(MergeMainDialog.Data? from, Action entered)
    {
        Stop();
        // The starting offset below uses the bench's height, so its layout has to be settled
        // first.
        Bench.Node.RebuildLayout();
        entering = Motion.Sequence().OwnedBy(this).RealTime();
        if (from is { SourceContentRoot: { } root, SourceFloorView: { } floor } && root.Alive() && floor.Alive())
            GrowBuilding(root, floor);
        Floor.Alpha = Top.Alpha = 0;
        entering.Insert(FloorDelay, Floor.FadeTo(1, FloorTime)).Insert(FloorDelay, Top.FadeTo(1, FloorTime));
        // A bench 400 high starts at -460 and rises to 0.
        var way = -Bench.Node.Height - Depth;
        Shift(way);
        entering.Insert(BenchDelay, Motion.Float(way, 0, BenchTime, Shift).Ease(Ease.OutQuart)).OnComplete(() =>
        {
            // The callback comes first, so the building still has its grown look while it is put
            // away; Rest then checks whether its nodes are still alive.
            entered();
            Rest();
        });
    }

    public override void Stop()
    {
        entering?.Kill();
        Rest();
    }

    private void GrowBuilding(Node root, DodOvavFloor floor)
    {
        building = root;
        source = floor;
        // Both boxes are measured in the building's own space, so one matrix on the root can carry
        // the first onto the second. A floor 200 wide under a preview 600 wide grows by 3. If
        // either width is zero the zoom is left out.
        var (start, end) = (floor.Node.BoundsIn(root), Panel.Preview.Floor.Node.BoundsIn(root));
        if (end.Width > 0 && start.Width > 0)
            entering!.Insert(0, Motion.Float(0, 1, ZoomTime, share => root.Look =
                Between(Foot(start), Foot(end), end.Width / start.Width, share)).Ease(Ease.OutCubic));
        floor.ShowTopBarMerge(true, null);
        floor.SetTopBarMergeAlpha(0);
        var sign = floor.TopBarMergeRect;
        // Takes the place of the preview's sign, so the two coincide when the drop ends.
        sign.AnchoredPosition = Panel.Preview.Floor.TopBarMergeRect.AnchoredPosition;
        var height = sign.Height * 2;
        sign.Look = Matrix3x2.CreateTranslation(0, height);
        entering!.Insert(SignDelay,
            Motion.Float(height, 0, SignTime, rise => sign.Look = Matrix3x2.CreateTranslation(0, rise))
                .Ease(Ease.OutBack))
            .Insert(SignDelay, Motion.Float(0, 1, SignTime, floor.SetTopBarMergeAlpha));
    }

    /// <summary>Everything stands where it belongs, in the building too.</summary>
    private void Rest()
    {
        entering = null;
        Floor.Alpha = Top.Alpha = 1;
        Shift(0);
        if (building.Alive()) building.Look = Matrix3x2.Identity;
        if (source.Alive())
        {
            source.TopBarMergeRect.Look = Matrix3x2.Identity;
            source.ShowTopBarMerge(false, null);
        }
        building = null;
        source = null;
    }

    private void Shift(float height) => Bench.Node.Look = Matrix3x2.CreateTranslation(0, height);

    private static Vector2 Foot(Box box) => new(box.Center.X, box.Y);

    /// <summary>
    /// Moves the start point to the origin, scales there, then carries it along the straight line
    /// to the end point. Share 0 gives the identity, and share 1 puts start exactly on end at full
    /// growth. With growth 3, share .5 scales by 2.
    /// </summary>
    private static Matrix3x2 Between(Vector2 start, Vector2 end, float growth, float share) =>
        Matrix3x2.CreateTranslation(-start) * Matrix3x2.CreateScale(float.Lerp(1, growth, share))
        * Matrix3x2.CreateTranslation(Vector2.Lerp(start, end, share));
}
