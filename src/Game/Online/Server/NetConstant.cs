namespace GameNet;

/// <summary>The server's addresses, from the settings of the services. An empty one means the local server.</summary>
public static class NetConstant
{
    public static string ONLINE_URL => ServiceSettings.Current.Server.OnlineUrl;

    public static string TEST_URL => ServiceSettings.Current.Server.TestUrl;

    public static string PRE_URL => ServiceSettings.Current.Server.PreUrl;

    public static string URL => GetUrl();

    /// <summary>The experiment needs its table, so the test server is never asked during the start.</summary>
    public static string GetUrl() =>
        AppUtility.IsAppInitialized && ABTestManager.Instance.NetUrlForTest() == ExpGroup.Exp_1 ? TEST_URL : ONLINE_URL;
}
