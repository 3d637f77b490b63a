namespace MatchGame.Common;

/// <summary>A shell that opens in two hits, and gives up its pearl at the third.</summary>
public sealed class Pearl : MovableBlock
{
    protected override void DestroyBlockInternal(BlockHit hit)
    {
        SoundManager.instance.PlaySound($"Pearl{type - MovableBlockType.Pearl + 1}");
        if (type != MovableBlockType.Pearl3)
        {
            ReplaceWithStage(type + 1).TryShowClickAnima();
            return;
        }
        UpdateGameState(scene.gameState);
        scene.fxPool.PearlTVExplosion.Play(Node.WorldPosition);
        scene.RemoveTile(this);
        scene.gameUi.UpdateGoals(scene.gameState);
    }
}

/// <summary>A record that a phonograph has thrown; one hit frees its note, the next collects it.</summary>
public sealed class MusicalNote : MovableBlock
{
    private const float CrackTime = .4f;

    private OwnedTimer? cracking;

    public override void Init()
    {
        base.Init();
        SetCurrentLayerFacade();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        cracking?.Cancel();
    }

    public override void ShowExplosionFx(MatchEffectPool pool, Vector2 at) => pool.musicalNoteExplosion.Play(at);

    protected override void DestroyBlockInternal(BlockHit hit)
    {
        if (currentLayer < 1)
        {
            Log.Error($"The note at {x}, {y} was hit after its last layer.");
            return;
        }
        SoundManager.instance.PlaySound(--currentLayer > 0 ? "MusicalNote1" : "MusicalNote2");
        if (currentLayer == 0) Break(Node.WorldPosition);
        else
        {
            Trigger(TileAnimaName.StartWait);
            cracking = After(CrackTime, Crack);
        }
    }

    private void Crack()
    {
        ShowExplosionFx(scene.fxPool);
        SetCurrentLayerFacade();
        TryShowClickAnima();
    }

    private void SetCurrentLayerFacade() => mainSprite!.Sprite = changeSprites[currentLayer - 1];
}
