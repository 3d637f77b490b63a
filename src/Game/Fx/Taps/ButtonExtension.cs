namespace LumoGame;

/// <summary>Tells clicks, double clicks and long presses apart. The end of a long press is no click.</summary>
[StandsReady]
public sealed class ButtonExtension : Component, IPointerHover, IPointerPress, IPointerClick
{
    public float pressDurationTime = 1, doubleClickIntervalTime = .5f;

    /// <summary>A long press is told once, and not in every frame that it lasts.</summary>
    public bool responseOnceByPress;

    private bool isDown, isPress;
    private float downTime;
    private int clickTimes;

    public Listeners onClick { get; } = new();

    public Listeners onDoubleClick { get; } = new();

    public Listeners onPress { get; } = new();

    public void OnPointerDown(PointerEvent e)
    {
        isDown = true;
        isPress = false;
        downTime = 0;
    }

    public void OnPointerUp(PointerEvent e) => isDown = false;

    public void OnPointerEnter(PointerEvent e) { }

    public void OnPointerExit(PointerEvent e) => isDown = isPress = false;

    public void OnPointerClick(PointerEvent e)
    {
        if (isPress || ++clickTimes > 1) return;
        After(doubleClickIntervalTime, () =>
        {
            var clicked = clickTimes > 1 ? onDoubleClick : onClick;
            clickTimes = 0;
            clicked.Tell();
        });
    }

    protected override void OnUpdate()
    {
        if (!isDown || (isPress && responseOnceByPress)) return;
        downTime += Node.App.Clock.Delta;
        if (downTime <= pressDurationTime) return;
        isPress = true;
        onPress.Tell();
    }
}
