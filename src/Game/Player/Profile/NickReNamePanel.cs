/*
 * Lets the player change her name. OnInputChange judges each edit and sets Clickable, on which
 * confirming depends. OnClickConfirm goes straight to Finish if she can pay; otherwise it offers
 * diamonds, and a purchase leads through OnPurchased to Finish. Finish checks once more, renames
 * if it may, and closes.
 */
namespace LumoGame;

public sealed class NickReNameDiaglog : BaseDialog
{
    public NickReNamePanel panel = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        panel.inputNickName.Focus();
    }
}

/// <summary>Takes a new name: the first one free, later ones for diamonds.</summary>
public sealed class NickReNamePanel : Component
{
    public const int DiamondNeedAmount = 100;

    private const string TextLength = "1019704";
    private const int Shortest = 2, Longest = 16;
    private const float ShakeTime = .5f, ShakeStrength = 6;

    public TextInput inputNickName = null!;
    public Button btnConfirm = null!, closeButton = null!;
    public Label lengthTips = null!, textDiamond = null!;
    public Node freeTips = null!, costTips = null!;

    /// <summary>The button only looks switched off: it still has to answer a name of the wrong length.</summary>
    public Sprite GreenSprite = null!, AshSprite = null!;

    public Outline textOutline = null!;
    public Color GreenColor, AshColor;

    /// <summary>
    /// True only for a name of 2 to 16 characters that differs from the current one.
    /// </summary>
    public bool Clickable { get; private set; }

    private static UserModel Player => ProxyManager.userProxy.Model;

    /// <summary>
    /// The first change needs no diamonds, so the purse is looked at only for later ones.
    /// </summary>
    private static bool CanPay => Player.IsFristReName || ProxyManager.userProxy.HasDiamonds(DiamondNeedAmount);

    public void OnInputChange(string text)
    {
        Clickable = text != AvatarAndNickHelper.UserNickName && Fits(text);
        (btnConfirm.Get<Image>()!.Sprite, textOutline.OutlineColor) = Clickable
            ? (GreenSprite, GreenColor)
            : (AshSprite, AshColor);
    }

    public void OnClickConfirm()
    {
        // A wrong length needs no return here, because it has made Clickable false. A fitting but
        // unchanged name stops there too, only without the shake.
        if (!Fits(inputNickName.Text))
        {
            inputNickName.Focus();
            // Brings a running shake to its end first, so that quick taps do not start the next
            // one from a shifted place.
            lengthTips.Node.KillTweens(complete: true);
            lengthTips.Node.Shake(ShakeTime, new Vector2(ShakeStrength));
        }
        if (!Clickable) return;
        if (CanPay) Finish();
        else UIManager.OfferDiamonds(DiamondNeedAmount,
            new ShopDialog.Data { PurchaseSuccessCloseAction = OnPurchased });
    }

    public void OnClickClose() => GameEntry.UI.CloseUIForm(UIFormType.NickReNameDiaglog);

    public void CostAndReName() => ProxyManager.userProxy.Rename(inputNickName.Text, DiamondNeedAmount);

    public void OnPurchased()
    {
        // A purchase may end after the panel has gone from sight; then nothing is renamed.
        if (Node.ActiveInTree) Run(FinishWithFrame());
    }

    protected override void OnCreated()
    {
        inputNickName.Changed.Add(OnInputChange);
        inputNickName.Submitted.Add(OnClickConfirm);
        btnConfirm.Clicked.Add(OnClickConfirm);
        closeButton.Clicked.Add(OnClickClose);
    }

    protected override void OnEnabled()
    {
        inputNickName.Text = AvatarAndNickHelper.UserNickName;
        freeTips.Active = Player.IsFristReName;
        costTips.Active = !Player.IsFristReName;
        lengthTips.Text = TextLength.ToLocalizedString(Shortest, Longest);
        textDiamond.Text = $"{DiamondNeedAmount}";
        // The current name is no change, so the button starts out ash.
        OnInputChange(AvatarAndNickHelper.UserNickName);
    }

    /// <summary>
    /// Length counts UTF-16 units, so many an emoji counts as two.
    /// </summary>
    private static bool Fits(string name) => name.Length is >= Shortest and <= Longest;

    private IEnumerator<Wait> FinishWithFrame()
    {
        yield return Wait.FrameEnd;
        Finish();
    }

    private void Finish()
    {
        // Name and purse may have changed since the click, so both are checked again. The dialog
        // closes even if the renaming is left out.
        if (Clickable && CanPay) CostAndReName();
        OnClickClose();
    }
}
