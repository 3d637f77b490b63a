/*
 * Holds the four skins of the table and shows them over a base skin. They come from a character as
 * a whole, or are replaced one by one as the dialog tries a choice, which also saves them.
 */
using static LumoGame.DressUpManager.DinnerProcessType;

namespace LumoGame;

/// <summary>Lays the table of the dinner.</summary>
public sealed class BookDinnerSkeletonManager : TaskSkeletonManager
{
    private const string BaseSkin = "dinnerdinner-base", UsualPlace = "scenes/scenes2-1";

    private string[] skins = [UsualPlace, "", "", ""];

    public void ResetLastSkin() => SetTestSkin(Saved);

    public void SetTestSkin(CharacterModel model) => skins =
    [
        string.IsNullOrEmpty(model.DinnerScenesSkin) ? UsualPlace : model.DinnerScenesSkin,
        model.DinnerRoseSkin, model.DinnerWineSkin, model.DinnerCandleSkin,
    ];

    public void UpdateSkin() => Show([BaseSkin, .. skins]);

    /// <summary>Saves one part of the dinner, and shows it.</summary>
    public void UpdateSkin(DinnerProcessType type, string skinPath)
    {
        // The type becomes an index below, so a step that is no single part, or unknown, is
        // dropped before anything is saved.
        if (type is < DinnerProcessTypeDinner or > DinnerProcessTypeCandle) return;
        Player.SetDinnerSkinPath((int)type, skinPath);
        // The index is the distance from the first part, so the order in SetTestSkin must follow
        // the enum.
        skins[type - DinnerProcessTypeDinner] = skinPath;
        UpdateSkin();
    }

    protected override void OnStarted()
    {
        // In story mode the skins set beforehand stay.
        if (!isStoryMode) ResetLastSkin();
        UpdateSkin();
    }
}
