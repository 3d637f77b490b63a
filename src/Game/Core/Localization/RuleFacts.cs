using System.Reflection;

namespace LumoGame;

/// <summary>
/// The numbers of the rules that texts speak of. A layout names the constant or static property that rules, such as
/// "StreakWinManager.FirstLevel", so text and rule can't differ. A class outside LumoGame has its namespace before it.
/// </summary>
public static class RuleFacts
{
    /// <summary>The number as it is read in the chosen language, or none where there is no such member.</summary>
    public static string? Tell(string name) => Find(name) switch
    {
        int amount => $"{amount}",
        TimeSpan time => ItemUtils.GetDurationTxt((int)time.TotalSeconds),
        _ => null,
    };

    /// <summary>The member's value, or none where there is no such member.</summary>
    public static object? Find(string name)
    {
        var dot = name.LastIndexOf('.');
        if (dot < 0) return null;
        var (game, owner) = (typeof(RuleFacts).Assembly, name[..dot]);
        return Read(game.GetType($"{nameof(LumoGame)}.{owner}") ?? game.GetType(owner), name[(dot + 1)..]);
    }

    private static object? Read(Type? owner, string member) =>
        owner?.GetField(member, BindingFlags.Public | BindingFlags.Static)?.GetValue(null)
            ?? owner?.GetProperty(member, BindingFlags.Public | BindingFlags.Static)?.GetValue(null);
}
