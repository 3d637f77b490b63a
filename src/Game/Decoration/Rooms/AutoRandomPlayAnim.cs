/*
 * Picks a random animation among those whose tasks are finished, and shows it instead of the
 * room's Role part. Enabling the component starts the choice and disabling it hides the animation
 * and brings the role back. The node on show and the last name played are kept between calls, so
 * that one can be hidden and the other avoided.
 */
namespace LumoGame;

/// <summary>An animated child of a room, and the task that earns it.</summary>
public sealed class AnimNameData : ISettingGroup
{
    public int TaskId;
    public string AnimName = "";
}

/// <summary>
/// Each time its room is shown, one of the earned animations plays in place of the still figure; never the same twice.
/// </summary>
public sealed class AutoRandomPlayAnim : Component
{
    private const float FirstDelay = 1.5f, Speed = 1.2f;

    public AnimNameData[] animNameList = [];

    private Node? shown;
    private string lastAnimName = "";
    private bool isFirst = true;

    public void CheckShowAnim()
    {
        var finished = ProxyManager.userProxy.Model.FinishTaskIDs;
        List<string> earned =
            [.. animNameList.Where(entry => finished.Contains(entry.TaskId)).Select(entry => entry.AnimName)];
        // The last one is dropped only if there is a choice: with A and B earned after A, B plays;
        // with A alone, A plays again.
        if (earned.Count > 1) earned.RemoveAll(name => name == lastAnimName);
        if (earned.Count > 0) ShowAnim(earned[Node.App.Looks.Range(0, earned.Count)]);
    }

    public void ShowAnim(string animName)
    {
        // An unknown name leaves the current animation and the role as they are.
        if (Node.Descendant(animName) is not { } actor) return;
        // The role stays hidden here, because another animation takes its place at once.
        HideAnim(showRole: false);
        shown = actor;
        lastAnimName = animName;
        actor.Active = true;
        ShowRole(false);
        if (actor.Find<Figure>() is not { } figure) return;
        figure.Speed = Speed;
        figure.Play(RoomShows.Animation, loop: true);
    }

    public void HideAnim(bool showRole)
    {
        if (!shown.Alive()) return;
        shown.Active = false;
        shown = null;
        if (showRole) ShowRole(true);
    }

    protected override void OnEnabled()
    {
        // Only the first showing waits; the room may have been hidden again by the time the delay
        // ends.
        if (isFirst) After(FirstDelay, () => { if (ActiveAndEnabled) CheckShowAnim(); });
        else CheckShowAnim();
        isFirst = false;
    }

    protected override void OnDisabled() => HideAnim(showRole: true);

    private void ShowRole(bool show)
    {
        if (Get<MixAndMatchSkinBaseManager>() is { } room && room.GetRoomPart(RoomType.Role) is { } role)
            role.Node.Active = show;
    }
}
