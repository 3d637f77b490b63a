namespace LumoGame;

[NotBuilt]
public sealed class NewPlayerGiftManager : MonoSingleton<NewPlayerGiftManager>
{
    /// <summary>Seconds left; -1 without an offer.</summary>
    public int CurrentCd => -1;

    public void Init() { }

    public void OnPurchaseNewPlayerGift() { }

    /// <summary>When the offer ends, if it has begun.</summary>
    public bool TryGetOverDay(out DateTime end)
    {
        end = TimeUtils.Now;
        return false;
    }
}
