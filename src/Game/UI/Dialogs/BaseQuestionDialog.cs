/*
 * Moves the children of the Panel node into place and fades them in one by one, instead of the
 * pop-in of BaseDialog. OnOpen turns that pop-in off, notes where each child rests and has Arrive
 * start its tweens. Until the last child has landed, isShowingAnim stays true, and both Close and
 * AnimaClose do nothing.
 */
namespace LumoGame;

/// <summary>A dialog whose parts arrive one after another; it can't be closed before the last stands.</summary>
public abstract class BaseQuestionDialog : BaseDialog
{
    private const string PanelName = "Panel", KeepsAlpha = "SkipAnima";
    private const float PartDelay = .16f, PartTime = .3f, Drop = 50;

    private (Node Part, Vector2 Place)[]? parts;

    protected bool isShowingAnim { get; private set; }

    protected override void OnOpen(object? userData)
    {
        NeedAnimation = false;
        base.OnOpen(userData);
        // Resting places are read once, before Arrive first shifts a part, so a later opening
        // can't take a shifted place for one. Without a Panel the list is empty and closing is
        // free at once.
        parts ??= Node.Child(PanelName) is { } panel ? [.. panel.Children.Select(c => (c, c.LocalPosition))] : [];
        isShowingAnim = parts.Length > 0;
        // Four parts start after 0, .16, .32 and .48 seconds, so the last lands at .78.
        for (var i = 0; i < parts.Length; i++)
            Arrive(parts[i].Part, parts[i].Place, i * PartDelay, i == parts.Length - 1);
    }

    public override void Close(bool ignoreFade = false)
    {
        if (!isShowingAnim) base.Close(ignoreFade);
    }

    // An exit whose close is refused would leave the dialog open and deaf.
    public override void AnimaClose()
    {
        if (!isShowingAnim) base.AnimaClose();
    }

    private void Arrive(Node part, Vector2 place, float delay, bool last)
    {
        foreach (var graphic in Fading(part))
        {
            graphic.KillTweens();
            graphic.Alpha = 0;
            graphic.FadeTo(1, PartTime).Delay(delay);
        }
        part.KillTweens();
        part.LocalPosition = place + new Vector2(0, Drop);
        part.MoveTo(place, PartTime, Space.Local).Delay(delay).OnComplete(() =>
        {
            if (last) isShowingAnim = false;
        });
    }

    private static IEnumerable<Graphic> Fading(Node node)
    {
        // The name shields the whole subtree, since nothing below the node is visited.
        if (node.Name.Contains(KeepsAlpha)) yield break;
        if (node.Get<Graphic>() is { } own) yield return own;
        foreach (var child in node.Children)
            foreach (var graphic in Fading(child))
                yield return graphic;
    }
}
