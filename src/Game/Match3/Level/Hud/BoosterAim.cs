/*
 * Answers a tap on any tool with the same toast; ToolFor gives null, which callers must expect,
 * and the other methods do nothing.
 */
namespace MatchGame.UI;

/// <summary>Takes a tool in hand, or sells it.</summary>
[NotBuilt]
public static class BoosterAim
{
    private const string ComingSoonKey = "530100";

    public static void HandleBoosterClick(BoosterType type) => UIManager.ToastLocalized(ComingSoonKey);

    public static CandyBooster? ToolFor(BoosterType type) => null;

    public static void ConsumeBooster(IBuyBoosterButton button) { }

    public static void RefreshBoosterButtonsEffect(bool show) { }

    public static void ShowBallon() { }
}
