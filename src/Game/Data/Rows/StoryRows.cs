namespace LumoGame;

/// <summary>What a chapter asks for: what it changes, what it costs and how it plays.</summary>
public sealed class DRTasks : DataRow
{
    public int[] SkinsArr { get; private set; } = [];
    public int SceneType { get; private set; }
    public int Type { get; private set; }
    public int UnlockCost { get; private set; }
    public string Name { get; private set; } = "";

    /// <summary>-1 shows the name as written.</summary>
    public int NameLocalID { get; private set; }

    public string SpriteName { get; private set; } = "";
    public Vector3 SpritePosition { get; private set; }

    /// <summary>1 as drawn, 2 mirrored, 3 and 4 turned; others by the side of the picture.</summary>
    public int ReSelectArrowDirection { get; private set; }

    public string TaskListSprite { get; private set; } = "";
    public int TaskType { get; private set; }
    public string AnimationName { get; private set; } = "";
    public string AnimationSkinPath { get; private set; } = "";

    /// <summary>The look that costs diamonds; 0 picks one, below 0 none does.</summary>
    public int IAPLockID { get; private set; }

    public string AnimationSkinPath2 { get; private set; } = "";
    public string AnimationSkinPath3 { get; private set; } = "";
    public int UnlockTaskDiamondSmall { get; private set; }
    public string UnlockTaskTitle { get; private set; } = "";
    public string UnlockTaskContent { get; private set; } = "";
    public string UnlockTaskSpriteName { get; private set; } = "";
    public string TaskFeedBack0 { get; private set; } = "";
    public int TaskFeedBackLocalID0 { get; private set; }
    public string TaskFeedBack1 { get; private set; } = "";
    public int TaskFeedBackLocalID1 { get; private set; }
    public string TaskFeedBack2 { get; private set; } = "";
    public int TaskFeedBackLocalID2 { get; private set; }
    public string TaskFeedBack3 { get; private set; } = "";
    public int TaskFeedBackLocalID3 { get; private set; }
    public string FeedBackIcon { get; private set; } = "";
    public bool FeedBackUnderTake { get; private set; }
    public bool HideInHomeRightBar { get; private set; }
    public Vector3 TaskCameraPos { get; private set; }
    public int TaskSound { get; private set; }
    public int SpecialSkeletonId { get; private set; }
    public int DryMachinePrefabID { get; private set; }
    public Vector3 DryMachinePos { get; private set; }
    public string DryMachineSkinPath { get; private set; } = "";
    public int UnlockCost1 { get; private set; }
    public int UnlockCost2 { get; private set; }
    public int UnlockCost3 { get; private set; }

    public int AnimationSkinPathCount => CountNumbered();

    public string GetAnimationSkinPath(int id) => ByNumber<string>(id);

    public string GetAnimationSkinPathAt(int index) => ByPosition<string>(index);

    public int TaskFeedBackCount => CountNumbered();

    public string GetTaskFeedBack(int id) => ByNumber<string>(id);

    public string GetTaskFeedBackAt(int index) => ByPosition<string>(index);

    public int TaskFeedBackLocalIDCount => CountNumbered();

    public int GetTaskFeedBackLocalID(int id) => ByNumber<int>(id);

    public int GetTaskFeedBackLocalIDAt(int index) => ByPosition<int>(index);

    public int UnlockCostCount => CountNumbered();

    public int GetUnlockCost(int id) => ByNumber<int>(id);

    public int GetUnlockCostAt(int index) => ByPosition<int>(index);

    /// <summary>A copy that is played in another way, for trying out kinds that no chapter has.</summary>
    internal DRTasks OfKind(int kind)
    {
        var copy = (DRTasks)MemberwiseClone();
        copy.TaskType = kind;
        return copy;
    }
}

/// <summary>A chapter: its tasks, its scenes and its place in a line.</summary>
public sealed class DRStoryTaskDB : DataRow
{
    public string ChapterFilePath { get; private set; } = "";
    public string StoryAssetsPath { get; private set; } = "";
    public int LineID { get; private set; }
    public int LineSequence { get; private set; }
}

/// <summary>The order of the chapters.</summary>
public sealed class DRStoryLine : DataRow
{
    public string StoryLine { get; private set; } = "";
    public string ExpDiv { get; private set; } = "";
    public int KeyValue { get; private set; }
}

/// <summary>What a part of the story loads besides its chapter. No chapter needs such a table so far.</summary>
[StandsReady]
public sealed class DRStoryPartAssets : DataRow
{
    public string StoryAssetsPath { get; private set; } = "";
}
