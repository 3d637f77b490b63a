/*
 * Holds the two buttons by which a player gets out of a story, each shown and hidden by game
 * events. Both register in OnCreated through Listen, so StoryListener removes their listeners when
 * they are destroyed.
 */
namespace LumoGame;

/// <summary>Leaves a story that is played again.</summary>
public sealed class StoryBackButton : StoryListener
{
    public Button btnBack = null!;

    /// <summary>
    /// Does nothing when the current procedure is not a ProcedureStory.
    /// </summary>
    public static void ClickBackBtn() => (GameEntry.Procedure.CurrentProcedure as ProcedureStory)?.LeaveReplay();

    protected override void OnCreated()
    {
        btnBack.Clicked.Add(ClickBackBtn);
        // Exactly one argument, true, shows the button; anything else hides it.
        Listen(Constant.Event.StoryBackButtonShow, args => btnBack.Node.Active = args is [true]);
    }
}

/// <summary>Ends the whole story.</summary>
public sealed class StorySkipButton : StoryListener
{
    public Button btnSkip = null!;

    /// <summary>
    /// Just announces the click; ending the story is left to those who listen for the event.
    /// </summary>
    public static void OnClickButton() => EventManager.Instance.NotifyEvent(Constant.Event.StorySkipButtonClick);

    public void Show(bool show)
    {
        btnSkip.Node.Active = show;
        TLog.chapter_skip("show");
    }

    protected override void OnCreated()
    {
        btnSkip.Clicked.Add(OnClickButton);
        Listen(Constant.Event.StorySkipButtonShow, _ => Show(true));
        Listen(Constant.Event.StorySkipButtonHide, _ => Show(false));
    }
}
