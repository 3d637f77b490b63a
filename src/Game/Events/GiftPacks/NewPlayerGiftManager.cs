namespace LumoGame;

[NotBuilt]
public sealed class NewPlayerGiftManager : MonoSingleton<NewPlayerGiftManager>
{
    /// <summary>Seconds left; -1 without an offer.</summary>
    public int CurrentCd => -1;

    public bool hasAutoPopup;

    public bool HasShownNewPlayerGiftEntrance => false;

    public void Init() { }

    public void OnPurchaseNewPlayerGift() { }

    /// <summary>When the offer ends, if it has begun.</summary>
    public bool TryGetOverDay(out DateTime end)
    {
        end = TimeUtils.Now;
        return false;
    }

    public void ShowPopupAndStartCountDown() { }

    public void ShowPopup(int source) { }

    public void Kill() { }
}
