/*
 * Runs the opening of waiting packs, from the torn wrapper to the counted cards, in one dialog.
 * ShowNextPack takes a pack, resets the views and plays tearing, dealing and revealing as one
 * sequence; skipping replaces that with the end pose. Both ways lead to OfferCards, whose button
 * sends the cards off and then calls CloseSelf, which tries the next pack. When none is left,
 * pages and volumes finished along the way are celebrated before the dialog closes. The current
 * pack is kept in opened and its animation in seq.
 */
namespace LumoGame;

public sealed class DecorationPackRewardDialog : PanelDialog<DecorationPackRewardPanel>
{
    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        if (!isShutdown) DecorationManager.Instance.OnPacksShown();
    }
}

/// <summary>Opens the waiting packs one after another. A pack is in the album from the moment it shows.</summary>
public sealed class DecorationPackRewardPanel : DialogPanel
{
    private const int PackSound = 3027, RevealSound = 3028, CardSound = 3029, ProgressSound = 3031;
    private const float PackLow = -160, PackLowScale = 1.05f, CardFlight = .25f, FanTilt = 5, FanDrop = 7;

    public Node Stage = null!, Pack = null!, StarIcon = null!, AlbumIcon = null!;
    public Image PackBody = null!, PackStrip = null!;
    public Label PackName = null!, StarCount = null!;
    public CountBar TopProgress = null!;
    public DecorationCard[] Cards = [];
    public Button TapToGet = null!, SkipDrawCardButton = null!;
    public Particles TearEffect = null!, SkipDrawCardEffect = null!;
    public DecorationThemeFinishPanel FinishPanel = null!;

    /// <summary>
    /// Gathers over the packs of one opening, so the celebration comes once, after the last.
    /// </summary>
    private readonly List<FinishParam> finished = [];
    private OpenedPack opened = null!;
    private Sequence? seq;

    /// <summary>
    /// The views in use: a pack of 4 takes the first 4, and the rest stay hidden.
    /// </summary>
    private IEnumerable<DecorationCard> Dealt => Cards.Take(opened.Cards.Count);

    public override void OnOpen(object? userData)
    {
        Stage.Active = true;
        FinishPanel.Node.Active = false;
        finished.Clear();
        if (!ShowNextPack()) Dialog.Close(ignoreFade: true);
    }

