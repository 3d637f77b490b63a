namespace LumoGame;

/// <summary>The floor that is being built, over the whole width. Each step of the board is seen to change it.</summary>
public sealed class FloorPreview : MergePart
{
    /// <summary>Plays in a floor that was just swept.</summary>
    public Node Shine = null!;

    /// <summary>The store above, or what is known of it.</summary>
    public Image Above = null!;

    private DodOvavFloor? floor;
    private DodOvavCleanTaskEffectPlayer? shining;

    /// <summary>None before the first floor is shown.</summary>
    public DodOvavFloor? Floor => floor.OrNone();

    public void Show(DRDodOvavFloor row)
    {
        if (!floor.Alive()) floor = Build();
        floor.SetMergeShopkeeperMode(true);
        floor.Open(row, Mall.GetFloorState(row), Mall.CurrentProgress);
        floor.ShowTopBarMerge(true, null);
        var next = GameEntry.DataTable.Rows<DRDodOvavFloor>().FirstOrDefault(other => other.FloorLevel == row.FloorLevel + 1);
        Above.Sprite = next is null ? Above.Node.App.Sprites.Get("art/mall/building/coming-soon") : MallArt.Shop(next.AssetPrefix, "room");
    }

    public void ShowProgress(int progress)
    {
        if (floor.Alive() && floor.CurrentProgress != progress) floor.RefreshProgress(progress);
    }

    /// <summary>Where that step's new thing will stand; the middle of the floor for a step without one.</summary>
    public Vector2 PlaceOf(int progress)
    {
        if (floor.Alive() && floor.TryGetFloorItemPresentation(DodOvavManager.GetDecorationProgress(progress), out var place, out _)) return place;
        return Node.ToWorld(Node.Rect.Center);
    }

    public override void Stop() => shining?.Stop();

    protected override void OnRectChanged()
    {
        if (floor.Alive()) Fit(floor);
    }

    private DodOvavFloor Build()
    {
        var made = DodOvavFloor.Make(Node);
        made.Node.Name = "FloorPreview";
        made.Node.SetAnchors(new Vector2(.5f, 0), new Vector2(.5f, 0));
        (made.Node.Pivot, made.Node.AnchoredPosition) = (new Vector2(.5f, 0), Vector2.Zero);
        Fit(made);
        made.CleanFloorAnimationCompleted += swept =>
        {
            (shining ??= new DodOvavCleanTaskEffectPlayer(Shine)).Play(swept.Node, null);
            DodOvavSound.Play(DodOvavSound.CleanFloor);
        };
        return made;
    }

    private void Fit(DodOvavFloor shown) => shown.Node.Scale = Node.Width / DodOvavFloor.Size.X;
}
