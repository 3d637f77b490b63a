/*
 * Offers a singleton whose Init does nothing, so calling it has no effect.
 */
namespace LumoGame;

[NotBuilt]
public sealed class DeadLoopChecker : MonoSingleton<DeadLoopChecker>
{
    public void Init() { }
}
