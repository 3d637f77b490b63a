namespace MatchGame.Common;

/// <summary>A block that never leaves, but throws pieces onto the board once it has been hit often enough.</summary>
public abstract class Thrower : LastingBlock
{
    public override void Init()
    {
        base.Init();
        IsSpawningShoes = false;
    }
}

/// <summary>
/// Each hit lights one of its lamps; after the last it plays notes onto the board when the move is over.
/// </summary>
public sealed class Phonograph : Thrower
{
    /// <summary>All notes of the level are out.</summary>
    public bool IsSpent => currentLayer > Layers;

    public void ChangeCurrenyLayer(int layer)
    {
        if (IsSpent) return;
        currentLayer = layer;
        SetCurrentLayerFacade();
    }

    public override void OnTerminusGravityEnd(OperationType operationType)
    {
        if (currentLayer != 0 || IsSpawningShoes) return;
        IsSpawningShoes = true;
        if (scene.GetCandyLevelTile(x, y) is not SpecialBlockTile { MusicalNoteNum: > 0 } cell)
        {
            Log.Error($"The phonograph at {x}, {y} has no number of notes.");
            return;
        }
        ShowThrow();
        SoundManager.instance.PlaySound("Phonograph3");
        scene.SpawnMusicalNotes(this, cell.MusicalNoteNum, finished =>
        {
            if (finished)
                scene.ForEachTile<Phonograph>(static (_, other) => other.ChangeCurrenyLayer(other.Layers + 1));
        });
    }

    protected override bool AnswersHits => currentLayer > 0 && !IsSpent;

    protected override void TakeHit(BlockHit hit)
    {
        if (!AnswersHits) return;
        UpdateGameState(scene.gameState);
        ChangeCurrenyLayer(currentLayer - 1);
        Trigger("Grow");
        if (currentLayer > 0) SoundManager.instance.PlaySound($"Phonograph{Layers - currentLayer}");
    }

    protected override void SetCurrentLayerFacade() =>
        mainSprite!.Sprite = IsSpent ? changeSprites[^1] : changeSprites[Layers - currentLayer];
}

/// <summary>Opens in two hits, and throws its shoes at the third.</summary>
public sealed class SpawnShoeBox : Thrower
{
    private const float OpeningTime = .7f, LastMoveDelay = 1;

    /// <summary>Glitters while the lid is ajar.</summary>
    public Node effect = null!;

    private OwnedTimer? pendingWait;
    private SpecialBlockType firstStage;

    protected override void OnCreated()
    {
        base.OnCreated();
        firstStage = type;
    }

    public override void Init()
    {
        base.Init();
        SetType(firstStage);
    }

    public void SetType(SpecialBlockType stage)
    {
        pendingWait?.Cancel();
        type = stage;
        mainSprite!.Sprite = changeSprites[stage - SpecialBlockType.ShoesBox1];
        effect.Active = stage == SpecialBlockType.ShoesBox2;
    }

    /// <summary>A hit while it opens or throws would be lost.</summary>
    protected override bool AnswersHits => !IsSpawningShoes && pendingWait is not { Pending: true };

    protected override void TakeHit(BlockHit hit)
    {
        UpdateGameState(scene.gameState);
        if (type == SpecialBlockType.ShoesBox3) Empty();
        else if (type == SpecialBlockType.ShoesBox2 || hit.explosionType == ExplosionType.Fly) Open();
        else
        {
            Trigger("Rattle");
            pendingWait?.Cancel();
            pendingWait = scene.attempt.After(OpeningTime, Open);
        }
    }

    private void Open()
    {
        SetType(type + 1);
        Trigger("Grow");
    }

    private void Empty()
    {
        Trigger("Rattle");
        if (scene.currentLimit == 0) scene.delayTime = LastMoveDelay;
        if (IsSpawningShoes) return;
        IsSpawningShoes = true;
        scene.SpawnMultiShoesAsync(this);
    }
}
