namespace LumoGame;

[NotBuilt]
public sealed class DiscountStoreDialog : BaseDialog
{
    public sealed record Data(int SourceType, bool countTimes, Action? closeAction = null);

    /// <summary>It opens by itself only once. Until it exists, that one time is not used up.</summary>
    public static bool HasShown { get => true; set { } }
}
