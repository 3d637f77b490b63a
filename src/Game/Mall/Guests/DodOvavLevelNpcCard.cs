namespace LumoGame;

/// <summary>A guest's card in a level: the face, and how far the heart is won.</summary>
public sealed class DodOvavLevelNpcCard : Component
{
    private const string TextFull = "1028701";
    private const int BlueCard = 1;

    public LookSwitch look = null!;
    public Image portrait = null!;
    public Node heart = null!;
    public CountBar progress = null!;
    public Label count = null!;
    public Particles sparks = null!;

    private int required;

    public int NpcId { get; private set; }

    /// <summary>The hearts that the player sees, which may lag behind those that are won.</summary>
    public int Shown { get; private set; }

    /// <summary>Where its stamps fly.</summary>
    public Node Target => heart;

    public void Bind(int npcId, int startAffection)
    {
        var guest = GameEntry.DataTable.Row<DRDodOvavNPC>(npcId);
        NpcId = npcId;
        Shown = startAffection;
        required = Math.Max(1, guest?.AffectionRequired ?? 1);
        portrait.Sprite = DodOvavManager.Instance.GetNpcCard(npcId);
        look.Show(guest?.LevelTileBgType == BlueCard ? 1 : 0);
        ShowProgress();
    }

    /// <summary>Another stamp has arrived.</summary>
    public void Add()
    {
        Shown++;
        ShowProgress();
        Bounce(portrait.Node, .12f);
        Bounce(heart, .45f);
        sparks.Play();
    }

    protected override void OnDisabled() => portrait.Node.Scale = heart.Scale = 1;

    private void ShowProgress()
    {
        progress.Show(Math.Min(Shown, required), required);
        if (Shown >= required) count.Text = TextFull.ToLocalizedString();
    }

    private static void Bounce(Node node, float by)
    {
        node.KillTweens();
        node.Scale = 1;
        node.PunchScale(new Vector2(by), .35f, vibrato: 2);
    }
}
