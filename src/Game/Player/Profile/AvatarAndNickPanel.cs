namespace LumoGame;

/// <summary>
/// The player's face and name; a tap on either changes it. A dot invites each change until it has been looked at.
/// </summary>
public sealed class AvatarAndNickPanel : Component
{
    public Image imageAvatar = null!;
    public Label textNick = null!;
    public Node nickGuide = null!, avatarGuide = null!;
    public Button nickButton = null!, avatarButton = null!;

    private static UserModel Player => ProxyManager.userProxy.Model;

    public void OnClickNickEditor()
    {
        Player.HasClickNickNameChange = true;
        Open(UIFormType.NickReNameDiaglog);
    }

    public void OnClickAvatarEditor()
    {
        Player.HasClickAvatarChange = true;
        Open(UIFormType.AvatarSelectDiaglog);
    }

    protected override void OnCreated()
    {
        nickButton.Clicked.Add(OnClickNickEditor);
        avatarButton.Clicked.Add(OnClickAvatarEditor);
    }

    protected override void OnEnabled()
    {
        EventManager.Instance.AddEventListener(Constant.Event.AvatarUpdate, OnChanged);
        EventManager.Instance.AddEventListener(Constant.Event.NickNameUpdate, OnChanged);
        Refresh();
    }

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveEventListener(Constant.Event.AvatarUpdate, OnChanged);
        EventManager.Instance.RemoveEventListener(Constant.Event.NickNameUpdate, OnChanged);
    }

    private void OnChanged(object?[]? args) => Refresh();

    private void Open(UIFormType form)
    {
        ProxyManager.userProxy.ForceSave();
        Refresh();
        GameEntry.UI.OpenUIForm(form);
    }

    private void Refresh()
    {
        if (AvatarAndNickHelper.GetAvatarSprite(Player.AvatarID) is { } face) imageAvatar.Sprite = face;
        else Log.Error($"userModel.AvatarID:{Player.AvatarID}");
        (textNick.Text, nickGuide.Active, avatarGuide.Active) =
            (AvatarAndNickHelper.UserNickName, !Player.HasClickNickNameChange, !Player.HasClickAvatarChange);
    }
}
