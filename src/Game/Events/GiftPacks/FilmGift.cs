namespace LumoGame;

/// <summary>A card below an offer, with what an advertisement brings. It goes when its button does.</summary>
public sealed class FilmGift : Component
{
    private const string Source = "AdFreeGift";

    public Node Card = null!;
    public LiveReward Goods = null!;
    public AdGiftItem adGiftItem = null!;

    public void Offer(string placement, Func<List<RewardItem>> rewards)
    {
        Goods.RefreshUI(rewards());
        adGiftItem.SetTuAndLisenter(placement, () => UIManager.PopRewards("", Source, rewards()));
        OnUpdate();
    }

    protected override void OnUpdate() => Card.Active = adGiftItem.Node.Active;
}
