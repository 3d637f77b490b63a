using System.Text.Json;

namespace GameNet;

/// <summary>The base of request bodies.</summary>
public class NetRequest
{
    /// <summary>Without daylight saving: "GMT+05:30".</summary>
    public string time_zone = Zone(App.Current.Clock.Zone.BaseUtcOffset);

    private static string Zone(TimeSpan offset) => $"GMT{(offset < TimeSpan.Zero ? '-' : '+')}{offset:hh\\:mm}";
}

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
    public const int Unreachable = -2, EmptyAnswer = -1, Refused = 1, NotSignedIn = 401;

    /// <summary>A server may say by its status, too, that nobody is signed in.</summary>
    public static int CodeOf(Exception error) =>
        error is WebRequestException { Answer.Status: NotSignedIn } ? NotSignedIn : Unreachable;
}

/// <summary>Reads what others have written.</summary>
internal static class Wire
{
    public static T Read<T>(string json) => SavedRecord.Read<T>(json) ?? throw new JsonException("It is null.");
}
