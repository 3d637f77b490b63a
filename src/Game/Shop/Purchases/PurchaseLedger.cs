namespace LumoGame;

/// <summary>Remembers every transaction, and how far the handing out of an unfinished one has come.</summary>
public sealed class PurchaseLedger
{
    public sealed class Entry
    {
        public string Product = "";
        public int StepsDone;

        /// <summary>Settled at the first delivery, so that a second goes on with the same list.</summary>
        public List<RewardItem>? Rewards;

        /// <summary>What features have granted by themselves in steps that are done.</summary>
        public List<RewardItem> FromFeatures = [];
    }

    private sealed class Record
    {
        public HashSet<string> Finished = [];
        public Dictionary<string, Entry> Open = [];
    }

    private readonly Saved<Record> record = new("PurchaseLedger", isSound: static read =>
        read is { Finished: not null, Open: { } open } && open.Values.All(static entry => entry is not null));

    public bool IsFinished(string transaction) => record.Value.Finished.Contains(transaction);

    /// <summary>The entry is saved as it stands at the end of this frame, together with what was granted.</summary>
    public Entry Open(PurchaseEventArgs purchase)
    {
        record.Change(all => all.Open.TryAdd(purchase.TransactionId, new Entry { Product = purchase.productId }));
        return record.Value.Open[purchase.TransactionId];
    }

    public void Finish(string transaction) => record.Change(all =>
    {
        all.Open.Remove(transaction);
        all.Finished.Add(transaction);
    });
}
