/*
 * Takes one layer off the note per hit. While a layer remains, the new picture waits for a timer
 * of CrackTime seconds; the hit that takes the last layer breaks the note at once.
 */
namespace MatchGame.Common;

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
        // A crack still pending must not change the picture once the piece is disabled.
        cracking?.Cancel();
    }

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

    /// <summary>
    /// Layers count from 1 and pictures from 0: layer 2 shows changeSprites[1].
    /// </summary>
    private void SetCurrentLayerFacade() => mainSprite!.Sprite = changeSprites[currentLayer - 1];
}
