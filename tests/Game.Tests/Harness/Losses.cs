/*
 * Watches the player's balances and settings while an action runs and returns the names of those
 * that were spent or altered. Of() takes a first look as the baseline, looks again at each update
 * of the app, and hears of payments through an event. The action must therefore run frames of the
 * same host for balances to be compared.
 */
namespace Game.Tests;

/// <summary>What a player has spent or settled while something went on.</summary>
internal sealed class Losses
{
    private readonly HashSet<string> found = [];
    private readonly Dictionary<string, int> balances = [];

    /// <summary>
    /// Only Of() makes an instance, so the baseline look comes before any comparison.
    /// </summary>
    private Losses() { }

    public static HashSet<string> Of(HeadlessHost host, Action act)
    {
        var losses = new Losses();
        losses.Look();
        host.App.Updated += losses.Look;
        EventManager.Instance.AddEventListener(Constant.Event.PaymentWhenSucceed, losses.AddPayment);
        act();
        EventManager.Instance.RemoveEventListener(Constant.Event.PaymentWhenSucceed, losses.AddPayment);
        host.App.Updated -= losses.Look;
        return losses.found;
    }

    private void AddPayment(object?[]? _) => found.Add("money");

    private void Look()
    {
        Follow("coins", Wallet.Coins);
        Follow("diamonds", Wallet.Diamonds);
        for (var tool = BoosterType.Lollipop; tool <= BoosterType.BoardColorBomb; tool++)
            Follow($"{tool}", BoosterHelper.GetStock(tool));
        if (App.Current.Shown(nameof(AdvertPlayer.Poster)).Alive()) found.Add("an advert");
        Compare("language", (int)GameEntry.Localization.Language);
        Compare("avatar", AvatarAndNickHelper.UserAvatarID);
    }

    /// <summary>
    /// Compares with the preceding look, not the first: 5, 3, 9 is reported for the step to 3,
    /// though the end is higher. A name seen for the first time defaults to its own value and
    /// reports nothing.
    /// </summary>
    private void Follow(string name, int now)
    {
        if (now < balances.GetValueOrDefault(name, now)) found.Add(name);
        balances[name] = now;
    }

    /// <summary>
    /// For settings that have no better or worse value, so a change in either direction counts.
    /// </summary>
    private void Compare(string name, int now)
    {
        if (now != balances.GetValueOrDefault(name, now)) found.Add(name);
        balances[name] = now;
    }
}
