/*
 * Lets the player choose an avatar from icons made once, one for each row of the avatar table. A
 * tap reports the icon to OnClickAvatarBtn, which remembers it and moves the ring. Only
 * OnClickComfirm hands the choice to the user proxy; closing changes nothing.
 */
namespace LumoGame;

public sealed class AvatarSelectDiaglog : BaseDialog
{
    public AvatarSelectPanel panel = null!;
}

/// <summary>All faces to choose from. The choice counts when it is confirmed.</summary>
public sealed class AvatarSelectPanel : Component
{
    public AvatarIcon iconTemplate = null!;
    public Node content = null!;
    public Button btnComfirm = null!, closeButton = null!;

    private readonly List<AvatarIcon> avatarIcons = [];
    private AvatarIcon? selectedAvatar;

    /// <summary>
    /// Null is allowed: it takes the ring from every icon and leaves nothing to confirm.
    /// </summary>
    public void OnClickAvatarBtn(AvatarIcon? icon)
    {
        selectedAvatar = icon;
        foreach (var other in avatarIcons) other.RefreshUsing(other == icon);
    }

    public void OnClickComfirm()
    {
        // Without a living icon selected the avatar stays as it is, and the dialog closes all the
        // same.
        if (selectedAvatar.Alive()) ProxyManager.userProxy.SetAvatar(selectedAvatar.AvatarID);
        OnClickCloseBtn();
    }

    public void OnClickCloseBtn() => GameEntry.UI.CloseUIForm(UIFormType.AvatarSelectDiaglog);

    protected override void OnCreated()
    {
        btnComfirm.Clicked.Add(OnClickComfirm);
        closeButton.Clicked.Add(OnClickCloseBtn);
        foreach (var row in GameEntry.DataTable.Rows<DRAvatar>())
        {
            var icon = iconTemplate.Node.Copy(content).Get<AvatarIcon>()!;
            icon.SetAvatar(row.Id, isUsing: false);
            // An icon only reports itself, since the panel alone can take the ring from the
            // others.
            icon.OnClick = OnClickAvatarBtn;
            avatarIcons.Add(icon);
        }
    }

    /// <summary>
    /// Starts again from the avatar in use, which drops a choice left unconfirmed. If no icon has
    /// that id, Find gives null and none is ringed.
    /// </summary>
    protected override void OnEnabled() =>
        OnClickAvatarBtn(avatarIcons.Find(static icon => icon.AvatarID == AvatarAndNickHelper.UserAvatarID));
}

/// <summary>One face to choose; the chosen one wears a ring.</summary>
public sealed class AvatarIcon : Component
{
    public Image imageAvatar = null!, imageBG = null!;
    public Button button = null!;

    public int AvatarID { get; private set; }

    public Action<AvatarIcon>? OnClick { get; set; }

    public void SetAvatar(int avatarID, bool isUsing)
    {
        AvatarID = avatarID;
        imageAvatar.Sprite = AvatarAndNickHelper.GetAvatarSprite(avatarID);
        RefreshUsing(isUsing);
    }

    public void RefreshUsing(bool isUsing) => imageBG.Node.Active = isUsing;

    public void OnClickAvatar() => OnClick?.Invoke(this);

    protected override void OnCreated() => button.Clicked.Add(OnClickAvatar);
}
