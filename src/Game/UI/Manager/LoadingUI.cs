/*
 * Shows one of two looks with a turning part until the form is closed or its time runs out.
 */
namespace LumoGame;

public sealed record LoadingUIData(bool dog, float during = float.MaxValue, Action? TimeOutCallBack = null);

/// <summary>Covers the screen while something is under way.</summary>
public sealed class LoadingUI : GuiForm
{
    private const float TurnTime = 5;

    /// <summary>The two looks, and the part that turns.</summary>
    public Node dog = null!, circle = null!, loading = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        var data = (LoadingUIData)userData!;
        dog.Active = data.dog;
        circle.Active = !data.dog;
        // The default time is so long that in practice the veil waits for CloseLoading.
        After(data.during, () =>
        {
            // Closing comes first, so that the callback can open another form without this close
            // following it.
            Close(true);
            data.TimeOutCallBack?.Invoke();
        });
        loading.KillTweens();
        loading.LocalAngle = 0;
        loading.TurnBy(-360, TurnTime).Ease(Ease.Linear).Loop();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // The turn loops, so it is stopped here.
        loading.KillTweens();
        base.OnClose(isShutdown, userData);
    }
}
