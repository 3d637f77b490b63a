namespace LumoGame;

/// <summary>
/// Puts an effect under an element of a form, some orders above its canvas. Effects scale and are clipped with the
/// form by themselves.
/// </summary>
[StandsReady]
public sealed class UIEffectLoader : Component
{
    public int m_EffectAssetId, m_Order;

    /// <summary>Is taken before the asset id.</summary>
    public Node? m_EffectTemp;

    public bool m_AutoStart = true, m_ScreenAdaptation = true;

    /// <summary>Counts only without the adaptation to the screen.</summary>
    public float m_BaseScale = 1;

    public Node? MainPartical { get; private set; }

    public UIDepth? EffectDepth => MainPartical.Alive() ? MainPartical.Get<UIDepth>() : null;

    public bool Loaded => MainPartical.Alive();

    public void LoadEffect()
    {
        if (Loaded) return;
        if ((m_EffectTemp.Alive() ? m_EffectTemp : GameEntry.Resource.LoadAssetSync<Node>(m_EffectAssetId))
            is not { } template)
        {
            Log.Error($"Load Effect Fail,EffectAssetId {m_EffectAssetId} Or Reference is null");
            return;
        }
        var effect = MainPartical = template.Copy(Node);
        effect.LocalPosition = Vector2.Zero;
        effect.Scale = m_ScreenAdaptation ? 1 : m_BaseScale;
        effect.Active = true;
        var depth = effect.GetOrAdd<UIDepth>();
        depth.isUI = false;
        depth.order = m_Order;
        depth.Refresh();
    }

    public void ClearEffect()
    {
        if (MainPartical.Alive()) MainPartical.Destroy();
    }

    public void Reload()
    {
        ClearEffect();
        LoadEffect();
    }

    public void ChangeEffect(int effectId)
    {
        m_EffectAssetId = effectId;
        Reload();
    }

    protected override void OnStarted()
    {
        if (m_AutoStart) LoadEffect();
    }
}
