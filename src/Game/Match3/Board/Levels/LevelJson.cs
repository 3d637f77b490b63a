using System.Text.Json;
using System.Text.Json.Serialization;

namespace MatchGame.Common;

/// <summary>Reads and writes levels by code made at compile time, so that the first one opens at once.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, UseStringEnumConverter = true,
    AllowOutOfOrderMetadataProperties = true)]
[JsonSerializable(typeof(CandyLevel))]
internal sealed partial class LevelJson : JsonSerializerContext;

/// <summary>The same for whoever looks for mistakes: names that mean nothing are refused.</summary>
internal static class StrictLevelJson
{
    public static JsonSerializerOptions Options { get; } =
        new(LevelJson.Default.Options) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };
}
