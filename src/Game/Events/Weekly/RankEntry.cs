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
    public Image m_icon = null!;
    public Label m_text = null!;

    /// <summary>Up, then down.</summary>
    public Sprite[] m_icons = [];

    public Color[] m_colors = [];

    public bool IsUp { get; private set; }

    public static string GetRankStr(int rank) =>
        $"{rank}<size=9>{rank switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" }}</size>";

    public void SetHint(int rank, bool isUp)
    {
        var look = isUp ? 0 : 1;
        (IsUp, Node.Active, m_icon.Sprite, m_text.Text) = (isUp, true, m_icons[look], GetRankStr(rank));
        m_text.Get<Outline>()!.OutlineColor = m_colors[look];
    }
}
