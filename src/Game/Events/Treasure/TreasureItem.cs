namespace LumoGame;

/// <summary>One step of the treasure: a ticket with its goods and its price.</summary>
public sealed class TreasureItem : Component
{
    private const string TextFree = "20070";

    public Image imageBorder = null!;
    public LiveReward Goods = null!;
    public PriceButton BuyButton = null!;
    public FlyingLock Lock = null!;

    /// <summary>
    /// The key that the step brings, the tick of a taken step, and the glow of one that costs nothing.
    /// </summary>
    public Node imageRing = null!, imageFinsh = null!, effectFlash = null!;

    /// <summary>Its place in the loop.</summary>
    public int Index { get; private set; }

    public bool IsLock { get; private set; }

    public bool IsFree { get; private set; }

    public void Init(EndlessTreasureItemData step, int index, bool locked)
    {
        Index = index;
        IsFree = step.TreasureID <= EndlessTreasureItemData.Advertisement;
        IsLock = locked;
        Goods.RefreshUI(step.Rewards());
        if (step.TreasureID == EndlessTreasureItemData.Advertisement) BuyButton.ShowAd(TextFree);
        else if (IsFree) BuyButton.ShowFree(TextFree);
        else if (step.Row is { } row) BuyButton.ShowMoney(row);
        Node.Scale = 1;
        BuyButton.Node.Scale = 1;
        imageRing.Active = true;
        imageFinsh.Active = false;
        effectFlash.Active = IsFree && !locked;
        Lock.Show(locked);
    }

    public void Unlock()
    {
        IsLock = false;
        effectFlash.Active = IsFree;
        Lock.FlyOff();
    }

    /// <summary>The price gives way to a tick.</summary>
    public Sequence TickOff(float seconds) => Motion.Sequence()
        .Call(() => effectFlash.Active = false)
        .Append(BuyButton.Node.ScaleTo(0, seconds))
        .Call(() =>
        {
            imageFinsh.Active = true;
            imageFinsh.Scale = 0;
        })
        .Append(imageFinsh.ScaleTo(1, seconds).Ease(Ease.OutBack));
}
