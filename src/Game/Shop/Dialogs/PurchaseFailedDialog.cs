namespace LumoGame;

/// <summary>What has become of a purchase that brought nothing, or nothing so far.</summary>
public enum PurchaseEnd { Failed, Useless, Unfinished }

/// <summary>Says why nothing was bought, and whether anything was charged.</summary>
public sealed class PurchaseFailedDialog : BaseDialog
{
    private const string TextNotBought = "1016001", TextOneMoment = "1001301";
    private const string TextFailed = "1016002", TextUseless = "710009", TextUnfinished = "710010";

    public Label Title = null!, Reason = null!;
    public Button OkButton = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        OkButton.Clicked.Add(AnimaClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        (Title.TextKey, Reason.TextKey) = userData switch
        {
            PurchaseEnd.Useless => (TextNotBought, TextUseless),
            PurchaseEnd.Unfinished => (TextOneMoment, TextUnfinished),
            _ => (TextNotBought, TextFailed),
        };
    }
}
