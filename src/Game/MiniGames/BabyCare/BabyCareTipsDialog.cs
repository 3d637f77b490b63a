namespace LumoGame;

public sealed class BabyCareTipsDialog : PanelDialog<BabyCareTipsPanel>;

/// <summary>The rules, and the hammers that a level of each difficulty brings.</summary>
public sealed class BabyCareTipsPanel : DialogPanel
{
    public Label[] Hammers = [];

    public override void OnOpen(object? userData)
    {
        foreach (var (position, label) in Hammers.Index())
            label.Text = $"+{BabyCareManager.Instance.GetLevelToHammerCount(position)}";
    }
}
