namespace LumoGame;

public static partial class UIExtension
{
    /// <summary>Moves a group's alpha evenly; a routine that ends with the group.</summary>
    public static IEnumerator<Wait> FadeToAlpha(CanvasGroup? canvasGroup, float alpha, float duration)
    {
        if (!canvasGroup.Alive()) yield break;
        var start = canvasGroup.Alpha;
        for (var time = 0f; time < duration;)
        {
            time += canvasGroup.Node.App.Clock.Delta;
            canvasGroup.Alpha = start + Math.Clamp(time / duration, 0, 1) * (alpha - start);
            yield return Wait.FrameEnd;
            if (!canvasGroup.Alive()) yield break;
        }
        canvasGroup.Alpha = alpha;
    }

    public static T? LoadAssetSync<T>(this ResourceComponent resource, int assetId) where T : class =>
        AssetTable.AssetInfoByAssetID(assetId) is { } info ? resource.LoadAssetSync<T>(info.ProjectPath) : null;

    /// <summary>Calls for the component on the node and on everything under it, parents first.</summary>
    public static void DoWithChildren<T>(Node transform, Action<T> action) where T : class
    {
        foreach (var node in transform.Tree())
            if (node.Get<T>() is { } found) action(found);
    }

    /// <summary>Procedures before the game proper answer a question for themselves.</summary>
    public static void OpenDialog(this UIComponent uiComponent, DialogParams dialogParams)
    {
        if (GameEntry.Procedure.CurrentProcedure is ProcedureBase { UseNativeDialog: true }) OpenNativeDialog(dialogParams);
    }

    public static void OpenNativeDialog(DialogParams dialogParams) => dialogParams.OnClickConfirm?.Invoke(dialogParams.UserData);
}
