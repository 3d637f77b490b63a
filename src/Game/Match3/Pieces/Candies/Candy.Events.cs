namespace MatchGame.Common;

public partial class Candy
{
    public Image? holidyRender;

    public HolidayGiftType holidyGift { get; set; }

    /// <summary>The mall customer who sits on it.</summary>
    public DodOvavLevelNpcStamp? LevelNpcStamp { get; internal set; }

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
        ReleaseStamp();
        GiftHandler?.OnCandyReplace();
        holidyGift = HolidayGiftType.None;
        if (holidyRender.Alive()) holidyRender.Node.Active = false;
    }

    private void ReleaseStamp()
    {
        if (LevelNpcStamp.Alive()) LevelNpcStamp.Release();
    }

    private void SortAttachments(int order)
    {
        if (holidyRender.Alive()) holidyRender.Order = order + 1;
        if (LevelNpcStamp.Alive()) LevelNpcStamp.RefreshSorting();
    }
}
