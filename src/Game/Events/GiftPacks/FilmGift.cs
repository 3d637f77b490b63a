namespace LumoGame;

/// <summary>A card below an offer, with what an advertisement brings.</summary>
public sealed class FilmGift : Component
{
    private const string Source = "AdFreeGift";

    public LiveReward Goods = null!;
    public AdGiftItem adGiftItem = null!;

    public void Offer(string placement, Func<List<RewardItem>> rewards)
    {
        Goods.RefreshUI(rewards());
        adGiftItem.SetTuAndLisenter(placement, () => ItemManager.Instance.Grant(rewards(), Source));
    }
}
