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
        Name = name;
        this.helper = helper;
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
            foreach (var form in forms.ToArray()) TellDepth(form);
        }
    }

    public int UIFormCount => forms.Count;

    /// <summary>From the bottom to the top.</summary>
    public IReadOnlyList<UIForm> Forms => forms;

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
                TellDepth(form);
            }
            if (form.Covered != covered)
            {
                form.Covered = covered;
                Tell(form, covered ? form.Logic.OnCover : form.Logic.OnReveal);
            }
            if (form.Paused != paused)
            {
                form.Paused = paused;
                Tell(form, paused ? form.Logic.OnPause : form.Logic.OnResume);
            }
            covered = true;
            paused |= form.PauseCoveredUIForm;
        }
    }

    internal void Update(float elapse, float realElapse)
    {
        for (var i = forms.Count - 1; i >= 0; i--)
            if (i < forms.Count && forms[i] is { Paused: false, Closed: false } form)
                Node.App.Guard(form.Logic, (form.Logic, elapse, realElapse),
                    static frame => frame.Logic.OnUpdate(frame.elapse, frame.realElapse));
    }

    private void TellDepth(UIForm form) => Tell(form, () => form.Logic.OnDepthChanged(depth, form.DepthInUIGroup));

    // The failure of one form must not keep the others from hearing what concerns them.
    private void Tell(UIForm form, Action what) => Node.App.Guard(form.Logic, what);
}
