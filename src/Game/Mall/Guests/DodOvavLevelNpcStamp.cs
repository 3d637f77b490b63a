namespace LumoGame;

/// <summary>
/// The stamp on a candy that holds one of a visit's tokens. A candy gets its own when it first carries one, and keeps
/// it hidden.
/// </summary>
public sealed class DodOvavLevelNpcStamp : CandyRider
{
    private const string Template = "mall/guests/Stamp", Arrival = "Shake";
    private const int OverCandy = 3;

    public Image image = null!;
    public Animator animator = null!;

    private Candy host = null!;
    private DodOvavLevelNpcSession? owner;
    private int token;
    private bool spawnAnimationPending;

    public static DodOvavLevelNpcStamp Of(Candy candy)
    {
        if (candy.LevelNpcStamp is { } own) return own;
        var stamp = App.Current.Templates.Make(Template, candy.mainTrans.Alive() ? candy.mainTrans : candy.Node)
            .Get<DodOvavLevelNpcStamp>()!;
        stamp.host = candy;
        candy.Rider = stamp;
        return stamp;
    }

    public bool IsAttachedTo(DodOvavLevelNpcSession session) => owner == session;

    public void Attach(DodOvavLevelNpcSession session, int given, bool playSpawnAnimation)
    {
        Release();
        owner = session;
        token = given;
        spawnAnimationPending = true;
        Node.Active = true;
        RefreshSorting();
        if (playSpawnAnimation) PlaySpawnAnimation(session);
    }

    /// <summary>Shakes, once after it has come.</summary>
    public void PlaySpawnAnimation(DodOvavLevelNpcSession session)
    {
        if (!spawnAnimationPending || owner != session || session.Frozen || !image.Enabled) return;
        spawnAnimationPending = false;
        animator.Play(Arrival);
    }

    /// <summary>Its candy was cleared. Tells the guest whom it was for.</summary>
    public bool TryCollect(DodOvavLevelNpcSession session, out int npcId)
    {
        npcId = owner == session && session.Collect(token) ? session.GetNpcId(token) : 0;
        if (npcId > 0) Hide();
        return npcId > 0;
    }

    /// <summary>Its candy goes without having been cleared, so that the token waits again.</summary>
    public override void Release()
    {
        if (owner is not { } visit) return;
        visit.Return(token);
        Hide();
    }

    /// <summary>Something that covers the candy hides the stamp too.</summary>
    public override void RefreshSorting()
    {
        if (owner is null) return;
        image.Order = host.mainSprite!.Order + OverCandy;
        image.Enabled = !host.IsCovered() && !host.scene.IsTileCoverCurtain(host.x, host.y);
    }

    protected override void OnDisabled() => Release();

    private void Hide()
    {
        owner = null;
        Node.Active = false;
    }
}
