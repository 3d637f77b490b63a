/*
 * Runs a popup's life: it grows in on start, tells its open listeners, and listens for the event
 * that closes the native ad until it is destroyed. Close marks the ad closed, tells its listeners,
 * has the scene drop its top popup, and then removes the node.
 */
namespace MatchGame.Core;

/// <summary>A message inside a scene, which pops in and shrinks away.</summary>
public class Popup : Component
{
    private const float OpenTime = .25f, CloseTime = .2f, DestroyTime = .5f;

    public BaseScene? parentScene { get; set; }

    public Listeners onOpen { get; } = new();

    public Listeners onClose { get; } = new();

    public bool nativeAdClosed { get; private set; }

    public virtual void Close(bool immediately)
    {
        CloseNativeAd();
        onClose.Tell();
        if (parentScene.Alive()) parentScene.ClosePopup(immediately);
        // A hidden popup has no shrinking to show, so it goes at once too.
        if (immediately || !Node.ActiveInTree)
        {
            Node.Destroy();
            return;
        }
        Node.ScaleTo(0, CloseTime).Ease(Ease.InBack);
        // Longer than the .2 seconds of shrinking, so the node outlives its tween.
        After(DestroyTime, Node.Destroy);
    }

    public virtual void CloseNativeAd() => nativeAdClosed = true;

    protected override void OnStarted()
    {
        Node.Scale = 0;
        Node.ScaleTo(1, OpenTime).Ease(Ease.OutBack);
        onOpen.Tell();
        StringEventManager.Instance.AddEventListener(EventDefine.CloseNativeAd, OnCloseNativeAd);
    }

    protected override void OnDestroyed() =>
        StringEventManager.Instance.RemoveEventListener(EventDefine.CloseNativeAd, OnCloseNativeAd);

    private void OnCloseNativeAd(object? sender, object? args) => CloseNativeAd();
}
