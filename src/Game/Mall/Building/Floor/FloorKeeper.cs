/*
 * Decides whether the keeper is seen, where they stand and what they say. The fields hold the
 * floor's last known stage and the merge mode; each change ends in the parameterless Refresh,
 * which derives the whole picture from them. Words and stepping aside count only in merge mode, so
 * SetMergeMode(true) has to come before Say or MakeWay.
 */
namespace LumoGame;

/// <summary>
/// Whoever keeps the store. In the building they come when it is finished, and stand behind the counter;
/// over the merge board they stand in front all the while, and talk.
/// </summary>
public sealed class FloorKeeper : Component
{
    private const float FrontZoom = .65f, SpeechTime = .25f;

    private static readonly Vector2 Front = new(103, -184);

    public Figure Person = null!;
    public Node Speech = null!;
    public Label Words = null!;

    private Vector2 counterPlace;
    private int counterIndex;
    private bool overMerge, away;
    private DRDodOvavFloor? store;
    private DodOvavFloorState state;
    private int progress;

    /// <summary>
    /// Reaching the last step is enough, even before the state says Completed: with
    /// CompleteProgress 8, progress 8 counts. A CompleteProgress of 0 would always be reached, so
    /// there only the state decides.
    /// </summary>
    private bool IsFinished => store is not null
        && (state == DodOvavFloorState.Completed
            || (store.CompleteProgress >= 1 && progress >= store.CompleteProgress));

    private bool IsThere => store is not null && state is DodOvavFloorState.Completed or DodOvavFloorState.Collecting
        && (overMerge ? !away : IsFinished);

    public void Refresh(DRDodOvavFloor? config, DodOvavFloorState floorState, int currentProgress)
    {
        // The figure is loaded only when the store changes; a mere step of progress leaves it
        // alone.
        if (config?.Id != store?.Id)
            MallFigures.Show(Person, config is null ? "" : MallFigures.KeeperOf(config.Id)?.Avatar ?? "");
        store = config;
        state = floorState;
        progress = currentProgress;
        Refresh();
    }

    public void Refresh()
    {
        // A finished store keeps them behind the counter, even over the merge board.
        var inFront = overMerge && !IsFinished;
        var node = Person.Node;
        node.Active = IsThere;
        Person.Zoom = inFront ? FrontZoom : MallFigures.Zoom;
        // The people are drawn looking left.
        (node.AnchoredPosition, node.LocalScale) = inFront ? (Front, new Vector2(-1, 1)) : (counterPlace, Vector2.One);
        node.SiblingIndex = inFront ? int.MaxValue : counterIndex;
        ShowSpeech(inFront && IsThere && Words.Text.Length > 0);
    }

    public void SetMergeMode(bool enabled)
    {
        // Switching either way starts afresh: nobody is away and no old words are left.
        overMerge = enabled;
        away = false;
        Words.Text = "";
        Refresh();
    }

    /// <summary>Steps aside for something new.</summary>
    public void MakeWay()
    {
        if (!overMerge) return;
        away = true;
        Words.Text = "";
        Refresh();
    }

    public void Say(string? words)
    {
        if (!overMerge) return;
        away = false;
        Words.Text = string.IsNullOrWhiteSpace(words) ? "" : words;
        Refresh();
    }

    protected override void OnCreated()
    {
        // Has to be read before a Refresh moves the figure, since these values lead it back from
        // the front to the counter.
        counterPlace = Person.Node.AnchoredPosition;
        counterIndex = Person.Node.SiblingIndex;
    }

    protected override void OnDisabled()
    {
        overMerge = false;
        away = false;
        Words.Text = "";
        ShowSpeech(false);
    }

    private void ShowSpeech(bool shown)
    {
        // Refresh comes here often; without this check the bubble would pop up anew each time.
        if (Speech.Active == shown) return;
        Speech.KillTweens();
        Speech.Active = shown;
        Speech.Scale = 0;
        if (shown) Speech.ScaleTo(1, SpeechTime).Ease(Ease.OutBack).RealTime();
    }
}
