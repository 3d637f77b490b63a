using System.ComponentModel;
using System.Reflection;

namespace LumoGame;

/// <summary>For tools that edit a story.</summary>
[StandsReady]
public static class EditorUtils
{
    /// <summary>What the field's <see cref="DescriptionAttribute"/> says; empty without one.</summary>
    public static string GetToolTips(string fieldName, Type type) =>
        type.GetField(fieldName)?.GetCustomAttribute<DescriptionAttribute>()?.Description ?? "";
}
