using System.Globalization;

namespace LumoGame;

/// <summary>A new day judges the player by the wins of the day before.</summary>
public sealed class LayerOfTheDay : ITimed
{
    private static UserLayerManager Layers => UserLayerManager.Instance;

    public long? Ends => TimeUtils.Midnight(DateTime.TryParse(Layers.Data.LastRefreshDate, CultureInfo.InvariantCulture,
        out var judgedOn)
        ? judgedOn.AddDays(1)
        : TimeUtils.GetToday());

    public void Turn() => Layers.RefreshLayer(TimeUtils.Now);

    public void BeginDay() => Layers.ReportLayer();
}
