namespace LumoGame;

/// <summary>
/// The milestones that attribution hears of, once an install. Those of "Day0" count only on the first day.
/// </summary>
public sealed class UserAjustEventConfig
{
    public List<UserArpEvent> arpEvents = [], arpEventsDay0 = [];
    public List<UserAdIpuEvent> adIpuEvents = [], adIpuEventsDay0 = [];
    public List<UserLevelEvent> levelEvents = [];
    public List<UserPurchaseEvent> purchaseEvents = [];
}

public abstract record UserMilestone
{
    public string name = "";
    public string? adjustEventAndroid, adjustEventIOS;
}

/// <summary>So many dollars of the kinds named.</summary>
public sealed record UserArpEvent(float targetArp, UserArpManager.ArpType arpType) : UserMilestone;

/// <summary>So many rewarded advertisements.</summary>
public sealed record UserAdIpuEvent(int targetCount) : UserMilestone;

public sealed record UserLevelEvent(int targetLevel) : UserMilestone;

/// <summary>A product whose id holds this text.</summary>
public sealed record UserPurchaseEvent(string purchaseId = "") : UserMilestone;
