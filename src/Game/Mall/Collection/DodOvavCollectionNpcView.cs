namespace LumoGame;

/// <summary>A card of the book: somebody's portrait, a special guest's heart, and what there is to take.</summary>
public sealed class DodOvavCollectionNpcView : Component
{
    private const string TextFull = "1028701";

    /// <summary>A guest's portrait stands on the bar of hearts.</summary>
    private const float HeartsHeight = 12;

    public Image board = null!, portrait = null!, heart = null!;
    public Node unknown = null!, hearts = null!;
    public CountBar progress = null!;
    public Label count = null!;
    public Sprite fullHeart = null!, emptyHeart = null!;

    /// <summary>The whole card, while it gives something, and the present on its corner.</summary>
    public Button gift = null!;

    public Node present = null!;

    public void Show(DRDodOvavNPC npc, bool isKnown = true, bool isOwed = false)
    {
        portrait.Sprite = isKnown ? MallArt.Portrait(npc.Image) : null;
        portrait.Node.Active = portrait.Sprite is not null;
        unknown.Active = portrait.Sprite is null;
        var guest = isKnown ? MallGuests.Find(npc.Id) : null;
        hearts.Active = guest is not null;
        portrait.Node.AnchoredPosition = new Vector2(0, guest is null ? 0 : HeartsHeight);
        if (guest is not null) ShowHearts(DodOvavManager.Instance.GetNpcAffection(npc.Id), guest.AffectionRequired);
        present.Active = isOwed;
        gift.Interactable = isOwed;
    }

    private void ShowHearts(int affection, int required)
    {
        heart.Sprite = affection > 0 ? fullHeart : emptyHeart;
        progress.Show(affection, required);
        if (affection >= required) count.Text = TextFull.ToLocalizedString();
    }
}
