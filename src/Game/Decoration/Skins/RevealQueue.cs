namespace LumoGame;

/// <summary>
/// Looks that bring an animation along: once they are kept, she is seen as before, and they are put on one by one.
/// </summary>
internal sealed class RevealQueue(MixAndMatchSkinBaseManager owner)
{
    private readonly List<DRSkins> rows = [];
    private Outfit? before;
    private Action? completion;

    public bool HasRows => rows.Count > 0;

    public bool IsPlaying { get; private set; }

    /// <summary>Another look is about to be tried.</summary>
    public void Begin()
    {
        if (IsPlaying) Finish();
        rows.Clear();
        before = new Outfit(owner.characterID, owner.Character);
    }

    public void Add(DRSkins row)
    {
        if (SkinTables.IsNamed(row.SkinAnimationName)) rows.Add(row);
    }

    public void Play(Action? then)
    {
        if (IsPlaying) Finish();
        var shown = before ?? new Outfit(owner.characterID, owner.Character);
        // The task is paid by now, so its result does not wait for the show.
        foreach (var row in rows) owner.Outfit.Wear(SkinKind.Of(row), row.SkinPath);
        owner.Outfit.Save();
        completion = then;
        IsPlaying = true;
        Reveal(shown, 0);
    }

    public void Abandon()
    {
        completion = null;
        before = null;
        IsPlaying = false;
        rows.Clear();
    }

    private void Reveal(Outfit shown, int index)
    {
        if (index == rows.Count)
        {
            Finish();
            return;
        }
        var row = rows[index];
        // A tool brings the steps in between itself.
        owner.Draw(shown, [SkinTables.IsNamed(row.AnimationSkinPath) ? row.AnimationSkinPath : row.SkinPath]);
        shown.Wear(SkinKind.Of(row), row.SkinPath);
        owner.PlayOnce(row.SkinAnimationName, () => Reveal(shown, index + 1));
    }

    private void Finish()
    {
        var then = completion;
        Abandon();
        owner.StopEffects();
        owner.Keep();
        owner.Rejoice();
        then?.Invoke();
    }
}
