namespace MatchGame.Common;

/// <summary>Something of a feature that a candy carries.</summary>
public abstract class CandyRider : Component
{
    /// <summary>The candy goes, or becomes another.</summary>
    public abstract void Release();

    public abstract void RefreshSorting();
}

public partial class Candy
{
    public Image? holidyRender;

    public HolidayGiftType holidyGift { get; set; }

    /// <summary>What a feature has put on it. It stays with the candy, and hides between its uses.</summary>
    public CandyRider? Rider { get; set; }

    private HolidayGift? GiftHandler => holidyGift == HolidayGiftType.None ? null : scene.holidayGift;

    public void InitHolidayGift(HolidayGiftType holidayGift)
    {
        holidyGift = holidayGift;
        if (holidayGift != HolidayGiftType.None && holidyRender.Alive()) holidyRender.Node.Active = true;
    }

    public void OnDestroyCandy()
    {
        if (!holidyRender.Alive() || GiftHandler is not { } gifts) return;
        gifts.OnGiftCollected(this);
        holidyGift = HolidayGiftType.None;
    }

    public override void OnDeSpawn()
    {
        ReleaseRider();
        GiftHandler?.OnCandyReplace();
        holidyGift = HolidayGiftType.None;
        if (holidyRender.Alive()) holidyRender.Node.Active = false;
    }

    private void ReleaseRider()
    {
        if (Rider.Alive()) Rider.Release();
    }

    private void SortAttachments(int order)
    {
        if (holidyRender.Alive()) holidyRender.Order = order + 1;
        if (Rider.Alive()) Rider.RefreshSorting();
    }
}
