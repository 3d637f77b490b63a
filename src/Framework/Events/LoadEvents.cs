namespace Framework;

/// <summary>
/// A load that a manager was asked for has arrived. <typeparamref name="TManager"/> tells whose: tables,
/// configuration, words, scenes.
/// </summary>
public sealed class LoadSucceeded<TManager> : FrameworkEventArgs<LoadSucceeded<TManager>>
    where TManager : FrameworkComponent
{
    public string Name { get; private set; } = "";

    public string AssetName { get; private set; } = "";

    /// <summary>Seconds since it was asked for.</summary>
    public float Duration { get; private set; }

    /// <summary>What the caller gave along; a listener acts only on its own loads.</summary>
    public object? UserData { get; private set; }

    public static LoadSucceeded<TManager> Create(string name, string assetName, float duration, object? userData)
    {
        var args = ReferencePool.Acquire<LoadSucceeded<TManager>>();
        args.Name = name;
        args.AssetName = assetName;
        args.Duration = duration;
        args.UserData = userData;
        return args;
    }

    public override void Clear()
    {
        Name = "";
        AssetName = "";
        Duration = 0;
        UserData = null;
    }
}

/// <summary>A load that a manager was asked for has failed.</summary>
public sealed class LoadFailed<TManager> : FrameworkEventArgs<LoadFailed<TManager>>
    where TManager : FrameworkComponent
{
    public string Name { get; private set; } = "";

    public string AssetName { get; private set; } = "";

    public string ErrorMessage { get; private set; } = "";

    public object? UserData { get; private set; }

    public static LoadFailed<TManager> Create(string name, string assetName, string errorMessage, object? userData)
    {
        var args = ReferencePool.Acquire<LoadFailed<TManager>>();
        args.Name = name;
        args.AssetName = assetName;
        args.ErrorMessage = errorMessage;
        args.UserData = userData;
        return args;
    }

    public override void Clear()
    {
        Name = "";
        AssetName = "";
        ErrorMessage = "";
        UserData = null;
    }
}
