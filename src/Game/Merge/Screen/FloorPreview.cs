namespace LumoGame;

/// <summary>The floor that is being built, over the whole width. Each step of the board is seen to change it.</summary>
public sealed class FloorPreview : MergePart
{
    /// <summary>Plays in a floor that was just swept.</summary>
    public Node Shine = null!;

    /// <summary>The store above, or what is known of it.</summary>
    public Image Above = null!;

    public Node Upstairs = null!;

    private DodOvavCleanTaskEffectPlayer? shining;

    public DodOvavFloor Floor { get; private set; } = null!;

    public void BuildFloorPreview(DRDodOvavFloor row)
    {
        Floor.SetMergeShopkeeperMode(true);
        Floor.Open(row, Mall.GetFloorState(row), Mall.CurrentProgress);
        HangSign();
        var next = GameEntry.DataTable.Rows<DRDodOvavFloor>()
            .FirstOrDefault(other => other.FloorLevel == row.FloorLevel + 1);
        Above.Sprite = next is null
            ? Above.Node.App.Sprites.Get("art/mall/building/coming-soon")
            : MallArt.Shop(next.AssetPrefix, "room");
    }

    public void ShowProgress(int progress)
    {
        if (Floor.CurrentProgress != progress) Floor.RefreshProgress(progress);
    }

    /// <summary>Where that step's new thing will stand; the middle of the floor for a step without one.</summary>
    public Vector2 PlaceOf(int progress) =>
        Floor.TryGetFloorItemPresentation(DodOvavManager.GetDecorationProgress(progress), out var place, out _)
            ? place
            : Floor.Node.ToWorld(Floor.Node.Rect.Center);

    public override void Stop() => shining?.Stop();

    protected override void OnCreated()
    {
        Floor = DodOvavFloor.Make(Node);
        var node = Floor.Node;
        node.Name = "FloorPreview";
        node.SetAnchors(new Vector2(.5f, 0), new Vector2(.5f, 0));
        (node.Pivot, node.AnchoredPosition) = (new Vector2(.5f, 0), Vector2.Zero);
        Fit();
        Floor.CleanFloorAnimationCompleted += swept =>
        {
            (shining ??= new DodOvavCleanTaskEffectPlayer(Shine)).Play(swept.Node, null);
            DodOvavSound.Play(DodOvavSound.CleanFloor);
        };
    }

    protected override void OnRectChanged() => Fit();

    private void Fit()
    {
        if (!Floor.Alive()) return;
        Upstairs.Scale = Floor.Node.Scale = Node.Width / DodOvavFloor.Size.X;
        HangSign();
    }

    /// <summary>It hangs before the storey above, but never out of the page.</summary>
    private void HangSign()
    {
        Floor.ShowTopBarMerge(true, null);
        var (sign, seenAbove) = (Floor.TopBarMergeRect, Node.Height / Floor.Node.Scale - DodOvavFloor.Size.Y);
        var highest = seenAbove - sign.Height / 2;
        sign.AnchoredPosition = sign.AnchoredPosition with { Y = MathF.Min(sign.AnchoredPosition.Y, highest) };
    }
}
