namespace MatchGame.Common;

/// <summary>Opens and closes with every move, and gives up its jewel only while it is open.</summary>
public sealed class JewelBoxOpenBlock : MovableBlock, ILidded
{
    private bool isOpen;

    /// <summary>The groups that have turned its lid; the rest that follows one must not turn it back.</summary>
    private int hasSwitchFlagCount;

    public override MovableBlockType runtimeType =>
        isOpen ? MovableBlockType.JewelBoxOpen : MovableBlockType.JewelBoxClose;

    public override void Init()
    {
        base.Init();
        hasSwitchFlagCount = 0;
        SetLid(type == MovableBlockType.JewelBoxOpen);
    }

    public override void AfterClick(PlayerClickType clickType)
    {
        hasSwitchFlagCount++;
        if (clickType != PlayerClickType.None) SwitchMovableBlockType();
    }

    public override void OnTerminusGravityEnd(OperationType operationType)
    {
        if (hasSwitchFlagCount % 2 == 1) hasSwitchFlagCount = 0;
        else if (operationType is OperationType.Switch or OperationType.Click) SwitchMovableBlockType();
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
        if (scene.gameUi.goalUi.GetGoalUiElement(this) is not { isCompleted: false }) return;
        state.AddObstacleTemp(ObstacleType.Jewel);
        scene.CheckGoalCompletedTemp();
    }

    protected override bool ExtraDestroyLimit(BlockHit hit)
    {
        if (!isOpen) TryShowClickAnima();
        return isOpen;
    }

    private void SetLid(bool open) => (isOpen, mainSprite!.Sprite) = (open, changeSprites[open ? 1 : 0]);
}
