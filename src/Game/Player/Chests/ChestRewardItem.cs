/*
 * Shows one reward on its way from the chest to its resting place, and serves as the source of its
 * later flight to a counter through EffectMoveAbleItem. The dialog calls RefreshUI, SetPath and
 * Move in that order, since Move heads for the target that SetPath stores.
 */
namespace LumoGame;

/// <summary>One reward that leaps out of the chest.</summary>
public sealed class ChestRewardItem : Component, EffectMoveAbleItem
{
    private const float MoveTime = .42f, GrowTime = .3f;

    public Image Img_Base = null!;
    public Label Text_Base = null!;

    /// <summary>The clock on a reward that lasts for a time.</summary>
    public Node Rect_Limit = null!;

    /// <summary>Coins and diamonds are shown in heaps.</summary>
    public Sprite coinHeap = null!, diamondHeap = null!;

    public int RewardID { get; private set; }

    public int RewardCount { get; private set; }

    public string ExtraInfo { get; private set; } = "";

    public Vector2 TargetAnchorPos { get; private set; }

    public Node? GetMoveObj() => Node;

    public int GetReardId() => RewardID;

    public Image GetImg() => Img_Base;

    public void RefreshUI(RewardItem model)
    {
        Node.Active = true;
        RewardID = model.rewardID;
        RewardCount = model.rewardNum;
        ExtraInfo = model.ExtraInfo;
        Text_Base.Text = model.RewardString;
        Img_Base.Sprite = RewardID switch
        {
            Constant.Item.Coin => coinHeap,
            Constant.Item.Diamond => diamondHeap,
            _ => ItemManager.GetItemIcon(RewardID)
        };
        Rect_Limit.Active = Constant.Item.ItemIdIsTimeLimit(RewardID);
    }

    public void SetPath(Vector2 start, Vector2 end)
    {
        Node.LocalPosition = start;
        TargetAnchorPos = end;
    }

    public Sequence Move(float delay, float scale = 1)
    {
        // Keeps the reward invisible at the start point until its delay is over. It is full-grown
        // after .3 seconds, before the move ends at .42; OutBack carries it a little past its
        // place and back.
        Node.Scale = 0;
        return Motion.Sequence().Wait(delay)
            .Append(Node.MoveTo(TargetAnchorPos, MoveTime, Space.Local).Ease(Ease.OutBack))
            .Join(Node.ScaleTo(scale, GrowTime));
    }
}
