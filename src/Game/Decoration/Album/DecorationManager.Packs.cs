namespace LumoGame;

/// <summary>A page that was completed or, without one, the whole volume.</summary>
public sealed record FinishParam(Volume Volume, Theme? Theme)
{
    public List<RewardItem> Rewards => ItemManager.String2RewardList(Theme?.themeRewards ?? Volume.volumeRewards);
}

/// <summary>
/// What a pack has brought, and how stars and volume stood before. All of it is in the album already.
/// </summary>
public sealed record OpenedPack(DRCardPack Pack, Volume Volume, int CardsBefore, int StarsBefore)
{
    public List<Card> Cards { get; } = [];

    public List<FinishParam> Finished { get; } = [];
}

public sealed partial class DecorationManager
{
    public const int ThreeStarPackPrice = 100, FourStarPackPrice = 250, FiveStarPackPrice = 500;

    private const string VolumeSource = "盲盒系列奖励", ThemeSource = "盲盒主题奖励";

    private Action? afterPacks;

    public bool HasUnopenedPack => Data.unopenedPacks.Count > 0;

    /// <summary>Packs that came before the album's level, as in the season pass's boxes, are kept until then.</summary>
    public bool HasPackToOffer => HasUnopenedPack && (Data.isUnLock || ItemManager.ShowsPacks);

    public bool CheckHaveCardPack(List<RewardItem>? rewardItems) => rewardItems?.Exists(item => item.IsPack()) == true;

    /// <summary>Where granted packs go. They wait in the record until the player sees them opened.</summary>
    public void AddPacks(CardPackType type, int count) =>
        record.Change(data => data.unopenedPacks.AddRange(Enumerable.Repeat(type, Math.Max(0, count))));

    /// <summary>
    /// For rewards that were granted: if packs are among them, opens those that wait. It grants nothing, so a second
    /// call does no harm. The callback comes when the opening has closed, or at once.
    /// </summary>
    public void CheckShowPackReward(List<RewardItem>? rewardItems, float delay = 0, Action? callback = null)
    {
        if (!CheckHaveCardPack(rewardItems)) callback?.Invoke();
        else if (delay > 0) After(delay, () => ShowUnopenedPacks(callback));
        else ShowUnopenedPacks(callback);
    }

    public void ShowUnopenedPacks(Action? callback = null)
    {
        if (GameEntry.UI.HasUIForm(UIFormType.DecorationPackRewardDialog)) afterPacks += callback;
        else if (!HasUnopenedPack) callback?.Invoke();
        else
        {
            afterPacks = callback;
            UnlockDecoration();
            if (GameEntry.UI.OpenUIForm(UIFormType.DecorationPackRewardDialog) is null) OnPacksShown();
        }
    }

    public void OfferNewVolume()
    {
        if (changeVolume && IsDecorationUnLock() && !TileEntryManager.InTileGame)
            GameEntry.UI.OpenUIForm(UIFormType.DecorationStartDialog);
    }

    public static DRCardPack? GetCardPack(CardPackType cardPackType) =>
        GameEntry.DataTable.Row<DRCardPack>((int)cardPackType);

    public bool TryBuyPack(CardPackType type, int price)
    {
        if (Data.starsCount < price) return false;
        ReduceStarsCount(price);
        AddPacks(type, 1);
        return true;
    }

    /// <summary>Draws the oldest pack and grants what it completes. None if no pack waits.</summary>
    public OpenedPack? OpenNextPack()
    {
        while (Data.unopenedPacks is [var type, ..] && GetCollectingVolume() is { CardCount: > 0 } volume)
        {
            record.Change(data => data.unopenedPacks.RemoveAt(0));
            if (GetCardPack(type) is { } pack) return DrawCard(pack, volume);
            Log.Error($"There is no card pack {type}.");
        }
        return null;
    }

    /// <summary>
    /// Puts a card of the volume that is being collected into the album, and grants what that completes.
    /// </summary>
    internal List<FinishParam> SetCardCollected(Card card)
    {
        var volume = GetCollectingVolume()!;
        var theme = volume.themes.First(page => page.cards.Contains(card));
        card.isCollected = true;
        List<FinishParam> finished = [];
        if (theme.HasCollectCompleted) finished.Add(GetThemeRewards(volume, theme));
        if (volume.HasCollectedCompleted) finished.Add(GetVolumeRewards(volume));
        RefreshCollectingVolumesState();
        Save();
        return finished;
    }

    internal void OnPacksShown()
    {
        var waiting = afterPacks;
        afterPacks = null;
        CheckReDotData();
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateDecorationVolume);
        waiting?.Invoke();
        // On the way home from a level, the hub's popups come first and end with this.
        if (!isExitFromLevel) OfferNewVolume();
    }

    private OpenedPack DrawCard(DRCardPack pack, Volume volume)
    {
        var opened = new OpenedPack(pack, volume, GetCollectingVolumeCollectedCount(), Data.starsCount);
        var draw = new CardDraw(Data, App.Current.Rules);
        for (var index = 0; index < pack.Number; index++)
        {
            // A card may complete the volume, and the rest of the pack goes to the next.
            var card = draw.Pick(GetCollectingVolumeCards(), pack, index);
            if (card.isNewCard) opened.Finished.AddRange(SetCardCollected(card));
            else AddStarsCount(CardDraw.GetCardDecomposedStarCount(card));
            opened.Cards.Add(card.Clone());
        }
        if (opened.Cards.Exists(card => card.isNewCard)) SetNewCardRedDot();
        return opened;
    }

    private static FinishParam GetThemeRewards(Volume volume, Theme theme)
    {
        TLog.Pack_theme_finish(theme.themeId);
        return Grant(new(volume, theme), ThemeSource);
    }

    private static FinishParam GetVolumeRewards(Volume volume)
    {
        TLog.Pack_volume_finish(volume.volumeId);
        foreach (var look in volume.TownletSkinIds) TownletManager.Instance.UnlockTheme(look);
        return Grant(new(volume, null), VolumeSource);
    }

    private static FinishParam Grant(FinishParam finish, string source)
    {
        ItemManager.Instance.GetRewards(finish.Rewards, source);
        return finish;
    }
}
