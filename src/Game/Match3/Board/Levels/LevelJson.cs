using System.Text.Json.Serialization;

namespace MatchGame.Common;

/// <summary>Reads and writes levels by code made at compile time, so that the first one opens at once.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    AllowOutOfOrderMetadataProperties = true)]
[JsonSerializable(typeof(CandyLevel))]
internal sealed partial class LevelJson : JsonSerializerContext;
