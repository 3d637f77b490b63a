/*
 * On start it goes once through the components under its node and hooks each kind it knows to a
 * handler. Most of these write to the one label, so Notice shows just the latest event.
 */
namespace LumoGame;

/// <summary>Tells what the elements under its node notice of the pointer.</summary>
public sealed class TapSample : Component
{
    public Label Notice = null!;

    protected override void OnStarted()
    {
        foreach (var element in Node.FindAll<Component>()) Listen(element);
    }

    private void Listen(Component element)
    {
        switch (element)
        {
            case Button button:
                button.Clicked.Add(() => Tell(button.Name));
                break;
            case CommonButton button:
                button.m_OnClick.Add(() => Tell(button.Name));
                break;
            case ClickController clicks:
                clicks.onSingleClick.Add(() => Tell("One click"));
                clicks.onDoubleClick.Add(() => Tell("Two clicks"));
                clicks.onTripleClick.Add(() => Tell("Three clicks"));
                break;
            // The listener belongs to the swapper's node, and its handler is assigned, not added,
            // so it takes the place of an earlier one. The new sprite is the visible answer; the
            // label stays as it is.
            case SpriteSwapper swapper:
                GUIEventListener.Get(swapper.Node).onClick = _ => swapper.SwapSprite();
                break;
            case ScrollViewTouch view:
                view.m_StartDrag.Add(_ => Tell("A drag begins"));
                view.m_EndDrag.Add(_ => Tell("It ends"));
                view.m_EndScroll.Add(_ => Tell("The list rests"));
                break;
        }
    }

    private void Tell(string what) => Notice.Text = what;
}
