namespace LumoGame;

/// <summary>The present offer's time runs out, or the pause between two of them.</summary>
public sealed class AlternationTurns : ITimed
{
    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    public long? Ends => Turns.NextChange;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.FortuneBoostMainDialog, UIFormType.PiggyBankDialog];

    public void Turn() => Turns.CheckAndSwitchActivity();

    public void BeginDay() => Turns.BeginDay();
}
