namespace LumoGame;

/// <summary>From this shape of the screen on (width ÷ height) a dialog has this scale.</summary>
public sealed class DialogScaleAdaptData : ISettingGroup
{
    public float ratio;
    public float scale = 1;
    public int priority;
}

/// <summary>Chooses the scale of the dialog beside it by the shape of the screen.</summary>
public sealed class DialogScaleAdapter : ScreenFitter
{
    public DialogScaleAdaptData[] dataList = [];

    public override void Fit()
    {
        var ratio = Node.App.Screen.Ratio;
        if (Get<BaseDialog>() is { } dialog && dataList.Where(d => ratio >= d.ratio).MaxBy(d => d.priority) is { } best)
            dialog.DlgScale = best.scale;
    }

    protected override void OnCreated()
    {
        if (Get<BaseDialog>() is { } dialog) dialog.OnOpenAction = Fit;
    }
}
