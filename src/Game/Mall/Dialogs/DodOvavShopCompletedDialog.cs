/*
 * Celebrates a finished store. OnOpen picks the floor from the given data or, failing that, the
 * manager's present one, and Show fills in the store, the keeper's words, the fame gained and the
 * product. The sound and the cheering shoppers follow whether or not a floor was found. OnClose
 * calls the caller back, except at shutdown.
 */
namespace LumoGame;

/// <summary>A store is finished: its ribbon is cut, and what it brings is told.</summary>
public sealed class DodOvavShopCompletedDialog : BaseDialog
{
    private const string TextTakesHours = "31450";
    private const int OpeningLine = 3;
    private const float FirstCheer = .9f, NextCheer = .13f;

    public DodOvavFloor Store = null!;
    public Button Btn_Confirm = null!;
    public Label Fame = null!, Goods = null!;
    public Image GoodsPicture = null!;
    public Figure[] Shoppers = [];

    /// <summary>What the keeper says from behind the counter.</summary>
    public Node Speech = null!;

    public Label Words = null!;

    private Data? data;

    /// <param name="FloorConfig">The present floor when none is given.</param>
    public sealed record Data(DRDodOvavFloor? FloorConfig, Action? OnClosed);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Confirm.Clicked.Add(OnCloseButton);
        // A figure's own name is handed over as its avatar, so renaming one in the layout changes
        // who appears.
        foreach (var shopper in Shoppers) MallFigures.Show(shopper, shopper.Name);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data;
        var floor = data?.FloorConfig
            ?? (DodOvavManager.Instance.TryGetCurrentFloorConfig(out var present) ? present : null);
        Store.Node.Active = floor is not null;
        if (floor is null) Log.Warning("DodOvav completed shop image is missing. FloorId:0");
        else Show(floor);
        DodOvavSound.Play(DodOvavSound.FloorRibbonCutting);
        foreach (var (i, shopper) in Shoppers.Index())
        {
            shopper.Restart();
            // The cheers start one after another: .9 seconds for the first shopper, 1.03 for the
            // second, 1.16 for the third.
            DelayAction(FirstCheer + i * NextCheer, () => shopper.Play(MallFigures.Happy, loop: true));
        }
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // Copied before data is emptied, so that the callback can run last, after the base has
        // closed.
        var closed = data;
        data = null;
        base.OnClose(isShutdown, userData);
        if (!isShutdown) closed?.OnClosed?.Invoke();
    }

    private void Show(DRDodOvavFloor floor)
    {
        Store.Open(floor, DodOvavFloorState.Completed, floor.CompleteProgress);
        Words.Text = floor.GetShopkeeperDialogue(OpeningLine);
        // A floor with no opening line hides the whole bubble, not just its text.
        Speech.Active = Words.Text.Length > 0;
        Fame.Text = $"+{floor.ProsperityReward}";
        var product = DodOvavManager.GetProductConfig(floor.ProductId);
        // The parent holds the whole goods section, so a store that makes nothing shows no empty
        // frame, and the rest of the method is skipped.
        Goods.Node.Parent!.Active = product is not null;
        if (product is null) return;
        GoodsPicture.Sprite = MallArt.Product(product);
        Goods.Text = TextTakesHours.ToLocalizedString(floor.ProductionCycle);
    }
}
