namespace MatchGame.Common;

/// <summary>A record that a phonograph has thrown; one hit frees its note, the next collects it.</summary>
public sealed class MusicalNote : MovableBlock
{
    private const float CrackTime = .4f;

    private OwnedTimer? cracking;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        cracking?.Cancel();
    }

    protected override void LoseLayer()
    {
        SoundManager.instance.PlaySound("MusicalNote1");
        Trigger(TileAnimaName.StartWait);
        cracking = After(CrackTime, base.LoseLayer);
    }

    protected override void OnBroken() => SoundManager.instance.PlaySound("MusicalNote2");
}
