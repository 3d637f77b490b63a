/*
 * Resets both wheels through one Restart of the shared LuckySpinManager and names the two dialogs
 * that belong to them.
 */
namespace LumoGame;

/// <summary>Both wheels begin anew each day.</summary>
public sealed class SpinsOfTheDay() : EachDay("SPIN_PRO_CD_KEY")
{
    public override IReadOnlyList<UIFormType> Pages { get; } =
        [UIFormType.LuckySpinDialog, UIFormType.LuckySpinProDialog];

    protected override void BeginAnew() => LuckySpinManager.Instance.Restart();
}
