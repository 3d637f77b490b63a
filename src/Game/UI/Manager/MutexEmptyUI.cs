/*
 * Holds the place of an exclusive dialog and runs one action when it opens and another when it
 * closes. StartMutex packs both into Data, and EndMutex or the timer closes the form.
 */
namespace LumoGame;

/// <summary>An exclusive dialog without a face: while it is open, the others wait.</summary>
public sealed class MutexEmptyUI : GuiForm
{
    public sealed record Data(Action? openAction, Action? closeAction, float duration = -1);

    private Data? data;

    public static void StartMutex(Action? openAction, Action? endAction, float duration) =>
        GameEntry.UI.OpenUIForm(UIFormType.MutexEmptyUI, new Data(openAction, endAction, duration), isEnQueue: false);

    public static void StartMutex(Action? openAction, Action? endAction) =>
        GameEntry.UI.OpenUIForm(UIFormType.MutexEmptyUI, new Data(openAction, endAction));

    public static void EndMutex() => GameEntry.UI.CloseUIForm(UIFormType.MutexEmptyUI);

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (Data)userData!;
        data.openAction?.Invoke();
        // Zero or the default of -1 sets no timer; the form then stays until EndMutex or another
        // close.
        if (data.duration > 0) After(data.duration, EndMutex);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // A shutdown skips the action.
        if (!isShutdown) data?.closeAction?.Invoke();
        base.OnClose(isShutdown, userData);
    }
}
