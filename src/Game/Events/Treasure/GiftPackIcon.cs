/*
 * Shows a chest as shut, waiting or opened, and shakes it in a loop only while it is unlocked and
 * not yet taken.
 */
namespace LumoGame;

/// <summary>One of the treasure's three chests.</summary>
public sealed class GiftPackIcon : Component
{
    public Image imageIcon = null!;
    public Sprite iconClose = null!, iconOpen = null!;
    public Node imageLight = null!, imageDot = null!, imageTrick = null!;
    public Label textGoal = null!;

    private Sequence? attention;

    public void Init(int goal, bool unlock, bool hastrick)
    {
        var waits = unlock && !hastrick;
        imageLight.Active = waits;
        imageDot.Active = waits;
        imageTrick.Active = hastrick;
        imageIcon.Sprite = hastrick ? iconOpen : iconClose;
        textGoal.Text = $"{goal}";
        // Init can run again on the same icon, so the old loop is ended first; otherwise two loops
        // would turn the picture at once.
        OnDisabled();
        if (!waits) return;
        attention = Motion.Sequence().OwnedBy(this)
            .Wait(.5f).Append(imageIcon.Node.ShakeAngle(.8f, 12, 15)).Wait(2.5f).Loop();
    }

    protected override void OnDisabled()
    {
        // Killing the loop can leave the picture at a slant, so its angle goes back to 0.
        attention?.Kill();
        if (imageIcon.Alive()) imageIcon.Node.LocalAngle = 0;
    }
}
