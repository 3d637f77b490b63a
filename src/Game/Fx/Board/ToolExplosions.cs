namespace MatchGame.Common;

/// <summary>The tool that clears a square: it winds up, then lets the board explode.</summary>
public sealed class BombExplosion : Component
{
    private const float WindUp = .8f;

    public void Play(Action? explosionAction) => Run(Explode(explosionAction));

    private static IEnumerable<Wait> Explode(Action? explosionAction)
    {
        yield return Wait.Seconds(WindUp);
        SoundManager.instance.PlaySound("CandyWrap");
        explosionAction?.Invoke();
    }
}

/// <summary>The tool that takes one piece: it is swung, strikes, and lingers.</summary>
public sealed class MagicWandExplosion : Component
{
    private const float Swing = .76f, UntilShake = .05f, Linger = 1.19f;

    public Node wand = null!, effect = null!;

    public void Play(MatchGameScene scene, Action? explosionAction)
    {
        effect.Active = false;
        Run(Strike(scene, explosionAction));
    }

    private IEnumerable<Wait> Strike(MatchGameScene scene, Action? explosionAction)
    {
        wand.Active = true;
        yield return Wait.Seconds(Swing);
        SoundManager.instance.PlaySound("mofabang");
        effect.Active = true;
        explosionAction?.Invoke();
        yield return Wait.Seconds(UntilShake);
        scene.BuzzRootObject(Tremor.Jolt with { Duration = .7f });
        yield return Wait.Seconds(Linger);
        wand.Active = false;
    }
}
