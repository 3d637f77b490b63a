namespace LumoGame;

/// <summary>A bar that grows to its full length, with "3/5" on it.</summary>
[StandsReady]
public sealed class CustomProgress : Component
{
    public Node progressRectTransform = null!;
    public Label? progressText;

    /// <summary>Writes the goal before the present count.</summary>
    public bool flipText;

    public float maxLength;
    public int max;

    public void SetMax(int max) => this.max = max;

    public void SetCurrent(float current)
    {
        var text = current.Pointed();
        if (progressText.Alive()) progressText.Text = flipText ? $"{max}/{text}" : $"{text}/{max}";
        SetProgress(max <= 0 ? 0 : Math.Clamp(current / max, 0, 1));
    }

    public void SetProgress(float progress)
    {
        if (progress is >= 0 and <= 1) progressRectTransform.SetSizeDeltaX(maxLength * progress);
    }
}
