using System.Globalization;

namespace LumoGame;

/// <summary>Whole numbers of 64 bits in the setting store, kept as decimal text.</summary>
public static class SettingComponentExtend
{
    /// <summary>A missing key gives 0; the default is for a text that is no number.</summary>
    public static long GetLong(this SettingComponent setting, string name, long defaultValue = 0) =>
        long.TryParse(setting.GetString(name, "0"), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : defaultValue;

    public static void SetLong(this SettingComponent setting, string name, long value) =>
        setting.SetString(name, value.ToString(CultureInfo.InvariantCulture));
}
