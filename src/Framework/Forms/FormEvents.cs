namespace Framework;

public sealed class FormOpened : FrameworkEventArgs<FormOpened>
{
    public UIForm UIForm { get; private set; } = null!;

    public object? UserData { get; private set; }

    public static FormOpened Create(UIForm form, object? userData)
    {
        var args = ReferencePool.Acquire<FormOpened>();
        (args.UIForm, args.UserData) = (form, userData);
        return args;
    }

    public override void Clear() => (UIForm, UserData) = (null!, null);
}

public sealed class FormOpenFailed : FrameworkEventArgs<FormOpenFailed>
{
    public int SerialId { get; private set; }

    public string UIFormAssetName { get; private set; } = "";

    public string UIGroupName { get; private set; } = "";

    /// <summary>The id under which it was asked for; -1 for none.</summary>
    public int UIType { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public object? UserData { get; private set; }

    public static FormOpenFailed Create(int serialId, string assetName, string groupName, string errorMessage,
        object? userData, int uiType)
    {
        var args = ReferencePool.Acquire<FormOpenFailed>();
        (args.SerialId, args.UIType) = (serialId, uiType);
        (args.UIFormAssetName, args.UIGroupName) = (assetName, groupName);
        (args.ErrorMessage, args.UserData) = (errorMessage, userData);
        return args;
    }

    public override void Clear()
    {
        (SerialId, UIType, UserData) = (0, -1, null);
        UIFormAssetName = UIGroupName = ErrorMessage = "";
    }
}
