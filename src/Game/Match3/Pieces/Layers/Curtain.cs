namespace MatchGame.Common;

/// <summary>Hides a rectangle of cells until enough candies of its colour have flown into its badge.</summary>
public sealed class Curtain : Component
{
    /// <summary>Its parts are laid out in the units of their drawings.</summary>
    private const float CellUnits = 100;

    private const float PauseBeforeLifting = .8f, LiftSeconds = .4f, FoldedHeight = 50, SmallestBadge = .75f;

    /// <summary>The badge that the candies fly into.</summary>
    public Node target = null!;

    /// <summary>The whole rectangle, and the part of it that rises.</summary>
    public Node bg = null!, drape = null!;

    public Image targetCandy = null!;
    public Label txtRemain = null!;
    public Animator cardAnim = null!;

    /// <summary>The parts that take its colour; drawn in blue.</summary>
    public Image[] dyed = [];

    public CurtainData? Data { get; private set; }

    /// <summary>Candies that have yet to land.</summary>
    public int remainCount { get; private set; }

    /// <summary>Candies that have yet to be sent.</summary>
    public int fakeRemainCount { get; private set; }

    private static MatchGameScene Scene => MatchGameScene.Instance;

    public CandyColor GetCollectColor() => Data?.curtainColor ?? CandyColor.Blue;

    public int GetCurtainLevel() => Data?.curtainLevel ?? 1;

    public void SetData(CurtainData? data)
    {
        if (data is null) return;
        Data = data;
        SetRemain(fakeRemainCount = data.curtainCollectCount);
        foreach (var part in dyed) part.Sprite = part.Sprite!.Dyed(data.curtainColor);
        targetCandy.Sprite = CandyArt.Of(data.curtainColor);
        bg.Size = new Vector2(data.width, data.height) * CellUnits;
        SetLength(bg.Size.Y);
        target.Scale = Math.Min(data.width, data.height) > 1 ? 1 : SmallestBadge;
    }

    private void SetRemain(int count)
    {
        remainCount = count;
        txtRemain.Text = count.ToString();
    }

    private void SetLength(float length) => drape.SizeDelta = drape.SizeDelta with { Y = length };

    /// <summary>
    /// A candy is on its way. From the last one on, the board is neither lost nor without a move until it has lifted.
    /// </summary>
    public void ExpectCandy()
    {
        if (--fakeRemainCount == 0) Scene.AddFlagCount(Flag.LiftCurtain);
    }

    /// <summary>A candy has landed; the last one lifts it.</summary>
    public void ReduceCount()
    {
        if (remainCount <= 0) return;
        SetRemain(remainCount - 1);
        cardAnim.Play("shake");
        if (remainCount == 0) Run(DestroyCurtain(Data!));
    }

    private IEnumerable<Wait> DestroyCurtain(CurtainData data)
    {
        foreach (var index in data.curtainIndex)
        {
            Scene.tileCurtainTag[index] = 0;
            Scene.level.tiles[index]?.topCoverType = TopCoverType.None;
        }
        yield return Wait.Seconds(PauseBeforeLifting);
        StringEventManager.Instance.DispatchEvent(EventDefine.CurtainShowEvent);
        SoundManager.instance.PlaySound("CurtainDisapper");
        cardAnim.Play("open");
        yield return Motion.Float(bg.Size.Y, FoldedHeight, LiftSeconds, SetLength).Ease(Ease.InQuad)
            .OwnedBy(this, endWithHiding: true);
        var sparkles =
            Scene.fxPool.CurtainExplosionPool.Play(bg.ToWorld(new Vector2(0, (bg.Size.Y - FoldedHeight) / 2)));
        foreach (var particles in sparkles.FindAll<Particles>())
            particles.Area = particles.Area with { X = data.width * MatchGameScene.tileW };
        Scene.MinusFlagCount(Flag.LiftCurtain);
        Scene.ApplyGravity();
        PooledObject.Return(Node);
    }
}
