namespace Framework;

/// <summary>One opening of a form.</summary>
public sealed class UIForm
{
    internal UIForm(int serialId, string assetName, UIGroup group, bool pauseCovered, int type, FormLogic logic)
    {
        SerialId = serialId;
        UIFormAssetName = assetName;
        UIGroup = group;
        PauseCoveredUIForm = pauseCovered;
        m_UIType = type;
        Logic = logic;
    }

    public int SerialId { get; }

    public string UIFormAssetName { get; }

    public UIGroup UIGroup { get; }

    /// <summary>Counted from the bottom of the group; the lowest form has 1.</summary>
    public int DepthInUIGroup { get; internal set; }

    public bool PauseCoveredUIForm { get; }

    /// <summary>The id under which it was opened; -1 without one.</summary>
    public int m_UIType { get; }

    public FormLogic Logic { get; }

    /// <summary>
    /// Called when the form is closed, but neither with the window nor with everything else: somebody has answered it.
    /// </summary>
    public Action? Answered { get; set; }

    internal bool Paused { get; set; }

    /// <summary>Another form of its group lies above it.</summary>
    public bool Covered { get; internal set; }

    internal bool Closed { get; set; }
}
