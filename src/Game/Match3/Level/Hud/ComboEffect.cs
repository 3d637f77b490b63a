namespace MatchGame.UI;

public enum ComplimentType { BEAUTIFUL, DAZZLING, TRENDY, IN_VOUGUE, RADIANT, AVANT_GRADE }

/// <summary>A word of praise that pops up above the board, and fades.</summary>
public sealed class ComboEffect : Component, IEndsWithTry
{
    private const int FirstWord = 1090009;

    private static readonly string[] Sounds = ["beautiful", "dazzling", "trendy", "vougue", "radiant", "avantgrade"];

    public Node content = null!;
    public Label word = null!;
    public Animator animator = null!;

    /// <summary>One for each word.</summary>
    public Color[] colors = [], outlines = [];

    /// <summary>It stands on the board's upper edge, as far as there is room under the ceiling.</summary>
    public void Show(ComplimentType type, float boardTop, float ceiling)
    {
        Hide();
        content.LocalPosition = new Vector2(0, Math.Min(boardTop, ceiling - word.Node.Height) + word.Node.Height / 2);
        word.TextKey = $"{FirstWord + (int)type}";
        word.Get<Gradient>()!.BottomColor = colors[(int)type];
        word.Get<Outline>()!.OutlineColor = outlines[(int)type];
        content.Active = true;
        SoundManager.instance.PlaySound(Sounds[(int)type]);
    }

    public void OnTryEnded() => Hide();

    public void Hide() => content.Active = false;

    protected override void OnCreated() => animator.Completed += _ => Hide();
}
