/*
 * Puts the picture and amount of one reward into a cell, with a path of its own for card packs.
 * ShowIcon sets a sprite or logs that it is missing; ShowPack swaps the icon for a smaller child
 * picture. RewardItemCell and RewardItemCellV1 set the icon's sprite first and call ShowPack after
 * it, an order it needs because it copies that sprite. BoxRewardItemCell does without ShowPack and
 * shrinks its one picture instead.
 */
namespace LumoGame;

/// <summary>
/// What the cells of a reward share: card packs are drawn smaller than other pictures, in a picture of their own.
/// </summary>
public abstract class RewardCell : Component
{
    public const float CardPackIconScale = .7f;

    public Vector2 BoxOffsetB = new(0, -1.9f);

    private Image? bindBoxImage;

    /// <summary>A picture that is missing is told, and the one before stays.</summary>
    protected static void ShowIcon(Image icon, RewardItem item)
    {
        if (item.GetRewardSprite() is { } sprite) icon.Sprite = sprite;
        else Log.Error($"Cant find Icon ,Icon Path ={item.RewardImg} ,id= {item.rewardID}");
    }

    protected void ShowPack(Image icon, bool isPack)
    {
        // Turns off the image but not its node: the pack picture is a child of that node and would
        // vanish with it.
        icon.Enabled = !isPack;
        // Made at the first pack and then kept. A cell that never shows a pack never gets one, and
        // a later reward of another kind merely hides it below.
        if (isPack && !bindBoxImage.Alive()) bindBoxImage = MakePackPicture(icon.Node);
        if (bindBoxImage.Alive())
        {
            bindBoxImage.Node.Active = isPack;
            bindBoxImage.Sprite = icon.Sprite;
        }
    }

    private Image MakePackPicture(Node icon)
    {
        var node = new Node("BindBoxImage", icon) { Scale = CardPackIconScale, SiblingIndex = 0 };
        node.Fill();
        node.AnchoredPosition = BoxOffsetB;
        var picture = node.Add<Image>();
        picture.KeepAspect = true;
        picture.TakesTaps = false;
        return picture;
    }
}

/// <summary>One reward in an offer or a calendar.</summary>
public sealed class RewardItemCell : RewardCell
{
    public Image image = null!;
    public Label text1 = null!;

    public Image Image => image;

    public int RewardID { get; private set; }

    public int RewardCount { get; private set; }

    public void RefreshUI(RewardItem model, bool numberOnly = false)
    {
        Node.Active = true;
        RewardID = model.rewardID;
        RewardCount = model.rewardNum;
        // Assigned without ShowIcon's check, so a missing sprite clears the picture here and
        // nothing is logged.
        image.Sprite = model.GetRewardSprite();
        text1.Text = numberOnly ? model.RewardString.Replace("+", "") : model.RewardString;
        ShowPack(image, model.IsPack());
    }

    public void SetTextOutline(Color color)
    {
        if (text1.Get<Outline>() is { } outline) outline.OutlineColor = color;
    }
}

public static class RewardItemCells
{
    /// <summary>Cells without a reward are hidden.</summary>
    public static void Show(this RewardItemCell[] cells, IReadOnlyList<RewardItem> rewards, bool numberOnly = false)
    {
        // The cells set the limit: with three cells and five rewards the last two are not shown,
        // and with one reward the last two cells are hidden.
        foreach (var (index, cell) in cells.Index())
            if (index < rewards.Count) cell.RefreshUI(rewards[index], numberOnly);
            else cell.Node.Active = false;
    }
}

/// <summary>One reward in a grid or a tip, of the newer or the older kind.</summary>
public sealed class RewardItemCellV1 : RewardCell
{
    public enum NumStyle { NormalStyle, BannerStyle }

    public Image m_icon = null!;
    public Label? m_num;
    public Node? m_infinite, m_glow;
    public NumStyle m_numStyle;

    public RewardItem? itemData { get; private set; }

    /// <summary>
    /// Set by the overload for OldItemData alone. Neither overload clears what the other has
    /// stored, so both properties can be filled in a reused cell.
    /// </summary>
    public OldItemData? ServerItemData { get; private set; }

    public void Refresh(RewardItem? item, bool hasGlow = false)
    {
        if (item is null) return;
        itemData = item;
        Show(item, item.RewardString, infinite: false, hasGlow);
        ShowPack(m_icon, item.IsPack());
    }

    public void Refresh(OldItemData? item, bool hasGlow = false)
    {
        if (item is null) return;
        ServerItemData = item;
        var reward = item.ToRewardItem();
        Show(reward, m_numStyle == NumStyle.BannerStyle ? item.BannerStyleNum : item.StyleNum,
            item.DRItem?.HasInfiniteTag() == true, hasGlow);
        // Items of the older kind are never drawn as packs. The call is still needed to bring the
        // icon back if the cell showed a pack before.
        ShowPack(m_icon, false);
    }

    private void Show(RewardItem item, string amount, bool infinite, bool glows)
    {
        ShowIcon(m_icon, item);
        if (m_num.Alive()) m_num.Text = amount;
        if (m_infinite.Alive()) m_infinite.Active = infinite;
        if (m_glow.Alive()) m_glow.Active = glows;
    }
}

/// <summary>One reward in the bubble over a chest.</summary>
public sealed class BoxRewardItemCell : RewardCell
{
    private const float DefaultIconSize = 50, ItemIconSize = 45;

    public Image Img_Reward = null!;
    public Label Txt_Num = null!;
    public Vector2 CardPackIconOffset;

    public RewardItem? itemData { get; private set; }

    public void Refresh(RewardItem? item)
    {
        if (item is null) return;
        itemData = item;
        Txt_Num.Text = item.RewardString;
        Node.Size = new Vector2(DefaultIconSize);
        Img_Reward.KeepAspect = item.IsPack();
        // A pack gets 50 * .7 = 35 a side and keeps its proportions; anything else is stretched to
        // a square of 45.
        Img_Reward.Node.Size = new Vector2(item.IsPack() ? DefaultIconSize * CardPackIconScale : ItemIconSize);
        Img_Reward.Node.AnchoredPosition = item.IsPack() ? CardPackIconOffset : new Vector2(0, -3);
        ShowIcon(Img_Reward, item);
    }
}
