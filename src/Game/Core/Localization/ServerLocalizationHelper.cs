/*
 * Fetches replacement texts in the player's language and fills in their placeholders.
 * RequestLocalization posts the language, Keep stores the list that comes back and raises
 * ServerLanguageRequestSucceed, and from then on GetLocalizationTxt prefers a stored text to the
 * one that a model carries. Models look their text up anew at each reading, so one made before the
 * answer gives the new text when it is read again.
 */
using System.Text.Json.Serialization;
using GameNet;

namespace LumoGame;

/// <summary>One text that the server may replace.</summary>
public sealed class ServerLocalizationModel
{
    public int id;
    public string? text;
    public ServerLocalizationPlacement[]? map;

    [JsonIgnore]
    public string? LocalizationTxt => Filled(static (text, place) => text.Replace(place.holder!, place.placement));

    public static bool IsNullOrEmpty(ServerLocalizationModel? model) => string.IsNullOrEmpty(model?.LocalizationTxt);

    /// <summary>With the price, which brings its own sign, in every place.</summary>
    public string? getLocalizationText(string price) =>
        Filled((text, place) => text.Replace("$", "").Replace(place.holder!, price));

    /// <summary>
    /// The placements apply in the order of the map, each to the result of the one before: "a b"
    /// with a→b and then b→c ends as "c c". Entries that are null or have an empty holder are
    /// skipped, as Replace throws on an empty search text.
    /// </summary>
    private string? Filled(Func<string, ServerLocalizationPlacement, string> fill) =>
        ServerLocalizationHelper.GetLocalizationTxt(this) is { } words
            ? (map ?? []).Where(static place => !string.IsNullOrEmpty(place?.holder)).Aggregate(words, fill)
            : null;
}

public sealed record ServerLocalizationPlacement(string? holder, string? placement);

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
    public static string? GetLocalizationTxt(ServerLocalizationModel? model)
    {
        if (model is null) return null;
        // An entry with the right id but no text is passed over, so the model's own text counts.
        var supplied = models.Value?.Find(known => known.id == model.id && known.text is not null);
        return supplied?.text ?? model.text;
    }

    public static void RequestLocalization()
    {
        var request = new LocalizationRequest { language = GameEntry.Localization.Language.ToString() };
        NetManager.Post<ServerLocalizationListData>(Path, request, Retries, RetryDelay,
            static answer => answer.IsSucceedAndDataNotNull()).Then(Keep);
    }

    private static void Keep(NetResponse<ServerLocalizationListData> answer)
    {
        // A failed answer leaves the earlier list in force and raises no event.
        if (!answer.IsSucceedAndDataNotNull()) return;
        // OfType drops null entries, on which the search by id would fail.
        models.Value = [.. answer.data!.localization.OfType<ServerLocalizationModel>()];
        EventManager.Instance.NotifyEvent(Constant.Event.ServerLanguageRequestSucceed);
    }
}
