namespace LumoGame;

public static class TownChests
{
    private const string TextToGo = "730006", TextAllCollected = "730007";

    /// <summary>The week's three kinds are the smallest, the middle and the grandest of five pictures.</summary>
    public static Sprite? Picture(this TownletWeeklyTaskData chest, bool open)
    {
        var size = 2 * Math.Clamp(chest.TreasureChest, 0, 2) + 1;
        return App.Current.Sprites.Get($"art/town/chests/chest-{size}{(open ? "-open" : "")}");
    }

    /// <summary>How many tasks the chest still takes.</summary>
    public static string ToGo(this TownletWeeklyTaskData chest, int count, bool allDone) => allDone
        ? TextAllCollected.ToLocalizedString()
        : TextToGo.ToLocalizedString(Math.Max(0, chest.TaskNumber - count));

    /// <summary>A bubble with what a closed chest holds.</summary>
    public static void Peek(this TownletWeeklyTaskData? chest, Node at)
    {
        if (chest is { IsClaim: false }) UIManager.ShowBoxTips(chest.GetRewards(), at);
    }
}

/// <summary>A chest on the track of the task dialog.</summary>
public sealed class TownTrackChest : Component
{
    public Image Picture = null!;
    public Label Number = null!;
    public Node Glow = null!, Tick = null!;

    private TownletWeeklyTaskData? chest;

    public void Show(TownletWeeklyTaskData? shown, bool isDue)
    {
        Node.Active = (chest = shown) is not null;
        if (chest is null) return;
        Picture.Sprite = chest.Picture(chest.IsClaim);
        Number.Text = $"{chest.TaskNumber}";
        Glow.Active = isDue;
        Tick.Active = chest.IsClaim;
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => chest.Peek(Node));
}
