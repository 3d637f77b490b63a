namespace LumoGame;

/// <summary>Somebody in a ranking.</summary>
public sealed record RankingLine(string Name, Sprite? Portrait, int Score, bool IsPlayer = false)
{
    public static RankingLine OfPlayer(int score) => new(
        AvatarAndNickHelper.UserNickName, AvatarAndNickHelper.GetAvatarSprite(AvatarAndNickHelper.UserAvatarID),
        score, IsPlayer: true);
}

/// <summary>
/// A row of a ranking: medal or number, portrait, name, score, and the case that the place would win.
/// </summary>
public sealed class RankingRow : Component
{
    public Image Face = null!, Medal = null!, Portrait = null!, Frame = null!, Plate = null!, Token = null!,
        Case = null!;
    public Label Place = null!, MedalPlace = null!, Player = null!, Score = null!;

    /// <summary>Pictures of the first places. Rows and cases end with one for all further places.</summary>
    public Sprite[] Medals = [], Rows = [], Cases = [];

    /// <summary>Somebody else's look, then the player's.</summary>
    public Sprite[] Frames = [], Plates = [];

    public Color[] PlaceColors = [], NameColors = [];
    public Sprite? OwnRow;

    /// <summary>Where the score stands in a ranking that has cases, and in one that has none.</summary>
    public float ScoreBesideCase = -58, ScoreAlone = -16;

    /// <summary>Off for a ranking whose rows win nothing.</summary>
    public bool HasCases = true;

    private bool isPlayer;
    private IReadOnlyList<RewardItem> prize = [];

    /// <param name="place">From 1.</param>
    public void Show(RankingLine line, int place, IReadOnlyList<RewardItem>? rewards = null)
    {
        isPlayer = line.IsPlayer;
        var look = isPlayer ? 1 : 0;
        Player.SetTextWithEllipsis(line.Name);
        Portrait.Sprite = line.Portrait;
        Score.Text = $"{line.Score}";
        Frame.Sprite = Frames[look];
        Plate.Sprite = Plates[look];
        Place.Color = PlaceColors[look];
        Player.Color = NameColors[look];
        Plate.Node.SetAnchoredPosX(HasCases ? ScoreBesideCase : ScoreAlone);
        ShowPlace(place, rewards);
    }

    /// <summary>Changes only what depends on the place, as while the row climbs.</summary>
    public void ShowPlace(int place, IReadOnlyList<RewardItem>? rewards = null)
    {
        prize = rewards ?? [];
        Medal.Node.Active = place <= Medals.Length;
        Place.Text = MedalPlace.Text = $"{place}";
        Place.Node.Active = !Medal.Node.Active;
        Medal.Sprite = Of(Medals);
        Case.Sprite = Of(Cases);
        Face.Sprite = isPlayer ? OwnRow : Of(Rows);
        Case.Node.Active = HasCases && prize.Count > 0;

        Sprite Of(Sprite[] pictures) => pictures[Math.Clamp(place, 1, pictures.Length) - 1];
    }

    protected override void OnCreated() =>
        Case.Get<Button>()!.Clicked.Add(() => UIManager.ShowBoxTips(prize, Case.Node));
}
