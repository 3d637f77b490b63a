/*
 * Places a prop's picture on the field and lifts it when it is found. RefreshUI also undoes what
 * DoScaleAnimation leaves behind, so a view can be used again.
 */
namespace LumoGame;

/// <summary>The picture of one prop in the case.</summary>
public sealed class BabyCareBoardProp : Component
{
    private const int LiftSound = 3042, LiftedOrder = 25;
    private const float Swell = 1.3f, SwellTime = .3f;

    public Image Img_Prop = null!;
    public Node Glitter = null!;

    public int id { get; private set; }

    public int type { get; private set; }

    public void RefreshUI(BabyCarePropData prop, bool shown)
    {
        id = prop.id;
        type = prop.typeId;
        Img_Prop.Sprite = prop.GetSprite();
        Node.Size = new Vector2(prop.sizeW, prop.sizeH) * BabyCareBoard.CellSide;
        // Half the size is added because the position is a corner: a 2x1 prop at (1,2) gets
        // (100,200) + (100,50) = (200,250).
        Node.AnchoredPosition = new Vector2(prop.position.x, prop.position.y) * BabyCareBoard.CellSide + Node.Size / 2;
        Node.Scale = 1;
        Node.Active = shown;
        Glitter.Active = false;
        // A lifted view keeps its own sorting order until this line takes it away.
        Node.Get<Canvas>()?.OwnOrder = false;
    }

    /// <summary>Lifts it over the covers and the rest of the screen.</summary>
    public Sequence DoScaleAnimation() => Motion.Sequence()
        .Call(() =>
        {
            SortingOrders.Apply(Node, SortingOrders.Above(Node) + LiftedOrder, true);
            Glitter.Active = true;
            GameEntry.Sound.PlaySound(LiftSound);
        })
        .Append(Node.ScaleTo(Swell, SwellTime))
        .Append(Node.ScaleTo(1, SwellTime));
}
