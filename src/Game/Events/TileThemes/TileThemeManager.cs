/*
 * Owns the two catalogues, themes and backgrounds, through which cells, panels and dialogs read
 * and change the looks. Until Init runs both lists are empty, and IsOpen, which dialogs and
 * buttons ask before they promise a look, is false. Selecting, buying and collecting pass to the
 * lists, which store the result and raise their events.
 */
using static LumoGame.TileThemeType;

namespace LumoGame;

public enum TileThemeType { Use, Seletct, Collect, Vip, ComeingSoon, Lock, Gift, Diamond }

public enum TileThemeEnum { Wedding, Luxury, Background }

/// <summary>The looks of pieces and boards. The catalogue is closed: the start does not load it.</summary>
public sealed class TileThemeManager : Singleton<TileThemeManager>
{
    public const int TileMAX = 24, luckyspinId = 2, VipId = 4;

    private const int Price = 1000;
    private const string FirstOpenKey = "TileThemeFirstOpen", RedStateKey = "TileThemeRedState";
    private const string RedTimeKey = "TileThemeRedDotTime";

    private readonly TileCatalogue<TileThemeData> themes = new("Tile_Theme_KEY", Constant.Event.UpdateTileTheme);
    private readonly TileCatalogue<TileThemeBgData> backgrounds =
        new("Tile_Theme_bG_KEY", Constant.Event.UpdateTileThemeBg);

    public sealed class TileThemeData : TileCatalogueEntry
    {
        public int collectNum;
    }

    public sealed class TileThemeBgData : TileCatalogueEntry
    {
        public int unlockRoldId, giftId, leftGiftId, rightGiftId;
    }

    /// <summary>Tells the lucky wheel to give no pieces of a theme.</summary>
    public bool FullTile => true;

    /// <summary>Only then does anybody get new looks, and only then may they be promised.</summary>
    public bool IsOpen => themes.Entries.Count > 0;

    public int SelectId => themes.SelectId;

    public int SelectBgId => backgrounds.SelectId;

    public IReadOnlyList<TileThemeData> TileThemeDatas => themes.Entries;

    public IReadOnlyList<TileThemeBgData> TileThemeBgDatas => backgrounds.Entries;

    private TileThemeData? Collectable => themes.Find(luckyspinId);

    public void Init()
    {
        // Positions, not ids, set the order of the entries: the themes run 1, 2, 4, 5, 3.
        themes.Load(
        [
            new() { id = 1, tileThemeType = Seletct, pos = 1 },
            new() { id = luckyspinId, tileThemeType = Collect, pos = 2 },
            new() { id = 3, tileThemeType = ComeingSoon, pos = 100 },
            new() { id = VipId, tileThemeType = Vip, pos = 3 },
            new() { id = 5, tileThemeType = Diamond, pos = 4, price = Price },
        ]);
        // Ids 2 to 5 take positions 4 to 7, behind the gifts at 2 and 3, so the order is 1, 6, 7,
        // 2, 3, 4, 5.
        backgrounds.Load(
        [
            new() { id = 1, tileThemeType = Seletct, pos = 1 },
            .. from id in Enumerable.Range(2, 4)
               select new TileThemeBgData { id = id, tileThemeType = Diamond, pos = id + 2, price = Price },
            new() { id = 6, tileThemeType = Gift, pos = 2, giftId = 1, leftGiftId = 29, rightGiftId = 30 },
            new() { id = 7, tileThemeType = Gift, pos = 3, giftId = 2, leftGiftId = 31, rightGiftId = 32 },
        ]);
        MarkNewDay();
    }

    public void SelectItem(int id) => themes.Select(id);

    public void SelectItemBg(int id) => backgrounds.Select(id);

    public void BuyItem(int id) => themes.Buy(id);

    public void BuyItemBg(int id) => backgrounds.Buy(id);

    /// <summary>
    /// From 20 pieces, a gain of 5 makes 25, which reaches TileMAX and turns Collect into Use. The
    /// type test keeps a theme that is already selected from falling back to Use.
    /// </summary>
    public void CollectTile(int num)
    {
        if (Collectable is not { } theme) return;
        theme.collectNum += num;
        if (theme is { collectNum: >= TileMAX, tileThemeType: Collect }) theme.tileThemeType = Use;
        themes.Save();
    }

    /// <summary>
    /// Without a loaded theme this reads 24/24, as if nothing were left to collect.
    /// </summary>
    public string TileStr() => $"{Collectable?.collectNum ?? TileMAX}/{TileMAX}";

    public int GetRewarId() => Collectable?.collectNum ?? 0;

    /// <summary>
    /// The subtraction binds before the ??, so without a theme the result is 0 and not 24; with 10
    /// pieces it is 14.
    /// </summary>
    public int NoGainNum() => TileMAX - Collectable?.collectNum ?? 0;

    public void ResumeTile()
    {
        if (themes.Find(VipId) is not { } theme) return;
        theme.tileThemeType = Vip;
        themes.SelectId = 1;
        themes.Save();
    }

    /// <summary>
    /// Raises the red state once a day. A missing or unreadable stamp counts as another day, so the
    /// first run raises it too.
    /// </summary>
    private static void MarkNewDay()
    {
        var settings = GameEntry.Setting;
        settings.SetBool(FirstOpenKey, true);
        if (uint.TryParse(settings.GetString(RedTimeKey), out var last)
            && TimeUtils.IsToday(TimeUtils.GetDateTime(last))) return;
        settings.SetBool(RedStateKey, true);
        settings.SetString(RedTimeKey, $"{TimeUtils.GetTimeStamp(true)}");
    }
}
