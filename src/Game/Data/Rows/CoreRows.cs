namespace LumoGame;

/// <summary>A form: the group it opens in and how it gets on with others. Its id is also the id of its asset.</summary>
public sealed class DRUIForm : DataRow
{
    public string AssetName { get; private set; } = "";
    public string UIGroupName { get; private set; } = "";
    public int UIResolution { get; private set; }
    public bool AllowMultiInstance { get; private set; }
    public bool PauseCoveredUIForm { get; private set; }
    public bool Mutex { get; private set; }
    public bool IsAssetBundle { get; private set; }
}

/// <summary>A scene and the music that belongs to it.</summary>
public sealed class DRScene : DataRow
{
    public string AssetName { get; private set; } = "";

    /// <summary>Below 1 the scene is silent.</summary>
    public int BackgroundMusicId { get; private set; }
}

/// <summary>A sound or a tune, and how it is played.</summary>
public sealed class DRSound : DataRow
{
    /// <summary>The file's id in the asset table.</summary>
    public int AssetId { get; private set; }

    public string SoundGroup { get; private set; } = "";
    public float SpatialBlend { get; private set; }
    public float Time { get; private set; }
    public float Volume { get; private set; }
    public int Priority { get; private set; }
    public float MaxDistance { get; private set; }
    public float DopplerLevel { get; private set; }
    public float Pitch { get; private set; }
    public bool Loop { get; private set; }
}

/// <summary>How many levels passed on a day of play make a keen or a very keen player.</summary>
public sealed class DRUserLayer : DataRow
{
    public int Day { get; private set; }
    public int HardcorePassCount { get; private set; }
    public int TycoonPassCount { get; private set; }
}

/// <summary>One group of an experiment; the rows of an experiment share their Div.</summary>
public sealed class DRABExp : DataRow
{
    public string Div { get; private set; } = "";
    public int ExpGroup { get; private set; }
    public string Remark { get; private set; } = "";
    public string Desc { get; private set; } = "";
    public int OffLineiOS { get; private set; }

    /// <summary>The group that everybody is in; -1 leaves it to the test.</summary>
    public int OffLineAndroid { get; private set; }

    /// <summary>0 while the experiment does not run.</summary>
    public int RealExp { get; private set; }

    public string DivValue1 { get; private set; } = "";
    public string DivValue2 { get; private set; } = "";
    public string DivValue3 { get; private set; } = "";
    public string DivValue4 { get; private set; } = "";

    public int DivValueCount => CountNumbered();

    public string GetDivValue(int id) => ByNumber<string>(id);

    public string GetDivValueAt(int index) => ByPosition<string>(index);
}
