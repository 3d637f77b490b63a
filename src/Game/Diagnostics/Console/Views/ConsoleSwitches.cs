/*
 * Ties each toggle to a pair of functions, one that reads a setting and one that writes it. Bind
 * stores the reader for OnUpdate, which copies the settings back into the toggles every frame, and
 * hangs the writer on the toggle's change. The settings therefore stay the truth, and a toggle
 * holds no state of its own that could go stale.
 */
namespace LumoGame;

/// <summary>The console's toggles. Each shows what it stands for, whoever changes that.</summary>
public sealed class ConsoleSwitches : Component
{
    public Toggle BlockGuideToggle = null!, IAPToggle = null!, debugInfoToggle = null!;
    public Toggle aDCacheToggle = null!, AdUserToggle = null!, IAPRetainToggle = null!;

    private readonly List<(Toggle Toggle, Func<bool> IsOn)> bound = [];

    protected override void OnCreated()
    {
        Bind(BlockGuideToggle, static () => DebugDialog.BlocksGuides, static on => DebugDialog.BlocksGuides = on);
        Bind(IAPToggle, static () => IAPManager.IAPEnable, static on => IAPManager.IAPEnable = on);
        Bind(IAPRetainToggle, static () => GameEntry.Setting.GetBool(nameof(IAPManager.ForceIAPRetain)),
            static on => IAPManager.ForceIAPRetain = on);
        Bind(aDCacheToggle, static () => AdManager.BlockAdCache, static on => AdManager.BlockAdCache = on);
        Bind(AdUserToggle, static () => ProxyManager.userProxy.IsAdUser, AdCommands.ForceAdUser);
        Bind(debugInfoToggle, static () => Fps.IsShown, static on => Fps.IsShown = on);
    }

    protected override void OnUpdate()
    {
        // Set silently, because a raised change would write the setting again and log a command
        // that nobody gave.
        foreach (var (toggle, isOn) in bound) toggle.SetSilently(isOn());
    }

    private void Bind(Toggle toggle, Func<bool> isOn, Action<bool> set)
    {
        bound.Add((toggle, isOn));
        toggle.Changed.Add(on =>
        {
            set(on);
            // The label is read at the moment of the change, so the log has the words on the
            // screen.
            DebugLogHelper.LogCommond($"{toggle.Node.Find<Label>()!.Text} {(on ? "on" : "off")}");
        });
    }
}
