namespace LumoGame;

// The car that brings a special guest. The street clears for it.
public sealed partial class DodOvavCarController
{
    private bool guestComes, guestDrives;
    private DodOvavCarActor? guestCar;

    /// <summary>No other cars while a guest arrives; those on the way drive on.</summary>
    public bool BeginSpecialEntryPresentation()
    {
        if (!isOpen) return false;
        ReleaseSpecialEntryCar();
        return guestComes = true;
    }

    public void EndSpecialEntryPresentation()
    {
        ReleaseSpecialEntryCar();
        guestComes = false;
        if (isOpen) DrawFirst();
    }

    /// <summary>On the upper lane, facing right.</summary>
    public bool TryPrepareSpecialEntryCar(float displayScale, [NotNullWhen(true)] out DodOvavCarActor? actor)
    {
        actor = null;
        if (!isOpen) return false;
        if (!guestCar.Alive()) guestCar = Car.Node.Copy(UpperLane).Get<DodOvavCarActor>()!;
        guestCar.Node.Name = "SpecialEntryCar";
        guestCar.InitializeVisual(new CarConfig
        {
            Body = Node.App.Sprites.Get("art/mall/street/car-guest"),
            DisplayScale = displayScale,
            Wheels = new Vector2(40, 180),
        });
        guestCar.Node.AnchoredPosition = Vector2.Zero;
        guestCar.SetDriving(faceRight: true);
        guestCar.SetPresentationVisible(!isSuspended);
        actor = guestCar;
        return guestDrives = true;
    }

    /// <summary>
    /// From beyond the left edge to before the target, and on beyond the right edge; places on the upper lane.
    /// </summary>
    public bool TryGetSpecialEntryCarRoute(Node stopTarget, Vector2 stopOffset, float visualHalfWidth,
        float outsideMargin, out Vector2 start,
        out Vector2 stop, out float exitX)
    {
        start = default;
        stop = default;
        exitX = 0;
        if (!IsSeen) RefreshVisibleBounds();
        if (!IsSeen) return false;
        var room = Math.Max(0, visualHalfWidth) + Math.Max(0, outsideMargin);
        start = new Vector2(view.X - room, stopOffset.Y);
        stop = new Vector2(UpperLane.ToLocal(stopTarget.WorldPosition).X + stopOffset.X, stopOffset.Y);
        exitX = view.Y + room;
        return true;
    }

    public void ReleaseSpecialEntryCar()
    {
        guestDrives = false;
        if (guestCar.Alive()) guestCar.SetPresentationVisible(false);
    }
}
