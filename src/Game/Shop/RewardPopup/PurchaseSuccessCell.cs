/*
 * Draws one reward and sorts item ids into the kinds by which the popup finds a cell again. The
 * popup fills a PurchaseSuccessCellExpData, sets its size, and hands it to RefreshUI, then calls
 * ShowSumEffect with the same size. RefreshUI keeps the data on the cell, where the exit flights
 * read it.
 */
using static LumoGame.Constant.Item;

namespace LumoGame;

/// <summary>What a reward is, to find its cell and where it flies.</summary>
public enum RewardItemType
{
    Coin, Diamond, RoundBomb, VerticalBomb, MagicWand, HorizontalBomb, ColorBomb,
    BoardRoundBomb, BoardColorBomb, BoardHorizontalBomb,
    LifeNoConsume, Step, LimitStep5, Crystal, DoubleReward, PhotoPieces, Card, CoinUp25, MergeGiftBox,
}

public sealed class PurchaseSuccessCellExpData
{
    public string content = "";
    public Sprite? sprite;

    /// <summary>From small (0) over medium (1) to large (2); 3 is a large one that stands alone.</summary>
    public int size;

    public bool showEffect;
    public RewardItemType itemType;
    public int rewardID, rewardNum;
}

/// <summary>One reward with its amount and a glow behind it.</summary>
public sealed class PurchaseSuccessCell : Component
{
    /// <summary>
    /// Indexed by size, so a size outside 0 to 3 throws. A glow of 0 means that the effect's scale
    /// is left as it is.
    /// </summary>
    private static readonly (float Side, float FontSize, float Glow)[] Styles =
        [(64, 18, .25f), (100, 20, .5f), (140, 23, .75f), (120, 24, 0)];

    public Image Iv = null!;
    public Label Txt = null!;
    public Node SunEffect = null!, CellRTOut = null!, CellRTImg = null!;

    /// <summary>Coins and diamonds are shown in heaps.</summary>
    public Sprite coinHeap = null!, diamondHeap = null!;

    /// <summary>
    /// Null until the first RefreshUI; the popup's searches read it without a check.
    /// </summary>
    [RuntimeOnly] public PurchaseSuccessCellExpData? data;

    /// <summary>
    /// An id without an arm of its own becomes Coin, so a search for real coins has to compare
    /// rewardID instead. Vertical board bombs share the horizontal kind.
    /// </summary>
    public static RewardItemType GetRewardItemType(int id) => id switch
    {
        Live or Live_Limit => RewardItemType.LifeNoConsume,
        Diamond => RewardItemType.Diamond,
        BottomBarHorizontalBomb => RewardItemType.HorizontalBomb,
        BottomBarRoundBomb => RewardItemType.RoundBomb,
        BottomBarVerticalBomb => RewardItemType.VerticalBomb,
        BottomBarColorBomb => RewardItemType.ColorBomb,
        MagicWand => RewardItemType.MagicWand,
        BoardHorizontalBomb or BoardVerticalBomb or BoardHorizontalBomb_Limit or BoardVerticalBomb_Limit =>
            RewardItemType.BoardHorizontalBomb,
        BoardRoundBomb or BoardRoundBomb_Limit => RewardItemType.BoardRoundBomb,
        BoardColorBomb or BoardColorBomb_Limit => RewardItemType.BoardColorBomb,
        Moves3 or Moves5 => RewardItemType.Step,
        Crystal => RewardItemType.Crystal,
        limit_Step5 => RewardItemType.LimitStep5,
        limit_double_reward => RewardItemType.DoubleReward,
        limit_coin_up25 => RewardItemType.CoinUp25,
        >= Pack_Normal and <= Pack_GOREGEOUS => RewardItemType.Card,
        Photo_Pieces => RewardItemType.PhotoPieces,
        MergeGiftBox => RewardItemType.MergeGiftBox,
        _ => RewardItemType.Coin,
    };

    public void RefreshUI(PurchaseSuccessCellExpData cell)
    {
        data = cell;
        var (side, fontSize, _) = Styles[cell.size];
        var (smallSide, smallFont, _) = Styles[0];
        var isGiftBox = cell.itemType == RewardItemType.MergeGiftBox;
        // Chosen by id and not by itemType, as unknown ids also carry the Coin type and must keep
        // their own sprite.
        var sprite = cell.rewardID switch
        {
            Constant.Item.Coin => coinHeap,
            Constant.Item.Diamond => diamondHeap,
            _ => cell.sprite,
        };
        Iv.Sprite = sprite;
        Txt.Text = cell.content;
        Txt.FontSize = isGiftBox ? smallFont : fontSize;
        CellRTOut.Size = new Vector2(side);
        // A gift box keeps the outer size of its neighbours but a small picture: at size 2 the
        // frame is 140 wide, the picture 64 and the font 18.
        CellRTImg.Size = new Vector2(isGiftBox ? smallSide : side);
    }

    public void ShowSumEffect(int size)
    {
        if (Styles[size].Glow is not 0 and var glow) SunEffect.Scale = glow;
    }
}
