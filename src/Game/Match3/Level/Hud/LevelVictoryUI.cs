namespace MatchGame.UI;

/// <summary>
/// The cheer for a won level: the screen darkens, the banner springs up, the mascot jumps out behind it.
/// It stays until the win dialog grows over it.
/// </summary>
public sealed class LevelVictoryUI : Component, IEndsWithTry
{
    private const float MaskAlpha = 218 / 255f, MascotAt = .2f, FireworksAt = .3f, disappearTime = .3f, Jump = 90;

    /// <summary>
    /// Some darkness stays until the level is left, or the stage would flash up before the win dialog dims it.
    /// </summary>
    private const float LastingAlpha = .5f;

    public Image mask = null!;
    public Node show = null!, banner = null!, word = null!, mascot = null!, rays = null!;
    public Particles[] fireworks = [];

    private Vector2 mascotPlace;

    public void Show()
    {
        Node.Active = true;
        mask.Alpha = 0;
        show.Scale = 1;
        mascot.AnchoredPosition = mascotPlace - Vector2.UnitY * Jump;
        banner.PopIn();
        word.PopIn(FireworksAt);
        mascot.PopIn(MascotAt);
        rays.PopIn(MascotAt);
        var timeline = MatchGameScene.Instance.attempt.Sequence()
            .Append(mask.FadeTo(MaskAlpha, MascotAt))
            .Insert(MascotAt, mascot.MoveTo(mascotPlace, .35f, Space.Anchored).Ease(Ease.OutBack))
            .Insert(.8f, mascot.JumpTo(mascotPlace, 14, 3, 1.2f, Space.Anchored).Ease(Ease.Linear));
        foreach (var (index, firework) in fireworks.Index()) timeline.CallAt(FireworksAt * (index + 1), firework.Play);
    }

    public void Leave() => MatchGameScene.Instance.attempt.Sequence()
        .Append(show.ScaleTo(0, disappearTime).Ease(Ease.InQuad))
        .Join(mask.FadeTo(LastingAlpha, disappearTime));

    public void OnTryEnded() => Node.Active = false;

    protected override void OnCreated() => mascotPlace = mascot.AnchoredPosition;
}
