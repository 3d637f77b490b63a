namespace LumoGame;

/// <summary>One choice of a <see cref="ChipRow"/>.</summary>
public sealed class Chip : Component
{
    private const float LetterWidth = 7;

    public Label Caption = null!;
    public Node Chosen = null!;
    public Color plainColor = Color.White;

    private Action? click;

    public void Show(string caption, bool chosen, Action click)
    {
        Node.Name = $"Chip-{caption}";
        Caption.Text = caption;
        this.click = click;
        Chosen.Active = chosen;
        Caption.Color = chosen ? Color.White : plainColor;
        // A row shares its room by the lengths of the captions.
        Get<LayoutElement>()!.PreferredWidth = caption.Length * LetterWidth;
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => click?.Invoke());
}

/// <summary>Choices side by side or below one another, of which one may be lit.</summary>
public sealed class ChipRow : Component
{
    public const int None = -1;

    public Chip chip = null!;

    private SlotList<Chip> Chips => field ??= ConsoleList.Of(chip);

    public void Show(IEnumerable<string> captions, int chosen, Action<int> choose) =>
        Chips.Fill([.. captions.Index()], (slot, entry) =>
            slot.Show(entry.Item, entry.Index == chosen, () => choose(entry.Index)));
}

/// <summary>The console's lists: copies of a hidden template beside it, one for each thing shown.</summary>
internal static class ConsoleList
{
    public static SlotList<T> Of<T>(T template) where T : Component
    {
        var list = new SlotList<T>();
        list.Init(template, template.Node.Parent!);
        return list;
    }

    public static void Fill<T, TItem>(this SlotList<T> list, List<TItem> items, Action<T, TItem> show)
        where T : Component
    {
        list.SetCount(items.Count);
        foreach (var (slot, item) in list.Zip(items)) show(slot, item);
    }
}
