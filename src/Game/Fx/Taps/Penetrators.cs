/*
 * Lets a pointer event act on nodes besides the one that received it. Both sealed components take
 * the event through their pointer interfaces and give it to PassEvent, which finds the takers at
 * the event's position and calls the same handler on them with the same event object. One class
 * limits the number of nodes by a count and has a switch for each kind of event; the other reaches
 * one node or as many as there are.
 */
namespace LumoGame;

/// <summary>Hands what the pointer does on to the nodes below.</summary>
public abstract class TapPasser : Component
{
    protected void PassEvent<T>(PointerEvent e, int most, Action<T> call) where T : class
    {
        // Its own node is dropped before Take counts, so a limit of 1 still reaches another node.
        // Distinct keeps a node that several hits lead to from being counted and called twice.
        var below = Node.App.Pointer.All(e.Position).Select(Pointer.Taker<T>).OfType<Node>().Distinct()
            .Where(node => node != Node);
        // Others of its kind are left out, or two of them would never end.
        foreach (var node in below.Take(most).ToArray())
            foreach (var component in node.Components.ToArray())
                if (component is T handler and not TapPasser && component.ActiveAndEnabled) call(handler);
    }
}

[StandsReady]
public sealed class PointerEventPenetrator : TapPasser, IPointerPress, IPointerClick
{
    public int penetrateNum = 1;
    public bool penetrateDown = true, penetrateUp = true, penetrateClick = true;

    public void OnPointerDown(PointerEvent e)
    {
        if (penetrateDown) PassEvent<IPointerPress>(e, penetrateNum, below => below.OnPointerDown(e));
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (penetrateUp) PassEvent<IPointerPress>(e, penetrateNum, below => below.OnPointerUp(e));
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (penetrateClick) PassEvent<IPointerClick>(e, penetrateNum, below => below.OnPointerClick(e));
    }
}

public sealed class UITouchPenetrate : TapPasser, IPointerClick
{
    public bool PenetrateOneLayer = true;

    public void OnPointerClick(PointerEvent e) =>
        PassEvent<IPointerClick>(e, PenetrateOneLayer ? 1 : int.MaxValue, below => below.OnPointerClick(e));
}
