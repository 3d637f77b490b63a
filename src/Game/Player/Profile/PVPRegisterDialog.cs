namespace LumoGame;

/// <summary>Hosts the choice of a face and a name for the contest that asks for it.</summary>
public sealed class PVPRegisterDialog : PanelDialog<PVPRegisterPanel>
{
    private PVPRegisterDialogData? data;

    public enum PVPRegisterSource { Popularity, WeeklyCompetition }

    protected override void OnOpen(object? userData)
    {
        data = userData as PVPRegisterDialogData;
        base.OnOpen(data is { source: PVPRegisterSource.Popularity }
            ? new PVPRegisterPanelData { submitAction = data.submitAction, cancelAction = data.cancelAction }
            : null);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        if (!isShutdown) data?.closeAction?.Invoke();
    }

    public sealed class PVPRegisterDialogData
    {
        public PVPRegisterSource source;

        /// <summary>Only the race hears which button it was.</summary>
        public Action? submitAction, cancelAction;

        public Action? closeAction;
    }
}
