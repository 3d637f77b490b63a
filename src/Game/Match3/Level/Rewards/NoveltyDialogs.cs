/*
 * Holds the common course of the dialogs for new content, and the two that use it. A subclass's
 * OnOpen calls the base first, then hands its name and sprites to Present. The tap button appears
 * after a delay; tapping it calls the subclass's FlyHome, hides the content and closes the form
 * after the seconds that FlyHome returned.
 */
namespace LumoGame;

/// <summary>Presents at home what a milestone has opened. A tap sends its pictures into the level button.</summary>
public abstract class NoveltyDialog : BaseDialog
{
    private const int Fanfare = 3009;
    private const float TapAfter = 1.5f;

    public Node show = null!;
    public Image[] pictures = [];
    public Label nameText = null!;
    public Button tapToContinueBtn = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        tapToContinueBtn.Clicked.Add(OnClickClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        show.Active = true;
        tapToContinueBtn.Node.Active = false;
        GameEntry.Sound.PlaySound(Fanfare);
        Run(GuiForm.DelayAction(TapAfter, () => tapToContinueBtn.Node.Active = true));
    }

    /// <summary>
    /// Pictures beyond the given sprites are hidden and emptied: with three pictures and one
    /// sprite, only index 0 stays visible. Sprites beyond the pictures are ignored.
    /// </summary>
    protected void Present(string nameKey, params Sprite?[] sprites)
    {
        nameText.TextKey = nameKey;
        foreach (var (index, picture) in pictures.Index())
        {
            picture.Node.Active = index < sprites.Length;
            picture.Sprite = sprites.ElementAtOrDefault(index);
        }
    }

    /// <summary>Starts the flights, and tells how many seconds the form stays to shield them.</summary>
    protected abstract float FlyHome();

    private void OnClickClose()
    {
        // FlyHome comes first because the flights take their start from the picture nodes, and its
        // result sets how long the emptied form stays open.
        var seconds = FlyHome();
        show.Active = Usable = false;
        FadeBackdrop();
        Run(GuiForm.DelayAction(seconds, () => Close(true)));
    }
}

/// <summary>A new tool, or the boosters that can be taken into a level.</summary>
public sealed class IntroduceDialog : NoveltyDialog
{
    /// <summary>
    /// The itemID is read only when AllBoardBooster is false, so its default is never looked up.
    /// </summary>
    public sealed record Data(bool AllBoardBooster, int itemID = 0);

    private const string TextBoosters = "30893", TextBoostersUse = "30894";
    private const float FlightInterval = .14f, FlightTime = 1.2f, Spread = .55f;
    private const int Flights = 3;

    public Label desText = null!;

    private Sprite?[] shown = [];

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        var data = (Data)userData!;
        var tool = data.AllBoardBooster ? null : GameEntry.DataTable.Row<DRBooster>(data.itemID);
        int[] items = tool is null
            ? [Constant.Item.BoardHorizontalBomb, Constant.Item.BoardRoundBomb, Constant.Item.BoardColorBomb]
            : [tool.Id];
        shown = Array.ConvertAll(items, ItemManager.GetItemIcon);
        desText.TextKey = tool?.Use ?? TextBoostersUse;
        Present(tool?.Name ?? TextBoosters, shown);
    }

    protected override float FlyHome()
    {
        // The start places lie at -1.1, 0 and 1.1 from the middle. With three boosters each flies
        // once; with a single tool the modulo picks the same picture three times.
        var middle = TrailPlayUI.Instance.PlaceOf(pictures[0].Node.Parent!);
        for (var i = 0; i < Flights; i++)
            EffectMoveManager.ShowGetBoosterItemAnim(middle + new Vector2((i - 1) * 2 * Spread, 0),
                shown[i % shown.Length], waitSceonds: i * FlightInterval);
        // The last flight starts after 2 × .14 seconds and takes 1.2, so the form stays for 1.48
        // seconds.
        return FlightTime + (Flights - 1) * FlightInterval;
    }
}

/// <summary>A piece that the next levels bring, by its number.</summary>
public sealed record NewTileDlgData(int itemId, Action? CloseCallBack = null);

public sealed class NewTileTipsDialog : NoveltyDialog
{
    // The names stand in two runs of the dictionary.
    private const int FirstName = 30742, LaterKind = 8, LaterName = 30896;
    private const float CallBackAfter = .8f;

    private NewTileDlgData data = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (NewTileDlgData)userData!;
        // Kinds 1 to 7 map to 30742 to 30748, and from 8 on the keys continue at 30896, so kind 9
        // gives 30897.
        var name = data.itemId < LaterKind ? FirstName + data.itemId - 1 : LaterName + data.itemId - LaterKind;
        Present($"{name}", LevelRewardProcessManager.PictureOfTile(data.itemId));
    }

    protected override float FlyHome()
    {
        EffectMoveManager.ShowBoosterAnim(pictures[0].Node, EffectMoveManager.durationBoosterGraduallyMove, pictures[0],
            normal: true);
        return CallBackAfter;
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // On the way home the reward chain waits for this callback before it goes on, so a normal
        // close has to make it. It is null when Novelties presents the piece from its home popup
        // step.
        if (!isShutdown) data.CloseCallBack?.Invoke();
    }
}
