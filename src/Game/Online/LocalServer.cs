namespace GameNet;

/// <summary>Answers in place of the game's server, from inside this program.</summary>
public sealed class LocalServer : Singleton<LocalServer>
{
    /// <summary>The packs on offer: none, since everything is shipped.</summary>
    public ResBundleListData Packs { get; set; } = new([]);

    /// <summary>None for a path that it does not know.</summary>
    public object? Answer(string path) => path switch
    {
        CurrentTimeData.RealTimePath or CurrentTimeData.ServerClockPath => new CurrentTimeData(TimeUtils.NowTimeStamp),
        ResBundleRequest.Path => Packs,
        ServerLocalizationHelper.Path => new ServerLocalizationListData(),
        _ => null,
    };
}
