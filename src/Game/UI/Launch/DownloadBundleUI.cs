/*
 * Shows a pack update as a bar and a percentage, from Show, which makes the node, until Hide
 * destroys it.
 */
namespace LumoGame;

/// <summary>The bar of a pack update, in front of the launch picture.</summary>
public sealed class DownloadBundleUI : Component
{
    public SewnBar m_Process = null!;
    public Label loadingText = null!;

    public static DownloadBundleUI Show() =>
        App.Current.Templates.Make(AssetUtility.GetUIPrefab(nameof(DownloadBundleUI)), GameEntry.UI.InstanceRoot)
            .GetOrAdd<DownloadBundleUI>();

    public void Hide() => Node.Destroy();

    public void UpdateProgress(float progress)
    {
        // Only the top is capped; the percentage below is cut, not rounded, so .999 reads 99%.
        m_Process.Value = Math.Min(progress, 1);
        loadingText.Text = $"{LaunchTexts.Get("loadingText")}({(int)(m_Process.Value * 100)}%)";
    }
}