    public override void OnClosed()
    {
        seq?.Kill();
        FinishPanel.StopTimers();
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataCoinChangeNotify);
    }

    protected override void OnCreated()
    {
        SkipDrawCardButton.Clicked.Add(OnClickSkipDrawCard);
        TapToGet.Clicked.Add(OnClickTapToGet);
    }

    /// <summary>
    /// Returns false when no pack is waiting, before anything on the stage is touched.
    /// </summary>
    private bool ShowNextPack()
    {
        if (DecorationManager.Instance.OpenNextPack() is not { } next) return false;
        opened = next;
        finished.AddRange(next.Finished);
        PackName.TextKey = next.Pack.NameKey();
        StarCount.Text = $"{next.StarsBefore}";
        TopProgress.Show(next.CardsBefore, next.Volume.CardCount);
        PackBody.Sprite = AlbumLooks.Art($"story/cards/{next.Pack.Picture}");
        PackStrip.Sprite = AlbumLooks.Art($"story/cards/{next.Pack.Picture}-strip");
        // Hides every view first; RefreshUI switches back on just those that get a card. It must
        // run before Deal and Reveal, which read IsNew.
        foreach (var view in Cards) view.Node.Active = false;
        foreach (var (view, card) in Cards.Zip(next.Cards)) view.RefreshUI(card);
        TapToGet.Node.Active = false;
        SkipDrawCardButton.Node.Active = false;
        PackName.Node.PopIn();
        GameEntry.Sound.PlaySound(PackSound);
        // The three builders run now and set their start poses at once; only the motion waits its
        // turn.
        seq = Motion.Sequence().OwnedBy(this).Append(TearOpen()).Append(Deal()).Append(Reveal()).Call(OfferCards);
        return true;
    }

    private Sequence TearOpen()
    {
        var strip = PackStrip.Node;
        (Pack.Scale, Pack.LocalAngle, Pack.AnchoredPosition) = (0, 0, default);
        strip.Active = true;
        strip.LocalAngle = 0;
        strip.AnchoredPosition = default;
        return Motion.Sequence()
            .Append(Pack.ScaleTo(1.5f, .3f).Ease(Ease.OutBack))
            .Append(Pack.ShakeAngle(.4f, 6, 18, fadeOut: false))
            .Call(() =>
            {
                SkipDrawCardButton.Node.Active = true;
                TearEffect.Play();
            })
            .Append(strip.MoveTo(new Vector2(300, 50), .45f, Space.Anchored).Ease(Ease.InQuad))
            .Join(strip.TurnTo(-50, .45f))
            .Join(Pack.MoveYTo(PackLow, .4f, Space.Anchored).Ease(Ease.InOutQuad))
            .Join(Pack.ScaleTo(PackLowScale, .4f))
            .Join(Pack.TurnTo(0, .1f))
            .Call(() => strip.Active = false);
    }

    // Doubles show at once; new cards keep their secret until all lie there.
    private Sequence Deal()
    {
        // Cards set off .25 s apart but fly for .35 s, so flights overlap by .1 s. A duplicate
        // starts its flip before it lands: as second card it flies from .25 to .6 and flips from
        // .5 to .8.
        var deal = Motion.Sequence();
        foreach (var (index, view) in Dealt.Index())
        {
            var (place, at) = (PlaceOf(index), index * CardFlight);
            (view.Node.AnchoredPosition, view.Node.LocalAngle) = (new Vector2(0, PackLow), 0);
            deal.CallAt(at, () => GameEntry.Sound.PlaySound(CardSound))
                .Insert(at, view.Node.MoveTo(place.At, CardFlight * 1.4f, Space.Anchored).Ease(Ease.OutCubic))
                .Join(view.Node.ScaleTo(place.Scale, CardFlight * 1.4f))
                .Join(view.Node.TurnTo(place.Angle, CardFlight * 1.4f));
            if (!view.IsNew) deal.Insert(at + CardFlight, view.Flip(() => { }));
        }
        return deal.Wait(.15f);
    }

    private Sequence Reveal()
    {
        var reveal = Motion.Sequence();
        // Lowest grade first, so the best card comes last; equal grades keep their dealing order.
        // A card moves in front before it turns, because it swells over its neighbours.
        foreach (var view in Dealt.Where(view => view.IsNew).OrderBy(view => view.Card.cardStarGrade))
            reveal.Call(() => view.Node.SiblingIndex = Cards.Length - 1).Append(view.Flip(Celebrate));
        return reveal;
    }

    /// <summary>Up to three cards lie in one fan, more in two.</summary>
    private (Vector2 At, float Angle, float Scale) PlaceOf(int index)
    {
        // Five cards give an upper row of 3 and a lower one of 2. Index 0 has side -1 and lies at
        // x -114, y 177, angle 5; index 3 opens the lower row with side -.5, at x -57, y 22.5,
        // angle 2.5. An upper row of 1 or 2 gets larger cards and wider gaps.
        var count = Dealt.Count();
        var upper = count <= 3 ? count : (count + 1) / 2;
        var (inRow, column, y) = index < upper
            ? (upper, index, count > upper ? 184 : 110)
            : (count - upper, index - upper, 26);
        var (side, scale) = (column - (inRow - 1) / 2f, upper < 3 ? 1.04f : .92f);
        return (new Vector2(side * (upper < 3 ? 140 : 114), y - Math.Abs(side) * FanDrop), -side * FanTilt, scale);
    }

    private static void Celebrate()
    {
        GameEntry.Sound.PlaySound(RevealSound);
        UIManager.ShakePhone();
    }

    private void OnClickSkipDrawCard()
    {
        // The old sequence must stop first, or it would go on moving the nodes posed here. Its
        // OfferCards call goes with it, so the new sequence has to make that call.
        seq?.Kill();
        (Pack.Scale, Pack.LocalAngle, Pack.AnchoredPosition) = (PackLowScale, 0, new Vector2(0, PackLow));
        PackStrip.Node.Active = false;
        SkipDrawCardButton.Node.Active = false;
        seq = Motion.Sequence().OwnedBy(this);
        foreach (var (index, view) in Dealt.Index())
        {
            var place = PlaceOf(index);
            (view.Node.AnchoredPosition, view.Node.LocalAngle, view.Node.Scale) = (place.At, place.Angle, 0);
            // Clears a half-done flip or tremble, which lives on the card's Root and not on the
            // Node scaled here.
            view.ShowSide(front: true);
            seq.Insert(0, view.Node.ScaleTo(place.Scale, .35f).Ease(Ease.OutBack));
        }
        seq.Call(OfferCards);
        SkipDrawCardEffect.Play();
        Celebrate();
    }

    private void OfferCards()
    {
        SkipDrawCardButton.Node.Active = false;
        TapToGet.Node.Active = true;
        TapToGet.Node.PopIn();
    }

    private void OnClickTapToGet()
    {
        TapToGet.Node.Active = false;
        // The display climbs from the totals before this pack, one arrival at a time, in local
        // copies; opened itself stays unchanged.
        var (stars, cards, total) = (opened.StarsBefore, opened.CardsBefore, opened.Volume.CardCount);
        seq = Motion.Sequence().OwnedBy(this).Append(Pack.ScaleTo(0, .25f).Ease(Ease.InBack));
        foreach (var (index, view) in Dealt.Index())
        {
            var at = index * .12f;
            if (view.IsNew) seq.Insert(at, view.ShowToUp(AlbumIcon).Call(CountCard));
            else seq.Insert(at, view.ShowChangeToStar(StarIcon, () => CountStars(view.Card)));
        }
        seq.Wait(.5f).Call(CloseSelf);

        void CountCard()
        {
            // Holds just for the first new card of the pack, since cards grows right after, so the
            // sound plays once.
            if (cards == opened.CardsBefore) GameEntry.Sound.PlaySound(ProgressSound);
            TopProgress.Show(Math.Min(++cards, total), total);
            Bump(AlbumIcon);
        }

        void CountStars(Card card)
        {
            stars += CardDraw.GetCardDecomposedStarCount(card);
            StarCount.Text = $"{stars}";
            Bump(StarIcon);
        }
    }

    private static void Bump(Node icon)
    {
        // Cards set off .12 s apart while an icon takes .2 s to settle, so an earlier shrink may
        // still be running and would fight the new one.
        icon.KillTweens();
        icon.Scale = 1.35f;
        icon.ScaleTo(1, .2f);
        icon.FindAll<Particles>().First().Play();
    }

    private void CloseSelf()
    {
        if (ShowNextPack()) return;
        if (finished.Count == 0) Dialog.Close();
        else
        {
            Stage.Active = false;
            FinishPanel.Show(finished, () => Dialog.Close());
        }
    }
}
