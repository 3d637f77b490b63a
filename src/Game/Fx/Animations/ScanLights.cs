/*
 * Loops a breathing node with a light passing over it. The base class builds the shared part of a
 * round, and the subclasses pass in how the light is shown and hidden: one switches a node on and
 * off, the other also moves the light under a mask. Each keeps its loop in its sequence field, and
 * on stopping puts the breathing node back to originScale and hides the light.
 */
namespace LumoGame;

/// <summary>Something breathes twice while a light sweeps over it.</summary>
[StandsReady]
public abstract class ScanLightMotion : Component
{
    protected const float Pause = 2;

    private const float Breath = 1.05f;

    public Node? breatheLight;
    public Vector2 originScale = Vector2.One;

    /// <summary>
    /// The light comes on after the first swell of .3 s and stays for .2 + .3 + .2 + .4 = 1.1 s, so
    /// this part of a round lasts 1.4 s.
    /// </summary>
    protected Sequence Breathe(Sequence round, Node node, Action showLight, Action hideLight) => round
        .Append(node.ScaleTo(originScale * Breath, .3f))
        .Call(showLight)
        .Append(node.ScaleTo(originScale, .2f))
        .Append(node.ScaleTo(originScale * Breath, .3f))
        .Append(node.ScaleTo(originScale, .2f))
        .Wait(.4f)
        .Call(hideLight)
        .OwnedBy(this);
}

/// <summary>For the world, where the light moves by itself when it is shown.</summary>
[StandsReady]
public sealed class ScanLightAndBreatheAnimaComp : ScanLightMotion
{
    public Node? scanLight;

    private Sequence? sequence;

    protected override void OnEnabled()
    {
        if (!scanLight.Alive() || !breatheLight.Alive()) return;
        ShowLight(false);
        // The pause leads each round here, so the first breath comes 2 s after enabling.
        sequence =
            Breathe(Motion.Sequence().Wait(Pause), breatheLight, () => ShowLight(true), () => ShowLight(false)).Loop();
    }

    protected override void OnDisabled()
    {
        sequence?.Kill();
        if (breatheLight.Alive()) breatheLight.LocalScale = originScale;
        ShowLight(false);
    }

    private void ShowLight(bool shown)
    {
        if (scanLight.Alive()) scanLight.Active = shown;
    }
}

/// <summary>For the interface, where the light is moved under a mask.</summary>
[StandsReady]
public sealed class ScanLightAndBreatheAnimaUIComp : ScanLightMotion
{
    public Node? scanLightMask;
    public Image? scanLight;
    public Vector2 startAnpos, endAnpos;
    public float startDelay, duration;
    public bool autoPlayOnEnable = true, autoKillOnDisable = true;

    private Sequence? sequence;

    public void DoAnima()
    {
        if (!scanLight.Alive() || !breatheLight.Alive()) return;
        sequence?.Kill();
        // The pause ends the round here, so the first breath starts at once.
        sequence = Breathe(Motion.Sequence(), breatheLight, Sweep, () => ShowMask(false)).Wait(Pause).Loop();
    }

    public bool TryStartAnima()
    {
        if (sequence is not null) return false;
        DoAnima();
        // DoAnima returns early when a node is missing and leaves the field null, which makes the
        // result false.
        return sequence is not null;
    }

    public bool TryKillAnima()
    {
        if (sequence is null) return false;
        sequence.Kill();
        // TryStartAnima refuses while this field is set, so it has to be cleared for a later
        // start.
        sequence = null;
        if (breatheLight.Alive()) breatheLight.LocalScale = originScale;
        ShowMask(false);
        return true;
    }

    protected override void OnEnabled()
    {
        if (!scanLight.Alive() || !breatheLight.Alive()) return;
        ShowMask(false);
        scanLight.Node.AnchoredPosition = startAnpos;
        if (autoPlayOnEnable) this.WhileShownAfter(startDelay, DoAnima);
    }

    protected override void OnDisabled()
    {
        if (autoKillOnDisable) TryKillAnima();
    }

    private void Sweep()
    {
        ShowMask(true);
        // The light goes back to its start in every round. The mask is hidden 1.1 s later, so the
        // end of a longer sweep would not be seen.
        scanLight!.Node.AnchoredPosition = startAnpos;
        scanLight.Node.MoveTo(endAnpos, duration, Space.Anchored);
    }

    private void ShowMask(bool shown)
    {
        if (scanLightMask.Alive()) scanLightMask.Active = shown;
    }
}
