/*
 * Stores how the current character looks: the skin of each dinner and pumpkin step, the chosen
 * types and the lists of special skins. Everything goes through Current, which looks up
 * Model.CurrentCharacter at each access, so after a change of character all later calls work on
 * the new one. Single values are set through Change, while additions to the lists go through
 * AddOnce, which saves only if the item was not there yet.
 */
namespace LumoGame;

public sealed partial class UserProxy
{
    /// <summary>
    /// Dinner and pumpkin steps are numbered apart: 3 is the wine in SetDinnerSkinPath but the
    /// carving in SetPumpkinSkinPath.
    /// </summary>
    private const int DinnerScene = 1, DinnerRose = 2, DinnerWine = 3, DinnerCandle = 4, PumpkinCarve = 3,
        PumpkinLight = 4;

    private CharacterModel Current => Model.CurrentCharacter;

    public string GetDinnerSkinPath(int processType) => processType switch
    {
        DinnerScene => Current.DinnerScenesSkin,
        DinnerRose => Current.DinnerRoseSkin,
        DinnerWine => Current.DinnerWineSkin,
        DinnerCandle => Current.DinnerCandleSkin,
        _ => "",
    };

    public void SetDinnerSkinPath(int processType, string path)
    {
        if (processType == DinnerScene) Current.DinnerScenesSkin = path;
        else if (processType == DinnerRose) Current.DinnerRoseSkin = path;
        else if (processType == DinnerWine) Current.DinnerWineSkin = path;
        else if (processType == DinnerCandle) Current.DinnerCandleSkin = path;
        // Reached for an unknown step too, which saves the record without changing a skin.
        Save();
    }

    public void SetPumpkinSkinPath(int processType, string path)
    {
        if (processType == PumpkinCarve) Current.pumkinShapeSkin = path;
        else if (processType == PumpkinLight) Current.pumkinLightSkin = path;
        Save();
    }

    public void SetRestaurantType(int type) => Change(_ => Current.RestaurantType = type);

    public void SetPumkinShapeType(int type) => Change(_ => Current.pumkinShapeType = type);

    public void SetBackgroundName(string name) => Change(_ => Current.backgroundName = name);

    public void SetChooseDressType(int type) => Change(_ => Current.dressChooseType = type);

    public void SetDyeDressType(int type) => Change(_ => Current.dressDyeType = type);

    public void SetFabricType(int type) => Change(_ => Current.dressFabricType = type);

    public void AddSpecialSkeletonSkin(string skin) => AddOnce(Current.cacheSpecialSkeletonSkinList, skin);

    public void RemoveSpecialSkeletonSkin(string skin) =>
        Change(_ => Current.cacheSpecialSkeletonSkinList.Remove(skin));

    public void AddSpecialClickSkeletonSkin(string skin) => AddOnce(Current.cacheSpecialClickSkeletonSkinList, skin);

    public void RemoveSpecialClickSkeletonSkin(string skin) =>
        Change(_ => Current.cacheSpecialClickSkeletonSkinList.Remove(skin));

    public void AddNeedToRemoveUnderTakeType(int type) => AddOnce(Current.needRemoveUnderTakeDressType, type);

    public void AddNeedToRemoveUnderTakeMakeUpType(int type) => AddOnce(Current.needRemoveUnderTakeMakeUpType, type);

    /// <summary>Turns the background of an old record into its restaurant.</summary>
    private void UpdateDinnerSkin()
    {
        // An empty name means there is nothing left to convert, so a second run keeps the
        // restaurant that the player has by then.
        if (string.IsNullOrEmpty(Current.backgroundName)) return;
        // "bg_dinner2" gives restaurant 3 and the scene skin "scenes/scenes2-3"; a name not listed
        // here gives 1.
        var restaurant = Current.backgroundName switch { "bg_dinner1" => 2, "bg_dinner2" => 3, _ => 1 };
        SetRestaurantType(restaurant);
        SetDinnerSkinPath(DinnerScene, $"scenes/scenes2-{restaurant}");
        // Cleared last, because the steps above save one by one: if the game ends between them,
        // the name is still there and the conversion runs again.
        SetBackgroundName("");
    }
}
