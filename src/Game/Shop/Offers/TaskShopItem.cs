namespace LumoGame;

/// <summary>The offer under the task list.</summary>
[NotBuilt]
public sealed class TaskShopItem : Component
{
    public void RefreshUI(DRShop row) { }
}
