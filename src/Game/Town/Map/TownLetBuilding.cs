/*
 * Ties one house of the plan to its table row, its picture and its people. Init comes first, as it
 * sets the id and makes the layer that holds the people; SetTheme then gives the picture and the
 * light. AddNPC fills the list of avatars, and SortNPC hands out their places.
 */
namespace LumoGame;

/// <summary>A house, and the people in front of it.</summary>
public sealed class TownLetBuilding : Component
{
    /// <summary>
    /// An UnlockEp of Never marks a house that takes no taps and never becomes interactive.
    /// </summary>
    private const int Never = -1, AboveMask = 52;

    public Image buildingImage = null!;

    private readonly PooledList<TownLetAvatar> avatars = new();
    private Node avatarGroupRect = null!;
    private Color light = Color.White;

    public int buildingId { get; private set; }

    public DRTownLocation? Row => GameEntry.DataTable.Row<DRTownLocation>(buildingId);

    /// <summary>Those who have a task: the done ones first, then those who wait.</summary>
    public IEnumerable<TownLetAvatar> Avatars => avatars;

    public bool HasNPC => avatars.Count > 0;

    private TownPlan.House Plan => TownPlan.Current.Houses[buildingId];

    /// <param name="people">The layer of the map in which people stand.</param>
    public void Init(TownLetAvatar avatarTemplate, int id, Node people)
    {
        // Serves both as the key of the table row and as the index into the plan's houses.
        buildingId = id;
        Node.Name = $"House{id}";
        (avatarGroupRect = new Node($"People{id}", people)).Fill();
        avatars.Init(avatarTemplate, avatarGroupRect, hidePrefab: false);
        if (Row is null) Log.Error($"{id}BuildingId IS NOT EXIST is null");
        buildingImage.TakesTaps = Row is { UnlockEp: not Never };
        Get<Button>()!.Clicked.Add(() => TownletPanel.OnClickBuilding(id));
    }

    public void SetTheme(TownLetBuildingTheme theme)
    {
        // A house with no drawing for this look keeps the picture it has.
        if (theme.House(buildingId) is { } sprite) TownPlan.Stand(buildingImage, sprite, Plan.Pivot, Plan.At);
        // Kept for people who are added later.
        light = theme.Light;
        foreach (var avatar in avatars) avatar.Person.Color = light;
    }

    /// <summary>
    /// Strictly later than UnlockEp: a house with 5 can be used from chapter 6 on.
    /// </summary>
    public bool CheckCanInteract() =>
        Row is { UnlockEp: not Never } row && row.UnlockEp < TownletManager.Chapter;

    /// <summary>Outlines the house and lifts it above the dark.</summary>
    public void Highlight(bool chosen)
    {
        Get<Contour>()!.Enabled = Get<Halo>()!.Enabled = chosen;
        if (chosen) SortingOrders.Apply(Node, SortingOrders.Above(Node) + AboveMask, isUI: true);
        else if (Get<Canvas>() is { } own) own.Destroy();
    }

    public void OnlyShowBuilding() => avatarGroupRect.Active = false;

    public void ShowAll() => avatarGroupRect.Active = true;

    public void ClearNPC() => avatars.Clear();

    public TownLetAvatar AddNPC(int npcId, TownletTaskState state, int taskId, bool timeLimited)
    {
        var avatar = avatars.NewOne()!;
        avatar.SetAvatar(npcId, state, taskId, timeLimited);
        avatar.Person.Color = light;
        // Sorts by the state and id that SetAvatar has just set, so it must come after.
        SortNPC();
        return avatar;
    }

    /// <summary>
    /// The others keep their places until the next AddNPC sorts them.
    /// </summary>
    public void RemoveNPC(int taskId) => avatars.RemoveFirst(avatar => avatar.TaskID == taskId);

    public void JumpShowAllNPC()
    {
        ShowAll();
        foreach (var avatar in avatars) avatar.JumpShow();
    }

    private void SortNPC()
    {
        avatars.Sort(static (a, b) => (a.Turn, a.NPCID).CompareTo((b.Turn, b.NPCID)));
        // Goes from last to first, so the most urgent person ends up in front. Places are reused
        // when they run out: with three, the fourth person shares the first one's.
        foreach (var (index, avatar) in avatars.Index().Reverse())
        {
            TownPlan.Put(avatar.Node, Plan.People[index % Plan.People.Length]);
            avatar.Node.SetLast();
        }
    }
}
