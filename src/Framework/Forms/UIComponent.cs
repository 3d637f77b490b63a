namespace Framework;

/// <summary>Opens and closes forms, keeps them in groups, and keeps closed instances for their next opening.</summary>
public sealed partial class UIComponent : FrameworkComponent
{
    private readonly Dictionary<string, UIGroup> groups = [];
    private readonly Dictionary<string, Stack<FormLogic>> resting = [];
    private int lastSerial;

    public UIGroup? GetUIGroup(string name) => groups.GetValueOrDefault(name);

    public UIGroup AddUIGroup<THelper>(string name, int depth) where THelper : GroupHelper, new()
    {
        var node = new Node($"UI Group - {name}", InstanceRoot);
        node.Fill();
        return groups[name] = new UIGroup(name, depth, node.Add<THelper>());
    }

    public bool HasUIForm(string assetName) => GetUIForm(assetName) is not null;

    public UIForm? GetUIForm(string assetName) => Loaded.FirstOrDefault(f => f.UIFormAssetName == assetName);

    public UIForm? GetUIFormBySerial(int serialId) => Loaded.FirstOrDefault(f => f.SerialId == serialId);

    public UIForm[] GetAllLoadedUIForms() => [.. Loaded];

    /// <summary>The open forms of one class or interface, whatever their ids.</summary>
    public T[] GetForms<T>() where T : class => [.. Loaded.Select(form => form.Logic).OfType<T>()];

    private IEnumerable<UIForm> Loaded => groups.Values.SelectMany(g => g.Forms);

    /// <summary>
    /// Opens a form inside this call and returns its serial id. A form that can't be made is told a frame later,
    /// by <see cref="FormOpenFailed"/>.
    /// </summary>
    public int OpenUIForm(string uiFormAssetName, string uiGroupName, int priority = 0, bool pauseCoveredUIForm = false,
        object? userData = null, int uiType = -1, Action? answered = null)
    {
        if (!groups.TryGetValue(uiGroupName, out var group))
            throw new FrameworkException($"There is no form group \"{uiGroupName}\".");
        AddUIInfo(uiType, userData);
        var serial = ++lastSerial;
        if (TakeInstance(uiFormAssetName, group, userData, out var error) is { } logic)
        {
            var form = new UIForm(serial, uiFormAssetName, group, pauseCoveredUIForm, uiType, logic);
            Open(form, userData);
            // What closes as it opens, because its time is over, was not seen.
            if (!form.Closed) form.Answered = answered;
        }
        else
        {
            RemoveUIInfo(uiType);
            Of<EventComponent>()!.Fire(this,
                FormOpenFailed.Create(serial, uiFormAssetName, uiGroupName, error, userData, uiType));
        }
        return serial;
    }

    private FormLogic? TakeInstance(string assetName, UIGroup group, object? userData, out string error)
    {
        error = "";
        if (resting.TryGetValue(assetName, out var rest))
            while (rest.TryPop(out var used))
            {
                if (!used.Alive()) continue;
                used.Node.SetParent(group.Node, keepWorld: false);
                used.Node.SetLast();
                return used;
            }
        var resources = Of<ResourceComponent>()!;
        try
        {
            if (resources.LoadAssetSync<Node>(assetName) is { } template)
            {
                var node = resources.Instantiate(template, group.Node);
                node.Active = true;
                if (node.Get<FormLogic>() is { } made) return made;
                node.Destroy();
                error = $"\"{assetName}\" has no form class.";
            }
            else error = $"The form \"{assetName}\" is missing or damaged.";
        }
        catch (Exception e)
        {
            error = e.Message;
        }
        Log.Error(error);
        return null;
    }

    private void Open(UIForm form, object? userData)
    {
        var fresh = form.Logic.UIForm is null;
        form.Logic.UIForm = form;
        if (fresh) Node.App.Guard(form.Logic, () => form.Logic.OnInit(userData));
        form.UIGroup.Add(form);
        Node.App.Guard(form.Logic, () => form.Logic.OnOpen(userData));
        form.UIGroup.Refresh();
        if (!form.Closed) Of<EventComponent>()!.FireNow(this, FormOpened.Create(form, userData));
    }

    /// <summary>Closes it inside this call. A form that is closed already stays so.</summary>
    public void CloseUIForm(UIForm form, object? userData = null)
    {
        RemoveUIInfo(form);
        Close(form, isShutdown: false, userData);
    }

    private void Close(UIForm form, bool isShutdown, object? userData)
    {
        if (form.Closed) return;
        form.Closed = true;
        form.UIGroup.Remove(form);
        // First, as what closes may lead on to somebody who asks for the mark.
        if (!ClosingAll) Node.App.Guard(form.Logic, () => form.Answered?.Invoke());
        Node.App.Guard(form.Logic, () => form.Logic.OnClose(isShutdown, userData));
        form.UIGroup.Refresh();
        if (!form.Logic.Alive()) return;
        Node.App.Guard(form.Logic, form.Logic.OnRecycle);
        if (!resting.TryGetValue(form.UIFormAssetName, out var rest))
            resting[form.UIFormAssetName] = rest = new Stack<FormLogic>();
        rest.Push(form.Logic);
    }

    /// <summary>Closes every form, the last opened first. Waiting dialogs don't open meanwhile.</summary>
    public void CloseAllLoadedUIForms(object? userData = null)
    {
        ClosingAll = true;
        foreach (var form in Loaded.OrderByDescending(f => f.SerialId).ToArray()) CloseUIForm(form, userData);
        ClosingAll = false;
    }

    /// <summary>Brings a form to the top of its group.</summary>
    public void RefocusUIForm(UIForm form, object? userData = null)
    {
        form.UIGroup.MoveToTop(form);
        form.Logic.Node.SetLast();
        form.UIGroup.Refresh();
        form.Logic.OnRefocus(userData);
    }

    protected internal override void Tick(float elapse, float realElapse)
    {
        foreach (var group in groups.Values) group.Update(elapse, realElapse);
    }

    protected override void OnDestroyed()
    {
        ClosingAll = true;
        foreach (var form in GetAllLoadedUIForms()) Close(form, isShutdown: true, null);
        base.OnDestroyed();
    }
}
