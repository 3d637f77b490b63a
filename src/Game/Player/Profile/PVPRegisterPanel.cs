/*
 * Shows the avatar and name panel and ends with the action the caller gave for submitting or
 * cancelling. Both buttons share CloseAnd and differ only in that action.
 */
namespace LumoGame;

public sealed class PVPRegisterPanelData
{
    public Action? submitAction, cancelAction;
}

/// <summary>Asks for a face and a name before the first contest.</summary>
public sealed class PVPRegisterPanel : DialogPanel
{
    public AvatarAndNickPanel avatarAndNickPanel = null!;
    public Button submitButton = null!, closeButton = null!;

    private PVPRegisterPanelData? _data;

    /// <summary>
    /// Other data, or none, counts as null, and the buttons then only close the dialog.
    /// </summary>
    public override void OnOpen(object? userData) => _data = userData as PVPRegisterPanelData;

    public void OnClickSubmitButtom() => CloseAnd(_data?.submitAction);

    public void OnClickCancelButtom() => CloseAnd(_data?.cancelAction);

    protected override void OnCreated()
    {
        submitButton.Clicked.Add(OnClickSubmitButtom);
        closeButton.Clicked.Add(OnClickCancelButtom);
    }

    private void CloseAnd(Action? action)
    {
        // The action was already read, so it still runs below, while a second tap finds none.
        _data = null;
        GameEntry.UI.CloseUIForm(UIFormType.PVPRegisterDialog);
        action?.Invoke();
    }
}
