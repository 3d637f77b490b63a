namespace LumoGame;

/// <summary>Fills the pages beside it for the gallery.</summary>
public sealed class PageViewExample : Component
{
    public Node[] Pages = [];

    protected override void OnStarted() =>
        Get<PageView>()!.UpdatePages([.. Pages.Select(static page => page.Name)], Pages);
}
