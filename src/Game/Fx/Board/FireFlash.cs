namespace MatchGame.Common;

/// <summary>A bolt of lightning: it shoots out to its target, crackles there, and is drawn in after its tip.</summary>
public sealed class FireFlash : Component
{
    private const float CracklesPerSecond = 24, BendLength = .45f;

    public bool autoStart;

    /// <summary>In the world.</summary>
    public Vector2 startPos = Vector2.UnitX, endPos = -Vector2.UnitX;

    /// <summary>The coloured light, and the white core inside it.</summary>
    public Line lineRenderer = null!, core = null!;

    /// <summary>The colours that the caller chooses from.</summary>
    public Color[] materials = [];

    public float widthMultiplier = .6f, coreShare = .25f;

    /// <summary>The height and the speed of its wave, and how far its bends jump aside.</summary>
    public float offset = .1f, speed = 3, crackle = .2f;

    /// <summary>It has at most this many points.</summary>
    public int countNumer = 18;

    public float delay = .1f, fireTime = .15f, keepTime = .5f, fadeTime = .2f;

    private Vector2 origin, way;
    private Vector2[] points = [];
    private float[] jumps = [];
    private float passtime, nextCrackle;

    protected override void OnEnabled()
    {
        if (autoStart) Show(null, null);
    }

    protected override void OnDisabled() => lineRenderer.Thickness = core.Thickness = 0;

    public void SetMaterial(int index) => lineRenderer.Color = materials[index];

    public void Show(Action? afterReach, Action? afterFinish)
    {
        origin = Node.ToLocal(startPos);
        way = Node.VectorToLocal(endPos - startPos);
        var count = Math.Clamp((int)(way.Length() / BendLength) + 2, 3, countNumer);
        if (points.Length != count)
        {
            points = new Vector2[count];
            jumps = new float[count];
        }
        passtime = nextCrackle = 0;
        StopRoutines();
        Run(Strike(afterReach, afterFinish));
    }

    private IEnumerable<Wait> Strike(Action? afterReach, Action? afterFinish)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        while (passtime < fireTime) yield return Draw(0, Eased(passtime / fireTime), 1);
        afterReach?.Invoke();
        while (passtime < fireTime + keepTime) yield return Draw(0, 1, 1);
        for (float gone; (gone = (passtime - fireTime - keepTime) / fadeTime) < 1;)
            yield return Draw(Eased(gone), 1, 1 - Eased(gone));
        Draw(1, 1, 0);
        afterFinish?.Invoke();
    }

    private static float Eased(float share) => share * (2 - share);

    /// <summary>Shows the part between two shares of the way for one frame.</summary>
    private Wait Draw(float from, float to, float width)
    {
        passtime += Node.App.Clock.Delta;
        if (passtime >= nextCrackle) Crackle();
        var aside = way == Vector2.Zero ? way : Vector2.Normalize(new Vector2(-way.Y, way.X)) * (to - from);
        for (var i = 0; i < points.Length; i++)
        {
            var share = (float)i / (points.Length - 1);
            var bend = i == 0 || share == 1 ? 0 : MathF.Cos(MathF.Tau * share + speed * passtime) * offset + jumps[i];
            points[i] = origin + way * float.Lerp(from, to, share) + aside * bend;
        }
        lineRenderer.Points = core.Points = points;
        lineRenderer.Thickness = widthMultiplier * width;
        core.Thickness = widthMultiplier * coreShare * width;
        return Wait.Frame;
    }

    private void Crackle()
    {
        nextCrackle = passtime + 1 / CracklesPerSecond;
        for (var i = 0; i < jumps.Length; i++) jumps[i] = Node.App.Looks.Range(0, i % 2 == 0 ? crackle : -crackle);
    }
}
