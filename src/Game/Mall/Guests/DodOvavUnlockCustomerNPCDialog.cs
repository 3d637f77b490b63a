namespace LumoGame;

/// <summary>A store that has just opened has its first regular.</summary>
public sealed class DodOvavUnlockCustomerNPCDialog : PeopleDialog
{
    public sealed record DialogData(DRDodOvavNPC Npc, Action? OnClosed);

    public DodOvavCollectionNpcView card = null!;
    public Label nameText = null!;

    /// <summary>A tap beside it does the same.</summary>
    public Button Go = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Go.Clicked.Add(Answer);
    }

    protected override bool Present(object? userData, out Action? onClosed)
    {
        var data = userData as DialogData;
        onClosed = data?.OnClosed;
        if (data is null) return false;
        card.Show(data.Npc);
        nameText.TextKey = data.Npc.NameLocalizationId;
        DodOvavSound.Play(DodOvavSound.RewardPresentation);
        return true;
    }
}
