namespace Framework;

/// <summary>Gives a group's object its place in the drawing order.</summary>
public abstract class GroupHelper : Component
{
    public abstract void SetDepth(int depth);
}

/// <summary>Forms that lie on one another, the last opened on top.</summary>
public sealed class UIGroup
{
    private readonly List<UIForm> forms = [];
    private readonly GroupHelper helper;
    private int depth;

    internal UIGroup(string name, int depth, GroupHelper helper)
    {
        (Name, this.helper) = (name, helper);
        Depth = depth;
    }

    public string Name { get; }

    public Node Node => helper.Node;

    public int Depth
    {
        get => depth;
        set
        {
            depth = value;
            helper.SetDepth(value);
            foreach (var form in forms.ToArray()) form.Logic.OnDepthChanged(depth, form.DepthInUIGroup);
        }
    }

    public int UIFormCount => forms.Count;

    /// <summary>From the bottom to the top.</summary>
    public IReadOnlyList<UIForm> Forms => forms;

    public UIForm? CurrentUIForm => forms.Count > 0 ? forms[^1] : null;

    public bool HasUIForm(string assetName) => GetUIForm(assetName) is not null;

    public UIForm? GetUIForm(string assetName) => forms.Find(f => f.UIFormAssetName == assetName);

    internal void Add(UIForm form) => forms.Add(form);

    internal bool Remove(UIForm form) => forms.Remove(form);

    internal void MoveToTop(UIForm form)
    {
        forms.Remove(form);
        forms.Add(form);
    }

    /// <summary>
    /// Tells the forms what has changed for them: their depth, and whether they are covered or have to pause.
    /// </summary>
    internal void Refresh()
    {
        var (covered, paused) = (false, false);
        foreach (var form in forms.ToArray().Reverse())
        {
            if (form.Closed) continue;
            var place = forms.IndexOf(form) + 1;
            if (form.DepthInUIGroup != place)
            {
                form.DepthInUIGroup = place;
                form.Logic.OnDepthChanged(depth, place);
            }
            if (form.Covered != covered)
            {
                form.Covered = covered;
                if (covered) form.Logic.OnCover();
                else form.Logic.OnReveal();
            }
            if (form.Paused != paused)
            {
                form.Paused = paused;
                if (paused) form.Logic.OnPause();
                else form.Logic.OnResume();
            }
            covered = true;
            paused |= form.PauseCoveredUIForm;
        }
    }

    internal void Update(float elapse, float realElapse)
    {
        for (var i = forms.Count - 1; i >= 0; i--)
            if (i < forms.Count && forms[i] is { Paused: false, Closed: false } form)
                form.Logic.OnUpdate(elapse, realElapse);
    }
}
