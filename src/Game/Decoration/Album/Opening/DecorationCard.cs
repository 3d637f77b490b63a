/*
 * Plays one drawn card from its dealt back to its exit, either into the album or as stars.
 * RefreshUI must come first: it stores the card that IsNew reads and undoes what an earlier exit
 * left behind. Flip then turns the card up, and ShowChangeToStar or ShowToUp takes it away. Those
 * three only build sequences, which the caller places on its own timeline, while ShowSide sets a
 * side at once.
 */
namespace LumoGame;

/// <summary>A card that comes out of a pack face down.</summary>
public sealed class DecorationCard : Component
{
    private const float HalfTurn = .15f, Tremble = .55f;
    private const int StarSound = 3030;

    public Node Root = null!, CardLight = null!, DecomposedStar = null!;
    public CardFace Front = null!;
    public Image Back = null!;
    public Label DecomposedStarText = null!;
    public Particles Effects = null!;

    public Card Card { get; private set; } = null!;

    public bool IsNew => Card.isNewCard;

    public void RefreshUI(Card card)
    {
        Card = card;
        Front.Show(card, card.isNewCard);
        Back.Sprite =
            AlbumLooks.Art(card.cardStarGrade == StarGrade.FiveStar ? "story/cards/back-5" : "story/cards/back");
        DecomposedStarText.Text = CardDraw.GetCardDecomposedStarCount(card).Times();
        Node.Active = true;
        Node.Scale = 0;
        // ShowToUp leaves the alpha at 0, and ShowChangeToStar moves the star and hides its
        // number, so a reused view needs these put back.
        Get<CanvasGroup>()!.Alpha = 1;
        DecomposedStar.AnchoredPosition = new Vector2(-30, -6);
        DecomposedStarText.Node.Active = true;
        ShowSide(front: false);
    }

    /// <summary>Stands still with that side up, whatever it was doing.</summary>
    public void ShowSide(bool front)
    {
        Root.Scale = 1;
        Root.LocalAngle = 0;
        Root.AnchoredPosition = default;
        DecomposedStar.Scale = 1;
        Turn(front);
    }

    /// <summary>A rare new card trembles first, and every new one swells as it shows.</summary>
    public Sequence Flip(Action shown)
    {
        var flip = Motion.Sequence();
        if (IsNew && Card.cardStarGrade >= StarGrade.FourStar)
        {
            flip.Call(() => CardLight.Active = true)
                .Append(Root.ShakeAngle(Tremble, 7, 22, fadeOut: false)).Join(Root.ScaleTo(1.18f, Tremble));
        }
        // The sides change while the width is 0, so the swap can't be seen. The angle reset drops
        // any tilt left by the shake.
        flip.Append(Root.ScaleXTo(0, HalfTurn).Ease(Ease.InQuad)).Call(() =>
        {
            Root.LocalAngle = 0;
            Turn(front: true);
            if (IsNew) Effects.Play();
            shown();
        });
        // A duplicate only widens again, .3 s in all. A new card takes .57 s, or 1.12 s with the
        // tremble.
        if (!IsNew) return flip.Append(Root.ScaleXTo(1, HalfTurn));
        return flip.Append(Root.ScaleTo(1.25f, HalfTurn)).Wait(.15f).Append(Root.ScaleTo(1, .12f));
    }

    public Sequence ShowChangeToStar(Node counter, Action arrived) => Motion.Sequence()
        .Append(Root.ScaleTo(0, .2f))
        .Append(DecomposedStar.ScaleTo(1.7f, .2f).Ease(Ease.OutBack))
        .Join(DecomposedStar.MoveTo(new Vector2(-14, 0), .2f, Space.Anchored))
        .Wait(.3f)
        .Call(() => DecomposedStarText.Node.Active = false)
        .Append(DecomposedStar.FlyTo("card-star", counter.WorldPosition))
        .Call(() =>
        {
            DecomposedStar.Active = false;
            GameEntry.Sound.PlaySound(StarSound);
            arrived();
        });

    public Sequence ShowToUp(Node album) => Motion.Sequence()
        .Call(() => CardLight.Active = false)
        .Append(Root.FlyTo("card", album.WorldPosition))
        .Append(Get<CanvasGroup>()!.FadeTo(0, .08f));

    /// <summary>
    /// Light and star exclude each other: face up, a new card has the light and a duplicate the
    /// star; face down, neither shows.
    /// </summary>
    private void Turn(bool front)
    {
        Front.Node.Active = front;
        Back.Node.Active = !front;
        CardLight.Active = front && IsNew;
        DecomposedStar.Active = front && !IsNew;
    }
}
