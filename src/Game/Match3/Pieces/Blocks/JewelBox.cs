namespace MatchGame.Common;

/// <summary>Opens and closes with every move, and gives up its jewel only while it is open.</summary>
public sealed class JewelBoxOpenBlock : MovableBlock, ILidded
{
    private bool isOpen;

    /// <summary>
    /// A group turns the lid at its tap. The moves that fire special pieces turn it when all is over: these are they.
    /// </summary>
    private int movesToAnswer;

    public override MovableBlockType runtimeType =>
        isOpen ? MovableBlockType.JewelBoxOpen : MovableBlockType.JewelBoxClose;

    public override void Init()
    {
        base.Init();
        movesToAnswer = 0;
        SetLid(type == MovableBlockType.JewelBoxOpen);
    }

    public override void AfterClick(PlayerClickType clickType)
    {
        if (clickType == PlayerClickType.Match) SwitchMovableBlockType();
        else movesToAnswer++;
    }

    public override void OnTerminusGravityEnd(OperationType operationType)
    {
        if (movesToAnswer % 2 == 1) SwitchMovableBlockType();
        movesToAnswer = 0;
    }

    public void SwitchMovableBlockType()
    {
        SetLid(!isOpen);
        Trigger(isOpen ? "Open" : "Close");
        if (isOpen) SoundManager.instance.PlaySound("JewelOpen");
    }

    public void JewelOpen()
    {
        if (!isOpen) SwitchMovableBlockType();
    }

    public override void UpdateGameState(MatchGameState state)
    {
        if (scene.OpenGoal(ObstacleType.Jewel) is null) return;
        state.AddObstacleTemp(ObstacleType.Jewel);
        scene.CheckGoalCompletedTemp();
    }

    public override void CountArrival(MatchGameState state) => state.AddObstacle(ObstacleType.Jewel);

    public override bool CountsOnArrival => true;

    protected override bool AnswersHits => isOpen;

    protected override bool ExtraDestroyLimit(BlockHit hit)
    {
        if (!isOpen) TryShowClickAnima();
        return isOpen;
    }

    private void SetLid(bool open)
    {
        isOpen = open;
        mainSprite!.Sprite = changeSprites[open ? 1 : 0];
    }
}
