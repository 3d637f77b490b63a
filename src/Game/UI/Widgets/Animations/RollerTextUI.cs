namespace LumoGame;

/// <summary>
/// Turns a text that is too long round and round, a character at a time, while the pointer is over it.
/// </summary>
[StandsReady]
public sealed class RollerTextUI : Component, IPointerHover
{
    public enum TextSituation { AnimateAlways = -1, AnimationActived, AnimationInactivated }

    public enum MoveDirection { Left, Right }

    public TextSituation situation = TextSituation.AnimationInactivated;
    public MoveDirection direction;

    /// <summary>Shows the text from its beginning again when the pointer leaves.</summary>
    public bool resetText = true;

    /// <summary>Seconds for each step.</summary>
    public float moveTimer = .25f;

    /// <summary>Leaves a text alone that fits.</summary>
    public bool OnlyAnimaInUnVisable;

    private Label _Text = null!;
    private string textCash = "", oringeText = "";
    private float timer;

    public void SwitchSituation(byte situationIndex) => situation = (TextSituation)situationIndex;

    public void OnPointerEnter(PointerEvent e)
    {
        if (situation != TextSituation.AnimateAlways) situation = TextSituation.AnimationActived;
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (situation == TextSituation.AnimateAlways) return;
        situation = TextSituation.AnimationInactivated;
        TakeNewText();
        if (resetText) textCash = oringeText;
        _Text.Text = oringeText;
        timer = 0;
    }

    protected override void OnCreated()
    {
        _Text = Get<Label>()!;
        oringeText = textCash = _Text.Text;
    }

    protected override void OnFixedStep()
    {
        TakeNewText();
        if (OnlyAnimaInUnVisable)
        {
            var fits = _Text.Measure(oringeText).X <= _Text.Node.Width;
            _Text.Align = fits ? TextAlign.MiddleCenter : TextAlign.MiddleLeft;
            if (fits) return;
        }
        if (situation == TextSituation.AnimationInactivated) return;
        timer += Clock.FixedStep;
        if (timer >= moveTimer) MoveText();
    }

    private void TakeNewText()
    {
        if (_Text.Text != textCash) oringeText = textCash = _Text.Text;
    }

    private void MoveText()
    {
        timer = 0;
        if (textCash.Length == 0) return;
        _Text.Text = textCash = direction == MoveDirection.Left
            ? textCash[1..] + textCash[0]
            : textCash[^1] + textCash[..^1];
    }
}
