namespace LumoGame;

public sealed class PVPRegisterPanelData
{
    public Action? submitAction, cancelAction;
}

/// <summary>Asks for a face and a name before the first contest.</summary>
public sealed class PVPRegisterPanel : Component
{
    public AvatarAndNickPanel avatarAndNickPanel = null!;
    public Button submitButton = null!, closeButton = null!;

    private PVPRegisterPanelData? _data;

    public void OnOpen(PVPRegisterPanelData? data) => _data = data;

    public void OnClickSubmitButtom() => CloseAnd(_data?.submitAction);

    public void OnClickCancelButtom() => CloseAnd(_data?.cancelAction);

    protected override void OnCreated()
    {
        submitButton.Clicked.Add(OnClickSubmitButtom);
        closeButton.Clicked.Add(OnClickCancelButtom);
    }

    private static void CloseAnd(Action? action)
    {
        GameEntry.UI.CloseUIForm(UIFormType.PVPRegisterDialog);
        action?.Invoke();
    }
}
