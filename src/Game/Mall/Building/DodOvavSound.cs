/*
 * Plays the mall's sounds by number and decides which background music is heard. The music hangs
 * on two flags kept per game: SetMallTabActive compares its arguments with them, then starts the
 * mall's music or goes back to the one MainController remembers. PrepareForMatchEntry clears both
 * flags, so that the next time the tab is chosen counts as a change and the music starts again.
 */
namespace LumoGame;

/// <summary>The mall's sounds by their numbers, and its music, which plays as long as its tab is chosen.</summary>
public static class DodOvavSound
{
    public const int MallBgm = 1012, RewardPresentation = 3009, GuideDecorationAppear = 3017,
        GuideDecorationPlaced = 3018, CleanFloor = 3116,
        ComingSoonHelp = 3117, ProductFly = 3118, ProductEnterWarehouse = 3119, FloorRibbonCutting = 3120,
        StreetTraffic = 3121,
        ManagerTalkFirst = 3122, ManagerTalkSecond = 3123, BossTalkFirst = 3124, BossTalkSecond = 3125,
        GuidePaperAppears = 3126,
        GuideRewardPopup = 3127, BeautyMergeEntry = 3128, BurgerMergeEntry = 3129, JewelryMergeEntry = 3130,
        FloorDropImpact = 3131,
        ProsperityUpgrade = 3132, OrderCarEnter = 3133, OrderCarExit = 3134, OrderGateOpen = 3135,
        OrderGateClose = 3136,
        SpecialNpcEntryHighlight = 3138, CandyMergeEntry = 3143, FloristMergeEntry = 3144, SushiMergeEntry = 3145;

    // What sounds alike has one number.
    public const int SpecialNpcEntryCarEnter = OrderCarEnter, SpecialNpcEntryCarExit = OrderCarExit,
        CoinUnlockGateOpen = OrderGateOpen;

    private static readonly PerGame<TabMusic> tab = new(static () => new TabMusic());

    private sealed class TabMusic
    {
        public bool IsMallTabActive, IsMallBgmEnabled;
    }

    public static void Play(int soundId) => GameEntry.Sound.PlaySound(soundId);

    /// <summary>The hub's tab has changed.</summary>
    public static void SetMallTabActive(bool active, bool isMallUnlocked)
    {
        // Set before the early return below, so the rooms' sound follows every call, even one that
        // leaves the music alone.
        MixAndMatchSkinBaseManager.SetRoomAudioSuppressed(active);
        var now = tab.Value;
        // An inactive tab ignores the unlock state. An active one does not: unlocking the mall
        // while its tab is open starts the music.
        if (now.IsMallTabActive == active && (!active || now.IsMallBgmEnabled == isMallUnlocked)) return;
        // Read before the flags change. Leaving a mall that was still locked leaves the running
        // music untouched, because the mall had not replaced it.
        var played = now.IsMallBgmEnabled;
        now.IsMallTabActive = active;
        now.IsMallBgmEnabled = active && isMallUnlocked;
        if (now.IsMallBgmEnabled) GameEntry.Sound.PlayMusic(MallBgm);
        else if (played) RestoreHomeBgm();
    }

    public static void RestoreHomeBgm()
    {
        // Without a remembered number there is silence, or the mall's music would play on.
        if (MainController.CurrentPlayingMusicID > 0) GameEntry.Sound.PlayMusic(MainController.CurrentPlayingMusicID);
        else GameEntry.Sound.StopMusic();
    }

    /// <summary>A level is about to start from the mall, with a music of its own.</summary>
    public static void PrepareForMatchEntry()
    {
        tab.Value.IsMallTabActive = false;
        tab.Value.IsMallBgmEnabled = false;
        MixAndMatchSkinBaseManager.SetRoomAudioSuppressed(false);
    }

    /// <summary>What is heard on the way into a store; the reception is quiet.</summary>
    public static void PlayMergeEntry(DRDodOvavFloor? floor)
    {
        if (EntryOf(floor?.AssetPrefix) is { } sound) Play(sound);
    }

    /// <summary>
    /// Case does not matter: "Bakery" gives 3129, as "burger" does. Null or an unlisted prefix
    /// gives null, and PlayMergeEntry then stays silent.
    /// </summary>
    public static int? EntryOf(string? assetPrefix) => assetPrefix?.ToUpperInvariant() switch
    {
        "BEAUTY" => BeautyMergeEntry,
        "BURGER" or "BAKERY" => BurgerMergeEntry,
        "JEWELRY" => JewelryMergeEntry,
        "CANDY" or "TOYS" => CandyMergeEntry,
        "FLORIST" => FloristMergeEntry,
        "SUSHI" or "DRESSES" or "SHOES" or "HATS" => SushiMergeEntry,
        _ => null,
    };
}
