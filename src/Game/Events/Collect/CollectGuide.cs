/*
 * Opens a queued guide at the main page's collect entry, with its look given as a delegate, so
 * that the text names the kind of the round that runs when the delegate is called.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>Points at the sweet machine on the hub.</summary>
public static class CollectGuide
{
    private const string TextCollect = "30592";

    extension(NewPlayerGuideUI)
    {
        public static void ShowCollectGuide(Action? answered = null) => NewPlayerGuideUI.ShowGuide(new(CollectTile,
            Dimen3, Dimen4, UIFormType.MainPageUI, NewPlayerGuideUI.Entries + "CollectEntry")
        {
            IsEnQueue = true,
            OnAnswered = answered,
            Look = static () => new(Text, -150, new(70, 0), GuideLook.Left) { ShortHole = true },
        });
    }

    private static string Text => TextCollect.ToLocalizedString(TileCollectManager.Instance.GetCollectLocalName());
}
