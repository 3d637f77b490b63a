namespace LumoGame;

/// <summary>A bubble with everything that counts double; a tap anywhere puts it away.</summary>
public sealed class DoubleRewardTips : Component
{
    public Button outside = null!;

    /// <summary>Places for what the events bring, beside the diamonds of every level.</summary>
    public Image[] gains = [];

    protected override void OnCreated() => outside.Clicked.Add(() => Node.Active = false);

    public void Show()
    {
        Node.Active = true;
        var doubled = LevelEvents.Instance.All.Select(static feature => feature.DoubledGain).OfType<Sprite>().ToList();
        foreach (var (index, gain) in gains.Index())
        {
            gain.Node.Active = index < doubled.Count;
            gain.Sprite = doubled.ElementAtOrDefault(index);
        }
    }
}
