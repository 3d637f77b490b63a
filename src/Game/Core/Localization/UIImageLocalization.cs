/*
 * Loads the sprite found under the current language's name and localizationKey, and puts it on the
 * image beside it. This happens once at creation and again at each LanguageChangeSuccess, until
 * the component is destroyed and stops listening.
 */
namespace LumoGame;

/// <summary>Shows the picture of the player's language; without one the image stays as it is.</summary>
[StandsReady]
public sealed class UIImageLocalization : Component
{
    public string localizationKey = "";
    public bool isNeedNativeSize;
    public float scaleFactor = 1;

    protected override void OnCreated()
    {
        RefreshImage();
        EventManager.Instance.AddEventListener(Constant.Event.LanguageChangeSuccess, RefreshUI);
    }

    protected override void OnDestroyed() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.LanguageChangeSuccess, RefreshUI);

    public void RefreshImage()
    {
        if (Get<Image>() is not { } image || !GameEntry.Localization.Alive()) return;
        if (BuiltinResources.Load<Sprite>($"LocalizationImage/{GameEntry.Localization.Language}/{localizationKey}")
            is not { } picture)
            return;
        image.Sprite = picture;
        // Comes after the new sprite is set, so that the size is taken from that one and not from
        // its predecessor.
        if (isNeedNativeSize) image.SetNativeSize(scaleFactor);
    }

    private void RefreshUI(object?[]? args) => RefreshImage();
}
