namespace LumoGame;

/// <summary>The form around <see cref="AmorelSeasonUI"/>.</summary>
public sealed class AmorelSeasonDialog : PanelDialog<AmorelSeasonUI>
{
    public const int FromHome = 1, FromSeasonStart = 2, FromWin = 3;

    /// <param name="playAni">The ladder opens at <see cref="Last"/> and climbs to where the pass stands.</param>
    public sealed record Data(bool playAni, int source)
    {
        public PassProgress Last { get; init; }

        public Action? closeCallBack { get; init; }

        /// <summary>Comes when the climb has ended.</summary>
        public Action? updateCallBack { get; init; }
    }

    protected override string PanelTemplate => "DialogPanel/AmorelSeasonPanel";

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        AddEventListener(Constant.Event.FantasyPassInfoUpdate, _ => Panel.Refresh());
        AddEventListener(Constant.Event.FantasyPassPurchasedStatusChanged, _ => Panel.RefreshOwnership());
        AddEventListener(Constant.Event.NewUserGuideStatusChanged, args => Panel.CheckGuide(args is [not 0, ..]));
    }
}
