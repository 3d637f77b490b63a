/*
 * Shows one look with its picture, name, price and lock, and hands that look to ClickAction when
 * tapped. RefreshUI fills the whole cell, while SetSelect changes just the marks. The tap reads
 * cellData when it happens, so a cell that is filled again reports its new look.
 */
namespace LumoGame;

/// <summary>One look in the bar of a task.</summary>
public sealed class HomeTaskSkinCell : Component
{
    public Image ContenImage = null!;
    public Label Caption = null!, Price = null!;
    public Node Finger = null!, LockGameObject = null!, SelectedGameObject = null!, Tick = null!;

    public DRSkins cellData { get; private set; } = null!;

    public Action<DRSkins>? ClickAction { get; set; }

    public void RefreshUI(DRSkins data, bool isSelected, DressUpSectionModel entry)
    {
        cellData = data;
        ContenImage.Sprite = LookPictures.Find(entry.Garment switch
        {
            DressUpType.DressUpTypeDyeDress => data.SpriteName1,
            DressUpType.DressUpTypeChooseFabric => data.SpriteName2,
            _ => data.SpriteName,
        });
        Caption.Text = entry.NameOf(data);
        LockGameObject.Active = IAPLockTaskHelper.IsLockItem(data.Id);
        Price.Text = $"{IAPLockTaskHelper.GetUnlockDiamondCount(data.Id)}";
        // Comes after the lock is set, because SetSelect reads LockGameObject to decide on the
        // tick.
        SetSelect(isSelected);
    }

    public void SetSelect(bool isSelected)
    {
        SelectedGameObject.Active = isSelected;
        // The tick follows the lock, not isSelected.
        Tick.Active = !LockGameObject.Active;
    }

    public void ShowFinger(bool show) => Finger.Active = show;

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => ClickAction?.Invoke(cellData));
}
