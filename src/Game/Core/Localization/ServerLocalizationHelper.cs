using GameNet;

namespace LumoGame;

/// <summary>One text that the server may replace.</summary>
public sealed class ServerLocalizationModel
{
    public int id;
    public string? text;
    public StrReplace[]? map;

    public string? LocalizationTxt => ServerLocalizationHelper.GetLocalizationTxt(this);
}

public sealed class ServerLocalizationListData
{
    public ServerLocalizationModel[] localization = [];
}

public sealed class LocalizationRequest : NetRequest
{
    public string language = "";
}

/// <summary>Texts that the server supplies in the player's language.</summary>
public static class ServerLocalizationHelper
{
    public const string Path = "/a/gb/open/localization";

    private const int Retries = 3;
    private const float RetryDelay = 2;

    private static readonly PerGame<List<ServerLocalizationModel>?> models = new();

    /// <summary>The server's text of that id, or the model's own.</summary>
    public static string? GetLocalizationTxt(ServerLocalizationModel? model) =>
        model is null ? null : models.Value?.Find(m => m.id == model.id && m.text is not null)?.text ?? model.text;

    public static void RequestLocalization() =>
        NetManager.Post<ServerLocalizationListData>(Path, new LocalizationRequest { language = GameEntry.Localization.Language.ToString() },
            Retries, RetryDelay, answer => answer.IsSucceedAndDataNotNull()).Then(answer =>
        {
            if (!answer.IsSucceedAndDataNotNull()) return;
            models.Value = [.. answer.data!.localization];
            EventManager.Instance.NotifyEvent(Constant.Event.ServerLanguageRequestSucceed);
        });
}
