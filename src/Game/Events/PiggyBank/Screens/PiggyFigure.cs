/*
 * Draws the pig and its savings, and pairs each clip with a face. Fill stores the share, which
 * later decides the resting clip and whether a poke clinks. Clips report back through marks: Rest
 * returns the pig to its resting state, the others play sounds. Fill therefore comes before a clip
 * that ends in rest.
 */
namespace LumoGame;

/// <summary>The glass pig. The savings show through it, and clink when it is poked.</summary>
public sealed class PiggyFigure : Component
{
    private const int LandSound = 4600, ClinkSound = 4601;

    public Animator Moves = null!;
    public Image Savings = null!, Face = null!;

    /// <summary>From a few coins to full.</summary>
    public Sprite[] Fills = [];

    public Sprite Calm = null!, Joy = null!, Startled = null!, Bursting = null!, Dizzy = null!;

    private float share;

    public void Fill(float howFull)
    {
        share = howFull;
        Savings.Node.Active = share > 0;
        // The last picture is kept for a full pig. With five pictures a share of .5 gives index 2
        // and .99 gives 3. Fills must not be empty, even for a share of 0.
        Savings.Sprite = share >= 1 ? Fills[^1] : Fills[(int)(share * (Fills.Length - 1))];
    }

    public void Rest()
    {
        // Full shakes, partly filled idles with joy, and empty idles calmly.
        if (share >= 1) Play("Shake", Bursting);
        else Play("Idle", share > 0 ? Joy : Calm);
    }

    public void Drop() => Play("Drop", Startled);

    public void Gulp() => Play("Gulp", Joy);

    public void Reel() => Play("Reel", Dizzy);

    public void Tremble() => Play("Tremble", Startled);

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked.Add(() => Play("Poke", Startled));
        // A mark other than Rest and Land counts as a clink, which an empty pig doesn't make.
        Moves.Marked += mark =>
        {
            if (mark == "Rest") Rest();
            else if (mark == "Land") GameEntry.Sound.PlaySound(LandSound);
            else if (share > 0) GameEntry.Sound.PlaySound(ClinkSound);
        };
    }

    private void Play(string clip, Sprite face)
    {
        Face.Sprite = face;
        Moves.Play(clip);
    }
}
