namespace Tools;

/// <summary>
/// Looks around in what she has opened herself: claims, pays what she likes, and tries buttons that she does not know
/// yet. When she has had enough, the popups' hand leads her out.
/// </summary>
internal sealed class CuriousHand(Finger finger, Purse purse, Random chance) : IHand
{
    private const float Moment = .7f;
    private const int MostTapsOfButton = 3;

    /// <summary>They are ways out, or lead to the device.</summary>
    private static readonly string[] Exits = ["HomeBtn", "CloseButton", "closeButton", "BackButton"];

    private readonly Dictionary<string, int> taps = [];
    private int patience;
    private Vector2 place;

    /// <summary>What has opened since the last look came of her own tap.</summary>
    public bool HasTapped { get; private set; }

    public void Begin(int deeds) => patience = deeds;

    public float? Act()
    {
        HasTapped = false;
        if (UIManager.TryGetUIForm(UIFormType.StoreSheet, out StoreSheet? sheet))
        {
            // She decides only once, so the sheet has to stand still.
            var before = place;
            place = sheet.ConfirmPurchase.Node.WorldPosition;
            if (place != before) return Moment;
            finger.Tap(purse.Confirms() ? sheet.ConfirmPurchase.Node : sheet.CancelPurchase.Node);
            return Moment;
        }
        if (TileEntryManager.InTileGame || patience <= 0 || PopupAnswers.Open is not [.., var top] open) return null;
        if (open.Exists(form => form is NewPlayerGuideUI or BoxRewardTipsDialog) || Wish(top) is not { } wish)
            return null;
        patience--;
        HasTapped = true;
        taps[NameOf(top, wish)] = TapsOf(top, wish) + 1;
        finger.Tap(wish);
        return Moment;
    }

    private Node? Wish(GuiForm form)
    {
        Node[] buttons =
        [
            .. form.Node.FindAll<Button>()
            .Where(button => !button.Node.Get<BackKey>().Alive() && !Exits.Contains(button.Node.Name))
                .Select(button => button.Node).Where(Script.IsWithinReach)
                .Where(node => !GivesGameUp(form, node))
                .Where(node => node.Get<PriceButton>() is not { } price || !price.Alive() || purse.Pays(price)),
        ];
        if (buttons.Length == 0) return null;
        var least = buttons.Min(node => TapsOf(form, node));
        if (least >= MostTapsOfButton && chance.Next(3) > 0) return null;
        Node[] newest = [.. buttons.Where(node => TapsOf(form, node) == least)];
        return newest[chance.Next(newest.Length)];
    }

    /// <summary>No curiosity goes that far: an older game would take the place of hers, or none at all.</summary>
    private static bool GivesGameUp(GuiForm form, Node button) => form switch
    {
        LoginReplaceUserDataDialog choice => button == choice.ReplaceBtn.Node,
        CloseAccountTipsDialog farewell => button == farewell.Delete.Node,
        _ => false,
    };

    private int TapsOf(GuiForm form, Node button) => taps.GetValueOrDefault(NameOf(form, button));

    private static string NameOf(GuiForm form, Node button) => $"{form.Name}/{button.Name}";
}
