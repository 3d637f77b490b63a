using System.Text.Json;

namespace LumoGame;

/// <summary>A remote value that is a JSON object.</summary>
public abstract record RemoteModel<T> where T : class
{
    /// <summary>None for an empty text, and for one of the wrong shape, which is told.</summary>
    public static T? Model(string json)
    {
        try
        {
            return json.Length == 0 ? null : SavedRecord.Read<T>(json);
        }
        catch (JsonException e)
        {
            Log.Warning($"The remote value for {typeof(T).Name} is refused: {e.Message}");
            return null;
        }
    }
}

public sealed record ChapterNewUpdateModel(ChapterNewUpdateDataModel? iOS, ChapterNewUpdateDataModel? Android)
    : RemoteModel<ChapterNewUpdateModel>;

/// <summary>With a check of 1, chapters up to the latest are announced.</summary>
public sealed record ChapterNewUpdateDataModel(int checkUpdate, int latestChapter);

public sealed record RecordRegionFilter(RecordRegionFilterDetail? IOS, RecordRegionFilterDetail? Android)
    : RemoteModel<RecordRegionFilter>;

public sealed record RecordRegionFilterDetail(List<string>? regions);

public sealed record AdInterConfigModel(AdInterConfigDataModel? IOS, AdInterConfigDataModel? Android)
    : RemoteModel<AdInterConfigModel>;

/// <summary>-1 leaves a setting as it is.</summary>
public sealed record AdInterConfigDataModel(int level = -1, int ads = -1, int cd = -1, int afterRewardAdCD = -1,
    int appStartCD = -1,
    int intervalCountShowADSale = -1, int iapCD = -1);

public sealed record BannerAdConfigModel(BannerAdConfigDataModel? IOS, BannerAdConfigDataModel? Android)
    : RemoteModel<BannerAdConfigModel>;

/// <summary>-1 leaves a setting as it is.</summary>
public sealed record BannerAdConfigDataModel(int level = -1, int ads = -1);
