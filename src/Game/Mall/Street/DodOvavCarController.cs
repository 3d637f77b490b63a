namespace LumoGame;

[NotBuilt]
public sealed class DodOvavCarController : Component
{
    public bool HasActiveRegularCars => false;

    public void Open() { }

    public void Close() { }

    public void ReleaseAll(bool preserveForTemporaryReturn) { }

    /// <param name="deltaTime">Seconds of real time.</param>
    public void Tick(float deltaTime) { }

    public void SetPresentationSuspended(bool suspended) { }

    public void RefreshVisibleBounds() { }

    /// <summary>No other cars while a guest arrives.</summary>
    public bool BeginSpecialEntryPresentation() => false;

    public void EndSpecialEntryPresentation() { }

    public bool TryPrepareSpecialEntryCar(float displayScale, [NotNullWhen(true)] out DodOvavCarActor? actor) => (actor = null) is not null;

    public bool TryGetSpecialEntryCarRoute(Node stopTarget, Vector2 stopOffset, float visualHalfWidth, float outsideMargin, out Vector2 start,
        out Vector2 stop, out float exitX)
    {
        start = stop = default;
        exitX = 0;
        return false;
    }

    public void ReleaseSpecialEntryCar() { }
}

[NotBuilt]
public sealed class DodOvavCarActor : Component
{
    public bool SetDriving(bool faceRight) => false;

    public bool SetParked(bool faceRight) => false;

    public void SetPresentationVisible(bool visible) { }
}
