/*
 * Changes the player's avatar and name; the events go out after the change, so that listeners find
 * the new value in the record.
 */
namespace LumoGame;

public sealed partial class UserProxy
{
    public void SetAvatar(int avatarID)
    {
        Change(model => model.AvatarID = avatarID);
        EventManager.Instance.NotifyEvent(Constant.Event.AvatarUpdate);
    }

    /// <summary>The first new name is free.</summary>
    public void Rename(string nickName, int diamonds)
    {
        // Comes before the change below, which clears the flag that makes this name free.
        if (!Model.IsFristReName) AddDiamond(-diamonds);
        Change(model =>
        {
            model.NickName = nickName;
            model.IsFristReName = false;
        });
        EventManager.Instance.NotifyEvent(Constant.Event.NickNameUpdate);
    }
}
