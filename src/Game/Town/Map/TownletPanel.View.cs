namespace LumoGame;

// Which part of the map is seen, and who stands beyond its edges.
public sealed partial class TownletPanel
{
    private const float ScrollTime = .8f;

    public ScrollViewNevigation nevigation = null!;
    public TownEdgeHint RedHint = null!, YellowHint = null!;

    /// <summary>Where a person is seen well enough to be tapped.</summary>
    public Node canClickArea = null!;

    private Vector2 lastFittedViewportSize;

    public static void TryUpdateUI() => IfOpen(static panel => panel.UpdateHints());

    protected override void OnLateUpdate()
    {
        if (nevigation.viewport!.Size == lastFittedViewportSize) return;
        FitMapToViewport();
        FollowChosen();
        // Under a guide's dim the player can't scroll to who it points at.
        if (GameEntry.UI.GetForms<NewPlayerGuideUI>() is [{ Focus: { } taught }] && taught.IsUnder(Map.Node))
            nevigation.NevigateImmediate(taught, isCenter: true);
    }

    private void FitMapToViewport()
    {
        var scroll = nevigation.scrollRect!;
        Map.Cover(lastFittedViewportSize = nevigation.viewport!.Size);
        scroll.StopMotion();
        scroll.VerticalPosition = Math.Clamp(scroll.VerticalPosition, 0, 1);
    }

    private void SetMapPosition()
    {
        var places = Map.Avatars.Select(static avatar => avatar.Node.WorldPosition).ToList();
        var house = Map.Buildings.LastOrDefault(static building => building.CheckCanInteract(), Map.Buildings[0]);
        var middle = places.Count > 0 ? places.Aggregate(Vector2.Add) / places.Count : house.Node.WorldPosition;
        nevigation.NevigateImmediate(middle, isCenter: true);
        // Between people who stand far apart there is nobody to see.
        if (!Map.Avatars.Any(avatar => canClickArea.ContainsFull(avatar.Node))
            && Map.Avatars.MinBy(static avatar => avatar.Turn) is { } first)
            nevigation.NevigateImmediate(first.Node, isCenter: true);
        UpdateHints();
    }

    private Tween ScrollTo(Node target, float seconds) =>
        nevigation.DoNevigate(target, isCenter: true, duration: seconds);

    private void UpdateHints()
    {
        RedHint.Refresh(Map.Avatars, canClickArea);
        YellowHint.Refresh(Map.Avatars, canClickArea);
    }
}
