/*
 * Draws one stage's bundle, closed or opened, and plays the swell with which it opens. SetData
 * must run first, since it stores the stage that the animation uses when it calls SetData again to
 * swap the pictures.
 */
namespace LumoGame;

/// <summary>The bundle of one stage, on its sign.</summary>
public sealed class BabyCareGiftPackItem : Component
{
    private const float Swell = 1.2f, SwellTime = .2f;

    public Image Pack = null!, Gate = null!;
    public Label Txt_Stage = null!;
    public Node Opening = null!;

    /// <summary>Where its rewards appear.</summary>
    public Node Gains = null!;

    /// <summary>Opened, then closed.</summary>
    public Sprite[] Sprites_Gate = [];

    public Color[] Color_GateSageOutline = [];

    private int stage;

    /// <summary>
    /// Counts from 0, so stage 1 asks for index 0 and, like any index outside 1 to 4, gets the last
    /// case.
    /// </summary>
    public static string GetBoxColorByIndex(int index) => index switch
    {
        1 => "ui_Pass_baoxiang_lan",
        2 => "ui_Pass_baoxiang_pink",
        3 => "ui_Pass_baoxiang_zi",
        4 => "ui_Pass_baoxiang_hong",
        _ => "ui_Pass_baoxiang_lv",
    };

    public void SetData(int stage, bool opened)
    {
        // Look 0 is opened and 1 is closed, the order that both the gate sprites and the outline
        // colours must keep.
        var (tones, look) = (RewardBoxes.TonesOf(GetBoxColorByIndex(stage - 1)), opened ? 0 : 1);
        Pack.Sprite =
            Node.App.Sprites.Get(opened ? $"art/offers/care/bundle-open:{tones}" : $"art/offers/care/bundle:{tones}");
        Gate.Sprite = Sprites_Gate[look];
        Txt_Stage.Get<Outline>()!.OutlineColor = Color_GateSageOutline[look];
        this.stage = stage;
        Txt_Stage.Text = $"{stage}";
        Pack.Node.Scale = 1;
        Opening.Active = false;
    }

    public Sequence DoOpenAnimation() => Motion.Sequence()
        .Append(Pack.Node.ScaleTo(Swell, SwellTime))
        .Append(Pack.Node.ScaleTo(1, SwellTime))
        .Call(() =>
        {
            SetData(stage, opened: true);
            // Has to follow SetData, which turns this node off.
            Opening.Active = true;
        });
}
