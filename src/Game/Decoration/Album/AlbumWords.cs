/*
 * Drives the album from outside its screens, to set up a state or to play through one. The
 * situation words write the saved data directly and grant no rewards, while finishing the volume
 * and giving packs go through the same manager calls as play and do grant them. A script that
 * gives packs can then call the opening act until it reports that none is left.
 */
namespace LumoGame;

/// <summary>What situations, scripts and the console can do with the album.</summary>
internal static class AlbumWords
{
    private static readonly string[] WaysOn = ["SkipDrawCardButton", "TapToGet", "FinishGetButton"];

    private static DecorationManager Album => DecorationManager.Instance;

    /// <summary>
    /// Clears both introduction flags unless the situation asks for them. The changeVolume setter
    /// only sets the field, so it comes before RefreshFirstOpen, which changes the record.
    /// </summary>
    [Settled]
    private static void SkipIntroductions(Situation situation)
    {
        if (situation.Says("album-guide")) return;
        Album.changeVolume = false;
        Album.RefreshFirstOpen();
    }

    [SituationWord("album-guide", "the album introduces itself and its volume")]
    private static void Introduce()
    {
        Album.changeVolume = true;
        Album.Data.isFirstOpen = true;
        Album.Save();
    }

    [SituationWord("album", "the album is open and holds so many cards, spread over its pages")]
    private static void Fill(int cards = 0)
    {
        Album.UnlockDecoration();
        // Volumes fill one after the other, but within one the cards come in a fixed, scattered
        // order: card 10 sorts at 370 % 101 = 67 and card 11 at 407 % 101 = 3. Cards collected
        // earlier count towards the number too.
        var all =
            Album.Data.Volumes.SelectMany(volume => volume.GetVolumeAllCard().OrderBy(card => card.cardId * 37 % 101));
        foreach (var card in all.Take(cards)) card.isCollected = card.isFirstDisplay = true;
        var introduce = Album.changeVolume;
        // One Init moves on by at most one full volume, so it runs once for each. The list is
        // copied because Init changes the lists behind Volumes, and the flag is put back because
        // moving on sets it.
        foreach (var _ in Album.Data.Volumes.ToList()) Album.Init();
        Album.changeVolume = introduce;
    }

    [SituationWord("stars", "the album's stars, exactly so many")]
    [Command("stars", "Set stars", DebugDialog.DecorationGroup)]
    private static void SetStars(int count)
    {
        Album.Data.starsCount = Math.Max(0, count);
        Album.Save();
    }

    [Command("album-finish", "Finish the volume", DebugDialog.DecorationGroup)]
    private static void FinishVolume()
    {
        // The cards are listed once, so the loop stays with this volume even though its last card
        // makes the next one current.
        foreach (var card in Album.GetCollectingVolumeCards().Where(card => !card.isCollected))
            Album.SetCardCollected(card);
    }

    [Command("pack-2", "Two-star pack", DebugDialog.DecorationGroup, Closes = true)]
    private static void GiveNormal() => GivePacks([(int)CardPackType.Normal]);

    [Command("pack-3", "Three-star pack", DebugDialog.DecorationGroup, Closes = true)]
    private static void GiveSilver() => GivePacks([(int)CardPackType.Silver]);

    [Command("pack-4", "Four-star pack", DebugDialog.DecorationGroup, Closes = true)]
    private static void GiveGold() => GivePacks([(int)CardPackType.Gold]);

    [Command("pack-5", "Five-star pack", DebugDialog.DecorationGroup, Closes = true)]
    private static void GiveRadiant() => GivePacks([(int)CardPackType.Radiant]);

    [Command("album-clear", "Clear data", DebugDialog.DecorationGroup, Deletes = true)]
    private static void Clear()
    {
        Album.Clear();
        TileThemeDialog.Instance?.SelectDecorationTab();
    }

    [Act("packs", "grants card packs and hands them over: 3001 3004")]
    private static void GivePacks(int[] ids)
    {
        List<RewardItem> packs = [.. ids.Select(id => new RewardItem(id, 1))];
        // This call grants the packs; the next only opens what waits.
        ItemManager.Instance.GetRewards(packs, nameof(Situation));
        Album.CheckShowPackReward(packs);
    }

    [Act("open-packs", "waits for the opening of the card packs that were granted, if any, and taps it away")]
    private static bool OpenPacks(Script script)
    {
        // True only when the dialog is closed and no pack waits. While it is open, a call tries at
        // most one tap and answers false.
        if (GameEntry.UI.GetUIForm(UIFormType.DecorationPackRewardDialog) is not { } form)
            return !Album.HasUnopenedPack;
        if (form.Node.FindAll<Button>().FirstOrDefault(button => WaysOn.Contains(button.Node.Name)) is { } next)
            script.TryTap(next.Node);
        return false;
    }
}
