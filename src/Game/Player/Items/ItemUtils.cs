namespace LumoGame;

/// <summary>Writes amounts the way that an item's row asks for.</summary>
public static class ItemUtils
{
    private const string TextMoves3 = "510013", TextMoves5 = "510014";

    public static string GetStyleNum(DRItem item, int num) => item.GetItemShowStype() switch
    {
        ItemShowStype.Add => num.Gained(),
        ItemShowStype.Mult => num.Times(),
        ItemShowStype.Step when item.Id == Constant.Item.Moves3 => TextMoves3.ToLocalizedString(3),
        ItemShowStype.Step when item.Id == Constant.Item.Moves5 => TextMoves5.ToLocalizedString(5),
        ItemShowStype.Time => GetDurationTxt(num),
        ItemShowStype.Empty => $"{num}",
        _ => "",
    };

    /// <summary>On a banner there is no plus sign.</summary>
    public static string GetBannerStyleNum(DRItem item, int num) =>
        item.GetItemShowStype() == ItemShowStype.Add ? $"{num}" : GetStyleNum(item, num);

    /// <summary>"1h30min", "1h", "59min" or "0min"; a time below a minute is written as nothing.</summary>
    public static string GetDurationTxt(int seconds) => Math.DivRem(seconds / 60, 60) switch
    {
        (0, 0) when seconds > 0 => "",
        ( <= 0, var minutes) => $"{minutes}min",
        (var hours, 0) => $"{hours}h",
        var (hours, minutes) => $"{hours}h{minutes}min",
    };
}
