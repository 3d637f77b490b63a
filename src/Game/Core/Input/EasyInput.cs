/*
 * Reports pointer presses, clicks and releases on the game world to registered listeners. OnUpdate
 * reads the input and asks Allowed whether the pointer counts; isClick carries that answer from
 * the press to the release. The calls go to all listeners and carry no position, so a listener has
 * to find out for itself whether it was hit.
 */
namespace LumoGame;

[StandsReady]
public interface InputListener
{
    void OnMouseDown();

    /// <summary>
    /// Comes on each release, even if the press lay over the interface and brought no OnMouseDown.
    /// </summary>
    void OnMouseUp();

    void OnMouseClick();
}

/// <summary>Tells presses and clicks on the world; elements that are registered let them through.</summary>
[StandsReady]
public sealed class EasyInput : MonoSingleton<EasyInput>
{
    private readonly HashSet<Node> raycastableUI = [];
    private readonly List<InputListener> inputListerners = [];
    private bool isClick;

    public void Register(InputListener listener)
    {
        if (!inputListerners.Contains(listener)) inputListerners.Add(listener);
    }

    public void UnRegister(InputListener listener) => inputListerners.Remove(listener);

    public void AddIgnoreUI(Node click) => raycastableUI.Add(click);

    public void RemoveIgnoreUI(Node click) => raycastableUI.Remove(click);

    /// <summary>Nothing, or an element that lets touches through, lies under the pointer.</summary>
    public bool CanRaycase() => InputManager.Instance.ElementUnderPointer is not { } top || raycastableUI.Contains(top);

    protected override void OnUpdate()
    {
        var input = Node.App.Input;
        if (input.PointerPressed && Allowed())
        {
            isClick = true;
            Tell(l => l.OnMouseDown());
        }
        if (!input.PointerReleased) return;
        // A click needs both press and release to be allowed, and is told before OnMouseUp.
        if (isClick && Allowed()) Tell(l => l.OnMouseClick());
        isClick = false;
        Tell(l => l.OnMouseUp());
    }

    /// <summary>
    /// The world under the pointer is enough by itself. Over a registered element, the group must
    /// also be missing or hold at most one form.
    /// </summary>
    private static bool Allowed() => !InputManager.Instance.ElementUnderPointer.Alive()
        || Instance.CanRaycase() && GameEntry.UI.GetUIGroup("Default-0") is not { UIFormCount: > 1 };

    private void Tell(Action<InputListener> call)
    {
        // The copy lets listeners register or unregister during the call; one removed meanwhile is
        // still told this time.
        foreach (var listener in inputListerners.ToArray()) call(listener);
    }
}
