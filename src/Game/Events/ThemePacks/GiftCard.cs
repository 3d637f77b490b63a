namespace LumoGame;

/// <summary>One bundle of a gift: its goods, and a price that may be locked or ticked off.</summary>
public sealed class GiftCard : Component
{
    public enum State { CanBuy, Locked, Finished }

    private const float PopTime = .3f;

    public Label Title = null!;
    public LiveReward? Goods;
    public PriceButton BuyButton = null!;
    public Node Done = null!;
    public FlyingLock? Lock;

    /// <summary>Shines while the bundle can be had.</summary>
    public Node? Glow;

    private State? shown;

    public void Fill(DRShop row)
    {
        Fill(row.Rewards());
        BuyButton.ShowMoney(row);
    }

    public void Fill(List<RewardItem> rewards)
    {
        shown = null;
        if (Goods.Alive()) Goods.RefreshUI(rewards);
    }

    /// <summary>
    /// The first state after <see cref="Fill(DRShop)"/> just stands there; a later one comes with motion.
    /// </summary>
    public void Show(State state, bool grey = false)
    {
        BuyButton.Node.GetOrAdd<CanvasGroup>().Grey = grey;
        if (state == shown) return;
        BuyButton.Node.Active = state != State.Finished;
        Done.Active = state == State.Finished;
        if (Glow.Alive()) Glow.Active = state == State.CanBuy;
        if (Lock.Alive())
        {
            if (shown == State.Locked && state == State.CanBuy) Lock.FlyOff();
            else Lock.Show(state == State.Locked);
        }
        if (shown is not null && Done.Active)
        {
            Done.Scale = 0;
            Done.ScaleTo(1, PopTime).Ease(Ease.OutBack);
        }
        shown = state;
    }

    /// <summary>Tells why a tap brings nothing.</summary>
    public void Refuse(string textKey)
    {
        if (Lock.Alive()) Lock.Rattle();
        UIManager.ToastLocalized(textKey);
    }
}
