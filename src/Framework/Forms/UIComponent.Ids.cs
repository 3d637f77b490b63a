namespace Framework;

/// <summary>A form that was asked for by its id, and what was given along.</summary>
public sealed class SingleUIInfo(int uiType, object? userData)
{
    public int uiType = uiType;
    public object? userData = userData;

    /// <summary>It comes by itself, and has time until the player is back at home.</summary>
    public bool IsUnasked { get; set; }

    /// <summary>See <see cref="UIForm.Answered"/>.</summary>
    public Action? Answered { get; init; }
}

public sealed partial class UIComponent
{
    /// <summary>Forms opened by id and not yet closed, at most one entry an id.</summary>
    public List<SingleUIInfo> ShowedUIInfo { get; } = [];

    /// <summary>Dialogs that wait for the shown one to close, the next first. Guides edit it.</summary>
    public List<SingleUIInfo> CacheUIInfo { get; } = [];

    /// <summary>Everything is being closed: nothing new opens by itself.</summary>
    public bool ClosingAll { get; private set; }

    public Node[] InstanceRoots = [];
    public Canvas[] MainCanvases = [];

    public Node InstanceRoot => InstanceRoots[0];

    public Canvas MainCanvas => MainCanvases[0];

    public bool OpensUnasked { get; private set; }

    /// <summary>Whatever the call opens comes one after another, reward popups too.</summary>
    public void OpenInTurn(Action open)
    {
        var before = OpensUnasked;
        OpensUnasked = true;
        App.Current.Guard(null, open);
        OpensUnasked = before;
    }

    public void AddUIInfo(int uiType, object? userData)
    {
        if (!IsExist(uiType)) ShowedUIInfo.Add(new SingleUIInfo(uiType, userData));
    }

    public void RemoveUIInfo(int uiType)
    {
        if (GetUIInfo(uiType) is { } info) ShowedUIInfo.Remove(info);
    }

    public SingleUIInfo? GetUIInfo(int uiType) => ShowedUIInfo.Find(i => i.uiType == uiType);

    public bool IsExist(int uiType) => GetUIInfo(uiType) is not null;

    public SingleUIInfo? GetUIInfoFromCache(int uiType) => CacheUIInfo.Find(i => i.uiType == uiType);

    // Of several instances of one id the last to close takes the entry along.
    private void RemoveUIInfo(UIForm form)
    {
        if (!form.Closed && !Loaded.Any(f => f != form && f.m_UIType == form.m_UIType)) RemoveUIInfo(form.m_UIType);
    }
}
