namespace LumoGame;

/// <summary>A finished task as a bubble over what it has changed.</summary>
public sealed class HomeTaskCell : Component
{
    private const int Plain = 1, Mirrored = 2, TailRight = 3, TailLeft = 4;

    /// <summary>Make-up is listed over a close-up, where the face is so much wider.</summary>
    private const float CloseUp = 2.1f;

    public Image bg = null!, ContenImg = null!;

    private DressUpSectionModel cellData = null!;

    public Action<DressUpSectionModel>? ClickAction { get; set; }

    public void RefreshUI(DressUpSectionModel data)
    {
        cellData = data;
        var (place, direction) = (data.task.SpritePosition, data.task.ReSelectArrowDirection);
        ContenImg.Sprite = LookPictures.Find(data.task.SpriteName);
        var spread = data.Section == ChangeSectionType.ChangeSectionTypeMakeUp ? CloseUp : 1;
        Node.AnchoredPosition = new Vector2(place.X * spread, place.Y);
        bg.Node.LocalAngle = direction switch { TailRight => 90, TailLeft => -90, _ => 0 };
        bg.FlipX = direction == Mirrored || direction is not (Plain or TailRight or TailLeft) && place.X < 0;
    }

    /// <summary>Moves down until it covers none of the others: a wall and its window lie close together.</summary>
    public void KeepClearOf(IEnumerable<HomeTaskCell> others)
    {
        const float Nudge = 8;
        while (others.Any(other => Vector2.Distance(other.Node.AnchoredPosition, Node.AnchoredPosition) < Node.Height))
            Node.AnchoredPosition -= new Vector2(0, Nudge);
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => ClickAction?.Invoke(cellData));
}
