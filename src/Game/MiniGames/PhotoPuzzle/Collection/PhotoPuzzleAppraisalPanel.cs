/*
 * Shows one photo in motion with the name and description from its table row. The opener must pass
 * a PanelData with the photo's id; with anything else the dialog closes at once, without a fade.
 */
namespace LumoGame;

public sealed class PhotoPuzzleAppraisalDialog : PanelDialog<PhotoPuzzleAppraisalPanel>;

/// <summary>A photo of the collection, moving, with its title and its line.</summary>
public sealed class PhotoPuzzleAppraisalPanel : DialogPanel
{
    public sealed record PanelData(int PhotoID);

    public PhotoView Photo = null!;
    public Label Text_Tile = null!, Text_Description = null!;

    public override void OnOpen(object? userData)
    {
        if (userData is not PanelData data)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        var row = PhotoPuzzleManager.PhotoRow(data.PhotoID);
        Text_Tile.TextKey = row.Name;
        Text_Description.TextKey = row.Describe;
        Photo.ShowMoving(data.PhotoID);
    }

    public override void OnCloseButton() => Dialog.Close();

    /// <summary>
    /// Ends what ShowMoving began, and so belongs to each way of closing.
    /// </summary>
    public override void OnClosed() => Photo.Release();
}
