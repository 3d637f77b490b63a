/*
 * Gives callers a singleton on which recordIfNotificationIsOn can be called without effect.
 */
namespace LumoGame;

[NotBuilt]
public sealed class NativeSample : Singleton<NativeSample>
{
    public void recordIfNotificationIsOn() { }
}
