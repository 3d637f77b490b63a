namespace LumoGame;

/// <summary>
/// A player's state in one line, such as <c>level 130, coins 5000, date 2030-12-24 18:00</c>.
/// Its words are the methods marked <see cref="SituationWordAttribute"/>, wherever they stand.
/// </summary>
public sealed class Situation
{
    private const string NewPlayer = "new", AllAwake = "everything", PlayerRecord = "UserProxy";

    private static readonly PerGame<Queue<Action>?> waiting = new(() => null);

    private readonly Phrase<SituationWordAttribute>[] phrases;

    /// <summary>A word that nobody knows, or a wrong value, throws a <see cref="FormatException"/>.</summary>
    public Situation(string line) =>
        phrases = [.. Phrase.Split(line).Select(Vocabulary<SituationWordAttribute>.Read)];

    /// <summary>The player has never seen the game: nothing is skipped for her.</summary>
    public bool IsNew => Says(NewPlayer);

    public bool MeetsEverything => Says(AllAwake);

    /// <summary>The word that could not be made true as the game started; those after it were not tried.</summary>
    public Exception? Refusal { get; private set; }

    public bool Says(string word) => phrases.Any(phrase => phrase.Mark.Word == word);

    /// <summary>Prepares the device of a game that is about to start; the other words wait for their moments.</summary>
    public void Begin()
    {
        foreach (var (lost, kept) in Contradictions())
            Log.Warning($"\"{lost.Text}\" is overruled by \"{kept.Text}\".");
        var settles = !IsNew && !App.Current.Store.Has(PlayerRecord);
        DeviceWords.SetUsual();
        Apply(SituationMoment.Device);
        waiting.Value = new([() => Try(SituationMoment.Records), () => Try(SituationMoment.Managers)]);

        void Apply(SituationMoment moment)
        {
            if (settles) SettledAttribute.RunAll(moment, this);
            foreach (var phrase in phrases.Where(phrase => phrase.Mark.Moment == moment)) MakeTrue(phrase);
        }

        // The start would go on without the rest of the line, into something else.
        void Try(SituationMoment moment)
        {
            try
            {
                if (Refusal is null) Apply(moment);
            }
            catch (Exception e)
            {
                Refusal = e;
                Log.Error(e.Message);
            }
        }
    }

    /// <summary>Words with one value that are said once more.</summary>
    private IEnumerable<(Phrase<SituationWordAttribute> Lost, Phrase<SituationWordAttribute> Kept)> Contradictions() =>
        from same in phrases.GroupBy(static phrase => phrase.Mark.Word)
        where same.First().Values is [ValueType]
        from pair in same.Zip(same.Skip(1))
        select pair;

    /// <summary>Changes a game that is running.</summary>
    public void ApplyNow()
    {
        foreach (var phrase in phrases.OrderBy(static phrase => phrase.Mark.Moment)) MakeTrue(phrase);
    }

    private void MakeTrue(Phrase<SituationWordAttribute> phrase)
    {
        try
        {
            phrase.Call(this);
        }
        catch (Exception e)
        {
            var why = $"\"{phrase.Text}\" is impossible here: {e.Message.TrimEnd('.')}. It means: {phrase.Mark.About}.";
            throw e is FormatException or ArgumentException
                ? new FormatException(why, e)
                : new InvalidOperationException(why, e);
        }
    }

    /// <summary>The start tells that it has come to the next <see cref="SituationMoment"/>.</summary>
    internal static void NextMoment()
    {
        if (waiting.Value is { Count: > 0 } moments) moments.Dequeue()();
    }

    /// <summary>Notes the date in the saved game, so that its next start goes on from there.</summary>
    public static void End() => DeviceWords.KeepDate();

    [SituationWord(NewPlayer, "a really new player, who meets the first story and every guide")]
    private static void New() { }

    [SituationWord(AllAwake,
        "nothing rests: every event, offer and guide comes by its own rules, as for a real player")]
    private static void Everything() { }
}
