namespace LumoGame;

/// <summary>The ranking's tab, into which the point of a win jumps.</summary>
public sealed class RankEntry : EventEntry<RankEntry>
{
    public GainFlight Flight = null!;
    public RankSpecialHint RankSpecialHint = null!;

    public void ShowAnim(Action done) => Flight.PlusOne().OwnedBy(this).OnComplete(done);
}

/// <summary>The player's new place with an arrow.</summary>
public sealed class RankSpecialHint : Component
{
    private const string TextFirst = "1020804", TextSecond = "1020805", TextThird = "1020806", TextLater = "1020807";

    public Image m_icon = null!;
    public Label m_text = null!;

    /// <summary>Up, then down.</summary>
    public Sprite[] m_icons = [];

    public Color[] m_colors = [];

    public bool IsUp { get; private set; }

    /// <summary>"1st", "2nd", "3rd", "4th" …, as the player's language counts.</summary>
    public static string GetRankStr(int rank) =>
        (rank switch { 1 => TextFirst, 2 => TextSecond, 3 => TextThird, _ => TextLater }).ToLocalizedString(rank);

    public void SetHint(int rank, bool isUp)
    {
        var look = isUp ? 0 : 1;
        IsUp = isUp;
        Node.Active = true;
        m_icon.Sprite = m_icons[look];
        m_text.Text = GetRankStr(rank);
        m_text.Get<Outline>()!.OutlineColor = m_colors[look];
    }
}
