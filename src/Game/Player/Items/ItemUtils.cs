namespace LumoGame;

/// <summary>Writes amounts the way that an item's row asks for.</summary>
public static class ItemUtils
{
    public static string GetStyleNum(DRItem item, int num) => (ItemShowStype)item.Style switch
    {
        ItemShowStype.Add => $"+{num}",
        ItemShowStype.Mult => $"x{num}",
        ItemShowStype.Step when item.Id is Constant.Item.Moves3 or Constant.Item.Moves5 => $"{(item.Id == Constant.Item.Moves3 ? 3 : 5)} moves",
        ItemShowStype.Time => GetDurationTxt(num),
        ItemShowStype.Empty => $"{num}",
        _ => "",
    };

    /// <summary>On a banner there is no plus sign.</summary>
    public static string GetBannerStyleNum(DRItem item, int num) => item.Style == (int)ItemShowStype.Add ? $"{num}" : GetStyleNum(item, num);

    /// <summary>"1h30min", "1h", "59min" or "0min".</summary>
    public static string GetDurationTxt(int seconds) => Math.DivRem(seconds / 60, 60) switch
    {
        ( <= 0, var minutes) => $"{minutes}min",
        (var hours, 0) => $"{hours}h",
        var (hours, minutes) => $"{hours}h{minutes}min",
    };
}
