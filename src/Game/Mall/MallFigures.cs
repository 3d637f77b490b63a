namespace LumoGame;

/// <summary>How the people of the mall look. The tables name them "mall/people/shopper-1".</summary>
public static class MallFigures
{
    public const string Idle = "idle", Walk = "walk", Happy = "happy";

    /// <summary>Of a grown-up on a floor.</summary>
    public const float Zoom = .46f;

    private const string Everybody = "art/mall/people";

    /// <summary>From the crown to the chest.</summary>
    private static readonly Box BustArea = new(-50, 92, 100, 130);

    /// <summary>False for somebody unknown, who is not drawn.</summary>
    public static bool Show(Figure figure, string name)
    {
        var data = figure.Node.App.Figures.Find(Everybody);
        figure.Person = Path.GetFileName(name);
        figure.Data = data is not null && data.HasPerson(figure.Person) ? data : null;
        return figure.Data is not null;
    }

    /// <summary>
    /// A still picture of somebody; none for guests, who have portraits of their own, and for the unknown.
    /// </summary>
    public static Sprite? Bust(string name)
    {
        var figure = new Node(name, active: false).Add<Figure>();
        var bust = !name.StartsWith("guest-", StringComparison.Ordinal) && Show(figure, name)
            ? figure.Still($"bust of {name}", BustArea)
            : null;
        figure.Node.Destroy();
        return bust;
    }

    public static DRDodOvavNPC? KeeperOf(int floorId) => GameEntry.DataTable.Rows<DRDodOvavNPC>()
        .FirstOrDefault(npc => npc.FloorID == floorId && npc.NpcType == (int)DodOvavNpcType.Shopkeeper);

    /// <summary>Jumps for joy, and goes on as before.</summary>
    public static void Cheer(Figure figure)
    {
        if (figure.Data is not null && figure.Play(Happy, loop: false)) figure.Queue(Idle, loop: true);
    }
}
