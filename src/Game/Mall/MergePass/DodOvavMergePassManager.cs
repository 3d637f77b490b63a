namespace LumoGame;

[NotBuilt]
public sealed class DodOvavMergePassManager : Singleton<DodOvavMergePassManager>
{
    /// <summary>The pass's record is loaded.</summary>
    public bool HasData => false;

    /// <summary>Whether that product has opened the premium row of the present floor.</summary>
    public bool RecordPurchaseSuccess(int shopId) => false;
}
