namespace LumoGame;

/// <summary>A bubble with everything that counts double; a tap anywhere puts it away.</summary>
public sealed class DoubleRewardTips : Component
{
    public Button outside = null!;
    public Image collected = null!;
    public Node photoPiece = null!, fortuneToken = null!;

    protected override void OnCreated() => outside.Clicked.Add(() => Node.Active = false);

    public void Show()
    {
        Node.Active = true;
        var collect = TileCollectManager.Instance;
        (collected.Sprite, collected.Node.Active) = (collect.GetCollectProcessIcon(), collect.IsCollectEnable);
        photoPiece.Active = PhotoPuzzleLevels.WantsPieces;
        fortuneToken.Active = FortuneBoostLevels.WantsTokens;
    }
}
