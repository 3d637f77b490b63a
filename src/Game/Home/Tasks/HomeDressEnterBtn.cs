namespace LumoGame;

/// <summary>The hub's way into the dress-up mode.</summary>
public sealed class HomeDressEnterBtn : Component
{
    public Image icon = null!;
    public Sprite ClothSprite = null!, RoomSprite = null!;

    public void RefreshUI() =>
        icon.Sprite = ProxyManager.userProxy.GetCurrentDRCharacter() is { IsHuman: 0 } ? RoomSprite : ClothSprite;
}
