namespace LumoGame;

/// <summary>Each gift pack ends so many hours after it has started.</summary>
public sealed class GiftPackTimes : ITimed
{
    private static GiftPackManager Packs => GiftPackManager.Instance;

    public long? Ends => Packs.NextEnd;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.GiftPacksDialog, UIFormType.TaskDialog];

    public void Turn() => Packs.EndPacks();

    public void BeginDay() => Packs.BeginDay();
}
