namespace LumoGame;

/// <summary>Shows the lives and the time until the next, and offers to fill them up.</summary>
public sealed class GetLifeDialog : BaseDialog
{
    public sealed record Data
    {
        public bool playAfterWatchAd { get; init; }

        /// <summary>Where it was opened from, for the statistics.</summary>
        public int source_type { get; init; }

        public Action? CloseAction { get; init; }

        public Action? PlayAction { get; init; }
    }
}
