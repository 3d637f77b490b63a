/*
 * Carries the outcome of UIComponent.OpenUIForm to listeners, in records taken from the reference
 * pool. Create fills one, EventComponent releases it after the dispatch, and Clear drops what it
 * held.
 */
namespace Framework;

/// <summary>
/// Fired inside OpenUIForm, so listeners hear it before the caller has the serial id; a form that
/// closed while opening is not announced.
/// </summary>
public sealed class FormOpened : FrameworkEventArgs<FormOpened>
{
    public UIForm UIForm { get; private set; } = null!;

    public object? UserData { get; private set; }

    public static FormOpened Create(UIForm form, object? userData)
    {
        var args = ReferencePool.Acquire<FormOpened>();
        args.UIForm = form;
        args.UserData = userData;
        return args;
    }

    public override void Clear()
    {
        UIForm = null!;
        UserData = null;
    }
}

public sealed class FormOpenFailed : FrameworkEventArgs<FormOpenFailed>
{
    /// <summary>
    /// The number OpenUIForm returned, by which a caller can match the failure to its request.
    /// </summary>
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
        args.SerialId = serialId;
        args.UIType = uiType;
        args.UIFormAssetName = assetName;
        args.UIGroupName = groupName;
        args.ErrorMessage = errorMessage;
        args.UserData = userData;
        return args;
    }

    public override void Clear()
    {
        SerialId = 0;
        // Back to -1, not 0, because -1 stands for no id.
        UIType = -1;
        UserData = null;
        UIFormAssetName = UIGroupName = ErrorMessage = "";
    }
}
