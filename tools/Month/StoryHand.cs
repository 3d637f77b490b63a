namespace Tools;

/// <summary>Reads the story, and waits while one scene gives way to another.</summary>
internal sealed class StoryHand(PlayedGame game, Finger finger) : IHand
{
    private const float Moment = .5f;

    public float? Act()
    {
        if (StoryManager.Instance is { CurrentTalk: not null })
        {
            game.Follow("read");
            return Moment;
        }
        if (GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) return null;
        if (finger.Answering("playButton") is { } play) finger.Tap(play);
        return Moment;
    }
}
