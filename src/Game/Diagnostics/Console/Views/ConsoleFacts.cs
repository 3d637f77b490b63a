/*
 * Rebuilds the list of facts on every update and writes one label for each. The story's place
 * comes from the running story or, without one, from a preference that is written when the
 * component is disabled, so the last place outlives the run.
 */
namespace LumoGame;

/// <summary>Where the player stands, kept up to date while it is shown.</summary>
public sealed class ConsoleFacts : Component
{
    private const string kpartMessage = "kpartMessage_DebugLog", Nowhere = "0-0-0-0";

    public Label fact = null!;

    private SlotList<Label> Labels => field ??= ConsoleList.Of(fact);

    /// <summary>Chapter, scene, talk and order; before any story of this run, what was shown last.</summary>
    private static string StoryPlace => StoryRecorder.Current is { chapterId: not 0 } at
        ? $"{at.chapterId}-{at.scene}-{at.talk}-{at.order}"
        : PrefsUtils.GetString(kpartMessage, Nowhere);

    /// <summary>
    /// The first match wins, so somebody who has bought is Paying whatever the advert flags say; Ad
    /// tier is left for advert users outside ROAS.
    /// </summary>
    private static string UserType =>
        ShopManager.Instance.HasPurChase() ? "Paying"
        : !AdRoasManger.Instance.IsAdUser ? "General"
        : AdRoasManger.Instance.IsAdRoasUser ? "Ad ROAS"
        : "Ad tier";

    protected override void OnUpdate()
    {
        var player = ProxyManager.userProxy;
        List<(string Name, object Value)> facts =
        [
            ("Level", PuzzleMatchManager.CurrentLevel), ("Chapter", player.Model.ChapterID),
            ("Task group", player.Model.TaskListGroupID),
            ("Story", StoryPlace), ("Days", player.UserActiveDay), ("Group", UserType),
            ("Cycle", LevelConfigManager.Instance.GetLevelCircleIndex()),
            ("Levels", $"v{LevelConfigManager.LevelVersion}"),
            ("Exp", LevelConfigManager.Instance.localConfig.exp),
            ("Paid", ShopManager.Instance.HasPurChase() ? "yes" : "no"),
            ("Rewarded", AdManager.Instance.RewardAdShownTotalCount),
            ("Interstitials", AdManager.Instance.InterAdShownTotalCount),
        ];
        Labels.Fill(facts, static (label, shown) => label.Text = $"{shown.Name}  <color=#FFE36B>{shown.Value}</color>");
    }

    /// <summary>
    /// Without a running story, StoryPlace gives back the stored text, so saving it keeps the older
    /// place; if nothing was stored yet, 0-0-0-0 is written.
    /// </summary>
    protected override void OnDisabled() => PrefsUtils.SetString(kpartMessage, StoryPlace);
}
