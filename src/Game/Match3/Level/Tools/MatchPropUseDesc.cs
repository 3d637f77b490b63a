/*
 * Darkens the surroundings of the board and tells what the tool in hand does. EnableBoosterMode
 * calls Show; cancelling, the end of the moves and the use of a tool lead to DisableBoosterMode,
 * which calls Hide. Meanwhile the board is lifted to the highlight layer.
 */
namespace MatchGame.UI;

/// <summary>While a tool is in hand: all but the board darkens, and a panel tells what the tool does.</summary>
public sealed class MatchPropUseDesc : Component, IEndsWithMoves
{
    private const float DimTime = .15f, DimAlpha = .8f;

    public Node content = null!, panel = null!;
    public Image dim = null!, imgProp = null!;
    public Label txtTitle = null!, txtDesc = null!;
    public HeldTool btnProp = null!;
    public Button cancel = null!;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    public void Show(BoosterBtn btn)
    {
        var tool = DRBooster.Of(btn.boosterType);
        txtTitle.TextKey = tool.Name;
        txtDesc.TextKey = tool.Use;
        imgProp.Sprite = btn.boosterIcon.Sprite;
        content.Active = dim.Node.Active = dim.TakesTaps = true;
        Scene.rootObject.Layer = Layers.HighLight;
        btnProp.Show(btn);
        panel.PopIn();
        // A fade-out from the last Hide may still run, and its end would switch the dim off and
        // lower the board.
        dim.KillTweens();
        dim.Alpha = 0;
        dim.FadeTo(DimAlpha, DimTime);
    }

    public void Hide()
    {
        // DisableBoosterMode comes here even if Show never ran, as for a tool from the console.
        if (!content.Active) return;
        content.Active = dim.TakesTaps = false;
        dim.KillTweens();
        dim.FadeTo(0, DimTime).OnComplete(() =>
        {
            dim.Node.Active = false;
            Scene.rootObject.Layer = Layers.Board;
        });
    }

    public void OnMovesEnded() => Scene.DisableBoosterMode();

    protected override void OnCreated() => cancel.Clicked.Add(static () => Scene.PutToolBack());
}
