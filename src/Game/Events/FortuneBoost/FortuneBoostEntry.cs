/*
 * The boost's home button, whose gain show ends at once.
 */
namespace LumoGame;

[NotBuilt]
public sealed class FortuneBoostEntry : EventEntry<FortuneBoostEntry>
{
    public void AddTokenOnSuccessLevel(int tokens, bool doubled, Action done) => done();
}
