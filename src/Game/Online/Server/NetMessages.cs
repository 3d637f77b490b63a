using System.Text.Json;
using System.Text.Json.Nodes;

namespace GameNet;

/// <summary>The base of request bodies.</summary>
public class NetRequest
{
    /// <summary>Without daylight saving: "GMT+05:30".</summary>
    public string time_zone = Zone(App.Current.Clock.Zone.BaseUtcOffset);

    private static string Zone(TimeSpan offset) => $"GMT{(offset < TimeSpan.Zero ? '-' : '+')}{offset:hh\\:mm}";
}

[StandsReady]
public sealed class LevelRequest : NetRequest
{
    public string? media_source, campagin;
}

/// <summary>The envelope of every answer of the game's server.</summary>
public sealed class NetResponse<T>
{
    public T? data;
    public int error_code;
    public string? msg;

    public bool IsSucceed() => error_code == 0;

    public bool IsSucceedAndDataNotNull() => IsSucceed() && data is not null;

    public override string ToString() => SavedRecord.Write(this, indented: true);
}

/// <summary>True accepts an answer; false has the request posted again.</summary>
public delegate bool ResponseCheckAction<T>(NetResponse<T> response);

/// <summary>Posts a request again, after the pause.</summary>
public delegate void RetryAction();

/// <summary>The values of <see cref="NetResponse{T}.error_code"/> that the game knows.</summary>
public static class NetError
{
    public const int Refused = 1, NotSignedIn = 401;

    /// <summary>No server has answered, or none with a word; a server's own codes are never that low.</summary>
    public const int Unreachable = int.MinValue;

    /// <summary>A server may say by its status, too, that nobody is signed in.</summary>
    public static int CodeOf(Exception error) =>
        error is WebRequestException { Answer.Status: NotSignedIn } ? NotSignedIn : Unreachable;
}

/// <summary>Reads what others have written. A null says nothing, and leaves the fresh value.</summary>
internal static class Wire
{
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    public static T Read<T>(string json) => Said(JsonNode.Parse(json, documentOptions: Strict)) is { } said
        && SavedRecord.Read<T>(said.ToJsonString()) is { } record ? record : throw new JsonException("It is null.");

    private static JsonNode? Said(JsonNode? told) => told switch
    {
        JsonObject fields => new JsonObject(fields.Where(static field => field.Value is not null)
            .Select(static field => KeyValuePair.Create(field.Key, Said(field.Value)))),
        JsonArray list => new JsonArray([.. list.Where(static entry => entry is not null).Select(Said)]),
        _ => told?.DeepClone(),
    };
}
