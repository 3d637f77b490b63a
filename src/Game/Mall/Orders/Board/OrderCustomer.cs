/*
 * Shows an order's customer as a portrait for advanced quality and as a shopper figure otherwise,
 * each picked by the avatar id, so that just one of the two is visible.
 */
namespace LumoGame;

/// <summary>Whoever has ordered. Special orders come from special guests.</summary>
public sealed class OrderCustomer : Component
{
    public Figure Shopper = null!;
    public Image Guest = null!;

    public void Show(DodOvavOrderSlotSnapshot order)
    {
        var isGuest = order.Quality == DodOvavOrderQuality.Advanced;
        Shopper.Node.Active = !isGuest;
        Guest.Node.Active = isGuest;
        // Cheer leaves the face happy, so the next customer must start neutral.
        Shopper.Face = "neutral";
        if (isGuest) Guest.Sprite = MallArt.Portrait($"guest-{order.AvatarId}");
        else MallFigures.Show(Shopper, $"shopper-{order.AvatarId}");
    }

    public void Cheer()
    {
        // Both looks are cheered without asking which is visible.
        Shopper.Face = "happy";
        MallFigures.Cheer(Shopper);
        Guest.Node.PunchScale(new Vector2(.12f), .5f, vibrato: 3);
    }
}
