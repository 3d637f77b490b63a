namespace LumoGame;

public enum ImageSizeFillType { FitWidth, FitHeight }

/// <summary>A gap in a bar, which the filling jumps over.</summary>
[StandsReady]
public sealed class ImageSizeFillerSkipArea : ISettingGroup
{
    public float min, max;
}

/// <summary>A progress bar that grows its picture.</summary>
[StandsReady]
public sealed class ImageSizeFiller : Component
{
    public Image? image;

    /// <summary>The bar when it is full.</summary>
    public Vector2 fillsize;

    public ImageSizeFillType fillType;

    /// <summary>Whether the gaps are shares of the bar or canvas units.</summary>
    public bool fillSkipIsPercent;

    public ImageSizeFillerSkipArea[] fillData = [];

    private float Length => fillType == ImageSizeFillType.FitHeight ? fillsize.Y : fillsize.X;

    protected override void OnCreated()
    {
        if (!image.Alive()) image = Get<Image>();
    }

    public void SetFill(float fillValue)
    {
        if (!image.Alive()) return;
        var share = Math.Clamp(Skip(Math.Clamp(fillValue, 0, 1)), 0, 1);
        image.Node.Size = fillType == ImageSizeFillType.FitHeight
            ? fillsize with { Y = share * fillsize.Y }
            : fillsize with { X = share * fillsize.X };
    }

    /// <summary>
    /// For a bar in pieces: how much each holds, beside the share of the bar that it takes alone (min) and with its
    /// gap (max).
    /// </summary>
    public void SetFill(int value, int[] splits)
    {
        if (splits.Length != fillData.Length) return;
        var (sum, left) = (0f, value);
        for (var i = 0; i < splits.Length; i++)
        {
            if (left < splits[i])
            {
                sum += fillData[i].min * left / splits[i];
                break;
            }
            sum += fillData[i].max;
            left -= splits[i];
        }
        SetFill(Math.Clamp(sum, 0, 1));
    }

    private float Skip(float share)
    {
        var unit = fillSkipIsPercent ? 1 : Length;
        return Array.Find(fillData, area => area.min <= share * unit && share * unit <= area.max) is { } gap
            ? share + (gap.max - gap.min) / unit
            : share;
    }
}
