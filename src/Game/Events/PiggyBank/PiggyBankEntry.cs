/*
 * Plays nothing: ShowPiggyBankAnim calls done at once, so its caller goes straight on.
 */
namespace LumoGame;

[NotBuilt]
public sealed class PiggyBankEntry : EventEntry<PiggyBankEntry>
{
    public void ShowPiggyBankAnim(Action done) => done();
}
