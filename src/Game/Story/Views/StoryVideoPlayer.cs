namespace LumoGame;

/// <summary>Shows the film of the player beside it on the whole screen.</summary>
public sealed class StoryVideoPlayer : Component
{
    private const float FadeSeconds = .4f;

    private Tween? fade;

    private FilmPlayer videoPlayer => Get<FilmPlayer>()!;

    /// <summary>False when there is no such film.</summary>
    public bool Play(string film, bool withSound, bool fadesIn)
    {
        if (Film.Find(film) is null) return false;
        Node.Active = true;
        videoPlayer.Silent = !withSound;
        videoPlayer.Play(film);
        Fade(fadesIn ? 0 : 1, 1);
        return true;
    }

    public void FadeOut() => Fade(1, 0).OnComplete(Hide);

    public void Hide()
    {
        videoPlayer.Release();
        Node.Active = false;
    }

    private Tween Fade(float from, float to)
    {
        fade?.Kill();
        Show(from);
        return fade = Motion.Float(from, to, FadeSeconds, Show).OwnedBy(this);

        void Show(float alpha) => videoPlayer.Tint = Color.White.Fade(alpha);
    }
}
