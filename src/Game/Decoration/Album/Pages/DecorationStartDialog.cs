namespace LumoGame;

public sealed class DecorationStartDialog : PanelDialog<DecorationStartPanel>;

/// <summary>Introduces the volume that has begun, and leads to the album.</summary>
public sealed class DecorationStartPanel : DialogPanel
{
    public DecorationVolumePreviewPanel Preview = null!;
    public Button GoButton = null!;

    public override void OnOpen(object? userData)
    {
        var album = DecorationManager.Instance;
        album.changeVolume = false;
        album.Save();
        if (album.GetCollectingVolume() is not { } volume) return;
        TLog.Pack_begin_show(volume.volumeId);
        Preview.RefreshUI(volume);
    }

    protected override void OnCreated() => GoButton.Clicked.Add(() =>
    {
        if (UIManager.TryGetMainPageUI(out var hub)) hub.Tabs.CloseAllPages();
        GameEntry.UI.OpenUIForm(UIFormType.TileThemeDialog, isEnQueue: false);
        Dialog.Close(ignoreFade: true);
    });
}

/// <summary>A volume's book and name, with its tune.</summary>
public sealed class DecorationVolumePreviewPanel : Component
{
    public Image Book = null!;
    public Label VolumeName = null!;
    public Image[] Covers = [];

    public void RefreshUI(Volume volume)
    {
        Book.Sprite = volume.GetVolumePreviewSprite();
        volume.ShowTitle(VolumeName);
        foreach (var (cover, theme) in Covers.Zip(volume.themes)) cover.Sprite = theme.GetThemeSprite();
        DecorationManager.Instance.PlayVolumeSound(volume.volumeId);
    }
}

/// <summary>The rules of the album; all of it stands in the layout.</summary>
public sealed class DecorationTipsDialog : BaseDialog;
