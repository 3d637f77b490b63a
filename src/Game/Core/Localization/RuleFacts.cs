using System.Reflection;

namespace LumoGame;

/// <summary>
/// The numbers of the rules that texts speak of. A layout names the constant or static property that rules, such as
/// "StreakWinManager.Enable_Level", so text and rule can't differ.
/// </summary>
public static class RuleFacts
{
    /// <summary>The number as it is read in the chosen language, or none where there is no such member.</summary>
    public static string? Tell(string name)
    {
        var dot = name.LastIndexOf('.');
        if (dot < 0) return null;
        var owner = typeof(RuleFacts).Assembly.GetType($"{nameof(LumoGame)}.{name[..dot]}");
        return Read(owner, name[(dot + 1)..]) switch
        {
            int amount => amount.Grouped(),
            TimeSpan time => ItemUtils.GetDurationTxt((int)time.TotalSeconds),
            _ => null,
        };
    }

    private static object? Read(Type? owner, string member) =>
        owner?.GetField(member, BindingFlags.Public | BindingFlags.Static)?.GetValue(null)
            ?? owner?.GetProperty(member, BindingFlags.Public | BindingFlags.Static)?.GetValue(null);
}
