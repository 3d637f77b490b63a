namespace LumoGame;

/// <summary>The units that advertisements are loaded for.</summary>
[NotBuilt]
public static class AdsTuKey
{
    public static bool IsValidSoarConfigJson(string json) => false;
}
