namespace Engine;

public sealed partial class Figure
{
    private const string Cloth = "cloth";

    private struct Worn
    {
        public Attachment? Attachment;
        public Sprite?[] Sprites;
        public string? FixedState;
        public int State;

        /// <summary>The state that was last on the screen in these clothes.</summary>
        public int? Shown;

        public float Fade;
    }

    private readonly Dictionary<string, string> colors = [];
    private Worn[] worn = [];
    private FigureSkin? skin;
    private int dressedIn = -1;

    /// <summary>One of the data's people, whose clothes and colours it has unless it is given others.</summary>
    public string Person
    {
        get;
        set
        {
            field = value;
            Skin = null;
        }
    } = "";

    /// <summary>
    /// The names of the skins that it wears unless it is given a <see cref="Skin"/>; without any, the usual ones.
    /// </summary>
    public string[] Wears
    {
        get;
        set
        {
            field = value;
            Skin = null;
        }
    } = [];

    /// <summary>What it wears. It may be added to and taken from; none goes back to <see cref="Wears"/>.</summary>
    [RuntimeOnly]
    public FigureSkin? Skin
    {
        get => skin ??= Data?.Combine(Wears.Length > 0 ? Wears : Data.OutfitOf(Person).Skins);
        set
        {
            skin = value;
            ClothesChanged();
        }
    }

    /// <summary>
    /// Chooses the row of tones for a group ("hair", "black"), for the cloth of one skin ("top/tee", "red") or for all
    /// cloth of one row ("denim", "leaf"); none is the usual one.
    /// </summary>
    public void SetColor(string groupOrSkin, string? row)
    {
        if (row is null) colors.Remove(groupOrSkin);
        else colors[groupOrSkin] = row;
        ClothesChanged();
    }

    /// <summary>
    /// Another picture of what a slot wears, in the same colours; none if there is no such file. It is asked for by the
    /// piece's name, "coat-denim".
    /// </summary>
    public Sprite? PictureLike(string slot, Func<string, string> nameOf)
    {
        if (Data is not { } data || data.SlotOf(slot) is not (>= 0 and var index)) return null;
        Dress(data);
        if (worn[index].Attachment?.From is not { } piece) return null;
        var picture = nameOf(piece.Name.Replace('/', '-'));
        return Node.App.Sprites.Find(picture + Recolouring(data, data.Slots[index], piece));
    }

    private void ClothesChanged()
    {
        dressedIn = -1;
        reachUntil = 0;
        PoseChanged();
    }

    private void Dress(FigureData data)
    {
        if (Skin is not { } all || dressedIn == all.Version) return;
        dressedIn = all.Version;
        for (var i = 0; i < worn.Length; i++)
        {
            worn[i].Attachment = all.Attachments.GetValueOrDefault(data.Slots[i].Name);
            worn[i].FixedState = null;
            worn[i].Shown = null;
        }
        foreach (var attachment in all.Attachments.Values)
        {
            foreach (var slot in attachment.From.Hides) worn[slot].Attachment = null;
            foreach (var (slot, state) in attachment.From.FixedStates) worn[slot].FixedState = state;
        }
        List<string> names = [];
        for (var i = 0; i < worn.Length; i++)
        {
            if (worn[i].Attachment is not { } attachment) continue;
            var tones = Recolouring(data, data.Slots[i], attachment.From);
            worn[i].Sprites = Array.ConvertAll(attachment.States,
                state => state.File is null ? null : Node.App.Sprites.Get(state.File + tones));
            if (attachment.States.Length > 1)
                names.AddRange(worn[i].Sprites.Skip(1).OfType<Sprite>().Select(sprite => sprite.Name));
        }
        // Closed eyes that were painted only when they are first asked for would be missing for a frame.
        Node.App.Sprites.Prepare(names, Zoom);
    }

    /// <summary>What follows a picture's name to show it in the chosen colours.</summary>
    private string Recolouring(FigureData data, Slot slot, FigureSkin from)
    {
        var usual = data.OutfitOf(Person).Colors;
        string? Chosen(string groupOrSkin) =>
            colors.GetValueOrDefault(groupOrSkin) ?? usual.GetValueOrDefault(groupOrSkin);
        List<string?> changes = [.. slot.ColorGroups.Select(group => Change(data, group, null, Chosen(group)))];
        if (from.Dye is { } dye) changes.Add(Change(data, Cloth, dye, Chosen(from.Name)));
        if (slot.ColorGroups.Length == 0)
        {
            var cloths = colors.Keys.Where(family => IsCloth(data, family));
            changes.AddRange(cloths.Select(family => Change(data, Cloth, family, colors[family])));
        }
        return string.Join('+', changes.OfType<string>()) is { Length: > 0 } text ? ":" + text : "";
    }

    private static bool IsCloth(FigureData data, string row) =>
        data.Tones.GetValueOrDefault(Cloth)?.ContainsKey(row) == true;

    private static string? Change(FigureData data, string group, string? drawnIn, string? wanted)
    {
        if (wanted is null || !data.Tones.TryGetValue(group, out var rows) || !rows.TryGetValue(wanted, out var to))
            return null;
        var from = drawnIn is null ? rows.GetAt(0).Value : rows.GetValueOrDefault(drawnIn, to);
        return from == to ? null : $"{from}>{to}";
    }
}
