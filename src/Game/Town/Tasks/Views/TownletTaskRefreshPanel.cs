namespace LumoGame;

public sealed record TownletTaskRefreshPanelData(int RefreshCost, Action? RefreshCallback);

public sealed class TownletTaskRefreshDialog : PanelDialog<TownletTaskRefreshPanel>;

/// <summary>Asks before a task is given up, and takes its price in diamonds if it has one.</summary>
public sealed class TownletTaskRefreshPanel : DialogPanel
{
    private const string TextReplace = "730011";

    public PriceButton RefreshButton = null!;

    public override void OnOpen(object? userData)
    {
        var (cost, refresh) = userData as TownletTaskRefreshPanelData ?? new(0, null);
        if (cost > 0) RefreshButton.AskDiamonds(cost, Confirm);
        else RefreshButton.AskNothing(Confirm, TextReplace);

        void Confirm()
        {
            Dialog.Close(ignoreFade: true);
            refresh?.Invoke();
        }
    }
}
