namespace LumoGame;

/// <summary>A bubble with what the bank holds, and the gains of a win that jump into the slot.</summary>
public sealed class PiggySavings : Component
{
    private const string TextFull = "30426";
    private const float Lead = .4f, CountTime = .5f, Stagger = .12f;

    public Node Bubble = null!, Slot = null!, Landing = null!;
    public Label Diamonds = null!, Coins = null!;

    /// <summary>Diamonds and coins: each is a picture with its amount, and hangs where it appears.</summary>
    public Node[] Gains = [];

    public void Show(PiggyBankData bank)
    {
        Bubble.Active = bank.currentDiamond > 0 || bank.currentCoin > 0;
        Diamonds.Text = bank.full ? TextFull.ToLocalizedString() : $"{bank.currentDiamond}";
        Coins.Text = bank.full ? TextFull.ToLocalizedString() : $"{bank.currentCoin}";
        foreach (var gain in Gains) gain.Active = false;
        Node.App.Sprites.Prepare(Bubble);
    }

    /// <summary>Shows one win going into a bank; <paramref name="landed"/> comes as the last of it drops in.</summary>
    public Sequence Feed(PiggyBankData before, Action landed)
    {
        Show(before);
        var after = before.Fed();
        return Motion.Sequence()
            .Insert(Lead, Toss(Gains[0], before.levelGainDiamond))
            .Insert(Lead + Stagger, Toss(Gains[1], before.levelGainCoin))
            .CallAt(Lead, () => GameEntry.Sound.PlaySound(GainFlight.TakeOffSound))
            .Call(() =>
            {
                Bubble.Active = true;
                Landing.Active = false;
                Landing.Active = true;
                GameEntry.Sound.PlaySound(GainFlight.LandingSound);
                landed();
            })
            .Append(Diamonds.DOIntText(before.currentDiamond, after.currentDiamond, CountTime))
            .Join(Coins.DOIntText(before.currentCoin, after.currentCoin, CountTime))
            .Call(() => Show(after));
    }

    protected override void OnDisabled() => Landing.Active = false;

    private Sequence Toss(Node gain, int amount)
    {
        gain.Active = true;
        gain.Scale = 0;
        gain.AnchoredPosition = Vector2.Zero;
        var label = gain.FindAll<Label>(withHidden: true).First();
        label.Node.Active = true;
        label.Text = amount.Gained();
        var slot = gain.Parent!.FromScreen(Slot.ToScreen(Vector2.Zero));
        return Motion.Sequence()
            .Append(gain.ScaleTo(1.1f, .2f)).Append(gain.ScaleTo(1, .1f)).Wait(.4f)
            .Call(() => label.Node.Active = false)
            .Append(gain.FlyTo("savings", slot, Space.Anchored))
            .Call(() => gain.Active = false);
    }
}
