namespace LumoGame;

/// <summary>
/// Two of the mall's guests look in on a level. Their stamps lie on its candies, and what is cleared wins them over.
/// </summary>
public sealed class GuestVisit
{
    private readonly MatchGameScene scene;

    private GuestVisit(MatchGameScene scene, List<int> assignment)
    {
        this.scene = scene;
        Session = new DodOvavLevelNpcSession(scene.currentSelectLevel, assignment, Mall.GetNpcAffection);
        View.Bind(Session);
        PlaceLevelNpcStamps(DodOvavLevelNpcSession.InitialStampCount, playSpawnAnimation: false,
            spawnChancePercent: 100);
    }

    public DodOvavLevelNpcSession Session { get; }

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private DodOvavLevelNpcView View => scene.gameUi.levelNpcView;

    private RandomSource Chance => scene.Node.App.Rules;

    /// <summary>None for a level that is not the player's next one, or to which nobody comes.</summary>
    public static GuestVisit? Begin(MatchGameScene scene)
    {
        List<int> assignment = new(DodOvavLevelNpcSession.DrawCount);
        return scene.currentSelectLevel == PuzzleMatchManager.CurrentLevel
            && Mall.TryGetOrSelectLevelNpcAssignment(scene.currentSelectLevel, assignment)
            ? new GuestVisit(scene, assignment)
            : null;
    }

    /// <summary>The board has slid in.</summary>
    public void PlayInitialLevelNpcStampAnimations()
    {
        if (Session.Frozen) return;
        foreach (var tile in scene.tiles)
            if (tile is Candy { LevelNpcStamp: { } stamp }) stamp.PlaySpawnAnimation(Session);
    }

    /// <summary>
    /// Introduces whoever the player has not met. False when there is nobody, and the level goes on at once.
    /// </summary>
    public bool TryShowLevelNpcMeet(Action continuation)
    {
        List<int> strangers = [.. Session.NpcIds.Where(static id => !Mall.HasEncounteredLevelNpc(id))];
        if (strangers.Count == 0) return false;
        var data = new DodOvavMeetNewNPCDialog.Data(strangers, () =>
        {
            if (!Session.Closed) continuation();
        });
        return GameEntry.UI.OpenUIForm(UIFormType.DodOvavMeetNewNPCDialog, data) is not null;
    }

    /// <summary>The board rests. Every move that has cleared something may bring another stamp.</summary>
    public void OnStableBoard() => PlaceLevelNpcStamps(
        Session.ConsumeStableGenerationBudget(), playSpawnAnimation: true, DodOvavLevelNpcSession.RefillChancePercent);

    /// <summary>A piece was cleared, stamped or not, or the cover of one.</summary>
    public void CollectLevelNpcStamp(Tile? tile)
    {
        Session.RecordEffectiveClear();
        if (tile is Candy { LevelNpcStamp: { } stamp } && stamp.TryCollect(Session, out var npcId))
            View.PlayCollection(npcId, stamp.Node.WorldPosition);
    }

    public void End()
    {
        Session.Close();
        if (View.Alive()) View.Clear();
    }

    internal void PlaceLevelNpcStamps(int maximum, bool playSpawnAnimation, int spawnChancePercent)
    {
        for (var attempt = 0; attempt < maximum && Session.PendingCount > 0; attempt++)
        {
            if (spawnChancePercent < 100 && Chance.Range(0, 100) >= spawnChancePercent) continue;
            var hosts = FindHosts();
            if (hosts.Count == 0) return;
            var host = hosts[Chance.Range(0, hosts.Count)];
            if (Session.Attach(Chance.Range(0, Session.PendingCount)) is >= 0 and var token)
                DodOvavLevelNpcStamp.Of(host).Attach(Session, token, playSpawnAnimation);
        }
    }

    /// <summary>Only candies that a tap could clear now, at most two of a group.</summary>
    private List<Candy> FindHosts() =>
    [
        .. scene.GetAllMatches()
            .Where(group => group.tiles.Count(IsStamped) < DodOvavLevelNpcSession.StampsPerComponent)
            .SelectMany(group => group.tiles.OfType<Candy>()
                .Where(candy => !IsStamped(candy) && IsLevelNpcHost(candy))),
    ];

    private bool IsStamped(Tile tile) => tile is Candy { LevelNpcStamp: { } stamp } && stamp.IsAttachedTo(Session);

    private bool IsLevelNpcHost(Candy candy) =>
        candy.GetType() == typeof(Candy)
        && candy is
        {
            destructable: true, lockExplosion: false, lockGravity: false, isMerge: false,
            holidyGift: HolidayGiftType.None, Node.ActiveInTree: true
        }
        && scene.GetTile(candy.x, candy.y) == candy && !scene.IsTileCoverCurtain(candy.x, candy.y)
        && scene.GetCandyLevelTile(candy.x, candy.y) is { coverType: CoverType.None, topCoverType: TopCoverType.None };
}
