/*
 * Shows the hand with one nail skin, which is loaded from the saved character or replaced, and
 * then saved too, by UpdateSkin.
 */
namespace LumoGame;

/// <summary>A hand with the nails that were chosen.</summary>
public sealed class ManicureSkeletonManager : TaskSkeletonManager
{
    private const string Hand = "Hand";

    private string nailSkin = "";

    public void ResetLastSkin() => nailSkin = Saved.nailSkin;

    public void UpdateSkin(string skinPath)
    {
        // The conversion to SkinKind supplies the section and the type under which the skin is
        // saved.
        SkinKind nails = MakeUpType.MakeUpTypeNailArt;
        Player.SetSkinPath(Saved.characID, nails.Section, nails.Type, skinPath);
        Show([Hand, nailSkin = skinPath]);
    }

    protected override void OnStarted()
    {
        if (!isStoryMode) ResetLastSkin();
        Show([Hand, nailSkin]);
    }
}
