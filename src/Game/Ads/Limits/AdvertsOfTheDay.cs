/*
 * Hands the BeginAnew hook of EachDay on to AdManager's BeginDay.
 */
namespace LumoGame;

public sealed class AdvertsOfTheDay() : EachDay("Ad_Shown_Record_Date")
{
    protected override void BeginAnew() => AdManager.Instance.BeginDay();
}
