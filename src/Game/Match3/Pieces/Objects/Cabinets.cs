namespace MatchGame.Common;

/// <summary>An object whose goal counts the things on its shelves; it goes with the last of them.</summary>
public abstract class Cabinet : MultiTile
{
    public Image[] items = [];

    /// <summary>What is seen where an item is taken; a star stands for the name of its colour.</summary>
    public string itemEffect = "";

    protected void TakeItem(Image item, CandyColor? color = null)
    {
        scene.gameState.AddObstacle(Enum.Parse<ObstacleType>(brings!));
        scene.UpdateGoals();
        scene.fxPool[itemEffect.Replace("*", $"{color}")].Play(item.Node.WorldPosition);
        item.Node.Active = false;
    }

    protected sealed override void OnBroken()
    {
        Vanish();
        scene.ApplyGravity();
    }

    protected void ShowItems(Predicate<int> isLeft)
    {
        foreach (var (slot, item) in items.Index()) item.Node.Active = isLeft(slot);
    }
}

/// <summary>Loses its door first, and then a plate for each of its cells that an explosion reaches.</summary>
public sealed class Cupboard : Cabinet
{
    private const int MostHits = 4, MostHitsOfSuperBombs = 8;

    public Node door = null!;

    /// <summary>The door broke since the last fall settled.</summary>
    private bool doorBreaking;

    public int plateNum => Math.Min(currentLayer, Layers - 1);

    protected override void PostProcess() => Layers = ((CupboardData)BigObjData).plateNum + 1;

    protected override void UpdateUI()
    {
        door.Active = HitsTaken == 0;
        ShowItems(slot => slot < plateNum);
    }

    public override bool Admits(BlockHit hit) =>
        !doorBreaking && explosionIdList.Count < (scene.perks.SuperBombs ? MostHitsOfSuperBombs : MostHits);

    protected override void LoseLayer(BlockHit hit)
    {
        doorBreaking = HitsTaken == 1;
        if (doorBreaking) scene.fxPool["cupboardDoorBreakPool"].Play(Node.WorldPosition);
        else TakeItem(items[Math.Min(plateNum, items.Length - 1)]);
    }

    public override void OnGravityEnd()
    {
        base.OnGravityEnd();
        doorBreaking = false;
    }
}

/// <summary>
/// Gives up a glass to a direct hit, or to a group of its wine's colour, which changes with every move.
/// </summary>
public sealed class WineCoolerBigBlock : Cabinet
{
    /// <summary>The glasses, counted from 1, in the order in which they go.</summary>
    public int[] WineCupExplodeOrderArr = [];

    /// <summary>Shows the candy that it asks for.</summary>
    public Inlay badge = null!;

    private int colorIndex;

    public CandyColor? currentColor => Colors.Count > 0 ? Colors[colorIndex % Colors.Count] : null;

    private List<CandyColor> Colors => ((WineCoolerData)BigObjData).colors;

    /// <summary>One without colours keeps the blue that it is drawn in.</summary>
    private CandyColor ShownColor => currentColor ?? CandyColor.Blue;

    protected override void PostProcess()
    {
        Layers = WineCupExplodeOrderArr.Length;
        colorIndex = 0;
        if (Colors.Count == 0) Log.Error("酒柜颜色列表为空，请找关卡配置人员确认");
        for (var next = 1; next < Colors.Count; next++)
        {
            // Painted now, the colours to come are there when their turn is.
            Dye(Colors[next]);
            _ = Node.App.Sprites.Prepare(Node,
                MatchGameScene.CameraSize(scene.level, Node.App.Screen));
        }
    }

    protected override void UpdateUI()
    {
        Dye(ShownColor);
        ShowItems(slot => WineCupExplodeOrderArr.IndexOf(slot + 1) >= HitsTaken);
    }

    private void Dye(CandyColor color)
    {
        foreach (var picture in items.Append(sprite)) picture.Sprite = picture.Sprite!.Dyed(color);
        badge.Picture = CandyArt.Of(color);
    }

    public override bool Admits(BlockHit hit) =>
        base.Admits(hit)
            && (!hit.isNeighbourEffect || hit.ruinNeighbourTile is Candy candy && candy.color == currentColor);

    protected override void LoseLayer(BlockHit hit) =>
        TakeItem(items[WineCupExplodeOrderArr[HitsTaken - 1] - 1], ShownColor);

    public override void OnTerminusGravityEnd(OperationType operationType)
    {
        if (operationType == OperationType.None || Colors.Count < 2 || BigObjData.IsCoverCurtain()) return;
        colorIndex++;
        UpdateUI();
        Play("Refill");
    }
}
