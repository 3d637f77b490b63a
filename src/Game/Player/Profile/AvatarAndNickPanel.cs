/*
 * Shows the player's avatar and name and opens the dialogs that change them. A tap marks its dot
 * as seen in the model, and Open then saves, redraws and opens the form. Refresh draws everything
 * from the model, so the panel keeps no copy that could grow old.
 */
namespace LumoGame;

/// <summary>
/// The player's face and name; a tap on either changes it. A dot invites each change until it has been looked at.
/// </summary>
public sealed class AvatarAndNickPanel()
    : EventView(Constant.Event.AvatarUpdate, Constant.Event.NickNameUpdate)
{
    public Image imageAvatar = null!;
    public Label textNick = null!;
    public Node nickGuide = null!, avatarGuide = null!;
    public Button nickButton = null!, avatarButton = null!;

    private static UserModel Player => ProxyManager.userProxy.Model;

    public void OnClickNickEditor()
    {
        // Changes the model in place, which by itself saves nothing; the save follows in Open.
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

    private void Open(UIFormType form)
    {
        ProxyManager.userProxy.ForceSave();
        Refresh();
        GameEntry.UI.OpenUIForm(form);
    }

    public override void Refresh()
    {
        // Without a sprite for the id the former picture stays, and the id is logged.
        if (AvatarAndNickHelper.GetAvatarSprite(Player.AvatarID) is { } face) imageAvatar.Sprite = face;
        else Log.Error($"userModel.AvatarID:{Player.AvatarID}");
        textNick.Text = AvatarAndNickHelper.UserNickName;
        nickGuide.Active = !Player.HasClickNickNameChange;
        avatarGuide.Active = !Player.HasClickAvatarChange;
    }
}
