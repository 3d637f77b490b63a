/*
 * Offers the fortune boost as a source of coins, open only while FortuneBoostManager would show
 * its entry.
 */
namespace LumoGame;

/// <summary>Some of its steps pay coins.</summary>
public sealed class CoinsFromFortuneBoost : ICoinSource
{
    public string Button => "objFortuneBoostBtn";

    public bool IsOpen => FortuneBoostManager.Instance.CanShowFortuneBoostEntry();

    public void Open() => GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostMainDialog);
}
