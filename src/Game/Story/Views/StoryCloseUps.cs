namespace LumoGame;

/// <summary>The close-ups on the screen, one for each character, and how many talks each has left.</summary>
public sealed class StoryCloseUps : Component
{
    private const int SpeakerOrder = 10, OthersOrder = 1;

    /// <summary>Seconds between two talks when no close-up leaves.</summary>
    private const float Breath = .2f;

    public Node closeUpUIPrefab = null!;

    private readonly Dictionary<int, CloseUpData> closeUpDict = [];

    private sealed record CloseUpData(StoryForeground data, StoryCloseUpUI ui)
    {
        public int remainLiveTime = data.closeUpLiveTime;
    }

    /// <summary>Tells whether a new one has entered.</summary>
    public bool Show(StoryForeground foreground, StoryRole? role)
    {
        var key = foreground.character?.characterID;
        var known = key is { } id ? closeUpDict.GetValueOrDefault(id) : null;
        if (known is not null) known.ui.Show(foreground, role, animation: false);
        else if (key is not null
            && (role is not null || foreground.closeUp is not null || foreground.useCharacterPrefab))
        {
            var view = closeUpUIPrefab.Copy(Node).Get<StoryCloseUpUI>()!;
            view.Show(foreground, role, animation: true);
            closeUpDict[key.Value] = new CloseUpData(foreground, view);
        }
        foreach (var (_, closeUp) in closeUpDict.OrderBy(pair => OrderOf(pair.Value, pair.Key == key)))
            closeUp.ui.Node.SetLast();
        return known is null;
    }

    /// <summary>
    /// Lets those leave whose time is up, and tells how long that takes. Those without an exit stay for some seconds
    /// after it.
    /// </summary>
    public float EndTalk(bool all, float lingering)
    {
        var leaving = closeUpDict.Where(pair => all || --pair.Value.remainLiveTime <= 0).ToList();
        var animated = leaving.Exists(static pair => pair.Value.data.closeUpExitAnim);
        var seconds = leaving.Count == 0 ? Breath : animated ? StoryCharacter.CLOSEUP_HIDE_TIME : 0;
        foreach (var (key, closeUp) in leaving)
        {
            closeUpDict.Remove(key);
            if (closeUp.data.closeUpExitAnim) closeUp.ui.Hide();
            else closeUp.ui.After(seconds + lingering, closeUp.ui.Hide);
        }
        return seconds;
    }

    private static int OrderOf(CloseUpData closeUp, bool speaks) =>
        closeUp.data.closeUpOrder > 0 ? closeUp.data.closeUpOrder : speaks ? SpeakerOrder : OthersOrder;
}
