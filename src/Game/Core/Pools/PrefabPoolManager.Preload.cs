namespace LumoGame;

public sealed partial class PrefabPoolManager
{
    private const int UsualCharacter = 6001;

    /// <summary>
    /// Loads a chapter's main character, and on request puts it, still hidden, into the main place.
    /// False when the chapter has no tasks yet: then nothing is loaded, and nobody called back.
    /// </summary>
    public bool PreloadCharacData(int ChapterID, LoadCallbacks? callbacks, bool setNowAsset = false)
    {
        if (DressUpHelper.LoadChapter(ChapterID) is not { } chapter) return false;
        var assetId = GameEntry.DataTable.Row<DRCharacters>(chapter.characterID) is { PrefabID: > 0 } row
            ? row.PrefabID
            : UsualCharacter;
        if (setNowAsset)
            callbacks = new LoadCallbacks((_, asset, _, _) =>
            {
                if (main.AssetId == assetId && main.Object.Alive()) return;
                Place(main, assetId, (Node)asset);
                main.Object!.Active = false;
            });
        var template = AssetUtility.GetAsset(characterPathDic.GetValueOrDefault(assetId, "") + ".prefab");
        GameEntry.Resource.LoadAsset(template, Constant.AssetPriority.ActorAsset, callbacks);
        return true;
    }

    /// <summary>False when the chapter has no story: then nothing is loaded.</summary>
    public bool PreloadStoryPartAsset(int ChapterID, LoadCallbacks? callback)
    {
        if (StoryLineManager.GetStoryPart(ChapterID) is not { } part) return false;
        GameEntry.Resource.LoadAsset(AssetUtility.GetAsset(part.StoryAssetsPath), callback);
        return true;
    }
}
