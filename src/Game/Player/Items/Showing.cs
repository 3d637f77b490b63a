namespace LumoGame;

/// <summary>
/// An open screen's own way to show what was granted. False if it can't any more, and the reward popup comes.
/// </summary>
public delegate bool Showing(List<RewardItem> granted);
