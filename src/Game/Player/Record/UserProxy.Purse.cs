/*
 * Books what the player gains and spends, a negative count being an expense. Each method passes
 * its model field by reference, with the event of that balance, to Add, which limits the result,
 * saves it, raises Booked and then notifies the counters if asked to.
 */
namespace LumoGame;

public sealed partial class UserProxy
{
    /// <summary>
    /// Tells every change in its call, also one that the counters hear of later: the event of that balance, and the
    /// amount.
    /// </summary>
    public event Action<int, int>? Booked;

    public void AddCoin(int count, bool notify = true)
    {
        Add(ref Model.CoinCount, count, notify, Constant.Event.UserDataCoinChangeNotify);
        DebugLogHelper.RawLogCommond($"coins change by {count}");
    }

    public void AddSliverCoin(int count, bool notify = true)
    {
        Add(ref Model.SliverCoinCount, count, notify, Constant.Event.UserDataSliverChangeNotify);
        DebugLogHelper.RawLogCommond($"silver changes by {count}");
    }

    public void AddCrystal(int count, bool notify = true)
    {
        Add(ref Model.CrystalCount, count, notify, Constant.Event.UserDataCrystalChangeNotify);
        DebugLogHelper.RawLogCommond($"crystals change by {count}");
    }

    /// <summary>
    /// Ask this before spending: AddDiamond does not refuse a price that is too high, but stops the
    /// balance at 0.
    /// </summary>
    public bool HasDiamonds(int price) => Model.DiamondCount >= price;

    public void AddDiamond(int count, bool notify = true) =>
        Add(ref Model.DiamondCount, count, notify, Constant.Event.UserDataDiamondChangeNotify);

    public void AddMoney(int count, bool notify = true) =>
        Add(ref Model.MoneyCount, count, notify, Constant.Event.UserDataMoneyChangeNotify);

    /// <summary>Lives have neither floor nor cap here.</summary>
    public void AddLive(int count, bool notify = true) =>
        Add(ref Model.LiveCount, count, notify, Constant.Event.UserDataLiveChangeNotify, int.MinValue);

    public void SetReadyToMinusLive(bool ready) => Change(model => model.ReadyToMinusLive = ready);

    /// <summary>
    /// With 30 in the purse, a count of -50 and a floor of 0, the balance becomes 0 and Booked
    /// hears -30, the amount really taken.
    /// </summary>
    private void Add(ref int amount, int count, bool notify, int changeEvent, int least = 0)
    {
        var before = amount;
        amount = Math.Max(least, amount + count);
        Save();
        Booked?.Invoke(changeEvent, amount - before);
        // Without notify only this event is left out; the balance is already saved and Booked has
        // been told.
        if (notify) EventManager.Instance.NotifyEvent(changeEvent);
    }
}
