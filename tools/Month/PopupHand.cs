namespace Tools;

/// <summary>Answers popups and guides, also those in a level.</summary>
internal sealed class PopupHand(PlayedGame game) : IHand
{
    private const float Moment = .5f;

    private PopupAnswers? answers;
    private App? answered;
    private bool isSurprised;

    /// <summary>Takes in what has opened; two popups that open at once by themselves are an error in the log.</summary>
    public void Look(bool isVisit)
    {
        if (PopupAnswers.Open.Count == 0 || answered != game.App) answers = null;
        if (PopupAnswers.Open.Count == 0) return;
        answered = game.App;
        answers ??= new PopupAnswers(new Script(game.Host, []));
        isSurprised |= answers.SeesNew(areWanted: isVisit);
    }

    public float? Act()
    {
        if (PopupAnswers.Open.Count == 0)
        {
            answers = null;
            return null;
        }
        if (answers is null || answered != game.App) Look(isVisit: true);
        if (isSurprised)
        {
            isSurprised = false;
            return Moment;
        }
        try
        {
            game.Note($"answer {answers!.Answer()}");
        }
        catch (TimeoutException endless)
        {
            game.Complain(endless.Message);
            game.Kill();
        }
        return Moment;
    }
}
