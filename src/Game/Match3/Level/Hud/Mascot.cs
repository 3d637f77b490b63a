namespace MatchGame.UI;

/// <summary>At rest, cheerful, puzzled, worried, pleading.</summary>
public enum DogState { Idle, gaoxing, yihuo, danxin, kelian }

/// <summary>The mascot in the top bar: it breathes, and shows how the level goes.</summary>
public sealed class Mascot : Component
{
    private const float Squeeze = .92f, SqueezeTime = .1f, Breath = 1.02f, BreathTime = 1.5f;

    public Image face = null!;

    /// <summary>One for each mood.</summary>
    public Sprite[] faces = [];

    public float gaoxingTime = 1.2f, yihuoTime = 4, danxinTime = 4;

    private OwnedTimer? calming;

    public DogState curDogstate { get; private set; }

    public void Play(DogState state, bool silent = false)
    {
        calming?.Cancel();
        var seconds = state switch
        {
            DogState.gaoxing => gaoxingTime,
            DogState.yihuo => yihuoTime,
            DogState.danxin => danxinTime,
            _ => 0
        };
        if (seconds > 0) calming = After(seconds, () => Play(DogState.Idle));
        if (state == curDogstate) return;
        curDogstate = state;
        if (state != DogState.Idle && !silent && ActiveAndEnabled) SoundManager.instance.PlaySound($"bage_{state}");
        face.Sprite = faces[(int)state];
        face.Node.KillTweens();
        face.Node.LocalScale = new Vector2(1, Squeeze);
        face.Node.ScaleTo(1, SqueezeTime * 2).Ease(Ease.OutBack);
    }

    protected override void OnEnabled()
    {
        // Its window would be empty until a new face is painted.
        Node.App.Sprites.Prepare(faces, face.Node.Width / faces[0].Size.X);
        Node.Scale = 1;
        Node.ScaleTo(Breath, BreathTime).Ease(Ease.InOutSine).Loop(-1, LoopMode.BackAndForth)
            .OwnedBy(this, endWithHiding: true);
    }
}
