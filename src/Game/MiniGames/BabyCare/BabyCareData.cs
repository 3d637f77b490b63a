namespace LumoGame;

/// <summary>One turn of baby care. What it holds stays until the next one starts.</summary>
public sealed class BabyCareData
{
    public int version = 1;

    /// <summary>Ticks of the local clock; 0 while no turn runs.</summary>
    public long startTime;

    public bool isParticipate;
    public int hammerCount;

    /// <summary>0 until the player joins; the last stage is the finished state.</summary>
    public int currentStage;

    public List<BabyCareStageData> stages = [];

    /// <summary>All cases were packed before the time was over.</summary>
    public bool isEarly;

    public bool IsSound() =>
        hammerCount >= 0 && currentStage >= (isParticipate ? 1 : 0) && currentStage <= stages?.Count
        && stages.Index().All(entry => entry.Item?.stage == entry.Index + 1 && entry.Item.IsSound());
}

/// <summary>A thing that lies under the covers.</summary>
public sealed class BabyCarePropData
{
    public int version = 1, id, propId;
    public string image = "";

    /// <summary>Its lower left cell.</summary>
    public Cell position;

    public int sizeW, sizeH, typeId;
    public bool hasCollected;

    public static BabyCarePropData Create(DRBabyCareProps row, int id) =>
        new()
        {
            id = id, propId = row.PropId, image = row.Img, sizeW = row.SizeW, sizeH = row.SizeH, typeId = row.Type
        };

    public Sprite? GetSprite() => App.Current.Sprites.Find($"art/offers/things/{image}");
}
