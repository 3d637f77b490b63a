namespace LumoGame;

/// <summary>One kind of prop: its shape, which takes colour from below as they are found, and at last a tick.</summary>
public sealed class BabyCareBubbleItem : Component
{
    private const float Swell = 1.4f, SwellTime = .1f, SettleTime = .2f;
    private const float LongFrom = 3, Slant = 40, SlantedScale = 1.3f;

    public Image Img_Icon = null!, Img_Gray = null!;
    public Node Thing = null!, Img_Right = null!;
    public Label Txt_Num = null!;

    private IReadOnlyList<BabyCarePropData> propsData = [];
    private Sequence? ticking;

    public int typeId => propsData[0].typeId;

    /// <param name="kind">All props of one type.</param>
    public void SetBubbleItem(IReadOnlyList<BabyCarePropData> kind)
    {
        propsData = kind;
        Img_Icon.Sprite = Img_Gray.Sprite = kind[0].GetSprite();
        // A long thing lies from corner to corner, clear of the count, and can be larger there.
        var (width, height) = (kind[0].sizeW, kind[0].sizeH);
        Thing.LocalAngle = width >= LongFrom * height ? Slant : height >= LongFrom * width ? -Slant : 0;
        Thing.Scale = Thing.LocalAngle == 0 ? 1 : SlantedScale;
        Show();
    }

    /// <summary>One of them has landed here.</summary>
    public void RefreshUI()
    {
        Show();
        if (!Img_Right.Active) return;
        Img_Right.Scale = 0;
        Txt_Num.Node.Active = true;
        ticking = Motion.Sequence().OwnedBy(this)
            .Append(Grow(Img_Right, Swell, SwellTime)).Join(Grow(Txt_Num.Node, Swell, SwellTime))
            .Append(Grow(Img_Right, 1, SettleTime)).Join(Grow(Txt_Num.Node, 0, SettleTime))
            .Call(() => Txt_Num.Node.Active = false);
    }

    private static Tween Grow(Node node, float to, float seconds) => node.ScaleTo(to, seconds).Ease(Ease.OutBack);

    private void Show()
    {
        ticking?.Kill();
        var (found, total) = (propsData.Count(prop => prop.hasCollected), propsData.Count);
        Txt_Num.Text = $"{found}/{total}";
        Img_Icon.Fill = found / (float)total;
        Img_Right.Active = found == total;
        Txt_Num.Node.Active = found < total;
        Img_Right.Scale = Txt_Num.Node.Scale = 1;
    }
}
