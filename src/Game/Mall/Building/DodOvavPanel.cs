namespace LumoGame;

/// <summary>The building and its street. What has a state of its own is a part; the parts find each other through here.</summary>
[NotBuilt]
public sealed class DodOvavPanel : Component
{
    public MallFloorStack Floors = null!;
    public MallZoom Zoom = null!;
    public MallHeader Header = null!;
    public MallMergeButton MergeButton = null!;
    public ProductNavigation Navigation = null!;
    public StoreOpening Opening = null!;
    public CoinGatePresentation CoinGate = null!;
    public PendingMallDialogs PendingDialogs = null!;
    public ProductFlights ProductFlights = null!;
    public GuestArrival GuestArrival = null!;
    public FirstVisitGuide FirstVisit = null!;
    public MergeEntryGuide MergeEntryGuide = null!;
    public DodOvavAmbientController AmbientController = null!;
    public DodOvavCloudController CloudController = null!;
    public DodOvavCarController CarController = null!;

    public bool IsScreenCleared => false;

    /// <summary>Only the building, without buttons and bubbles.</summary>
    public void SetClearScreenState(bool cleared, bool refreshRestoredPresentation) { }

    /// <summary>A dialog that opened over a store gives the view back as it was.</summary>
    public void PreserveProductionViewOnNextReveal() { }
}
