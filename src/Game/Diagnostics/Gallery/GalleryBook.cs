namespace LumoGame;

/// <summary>Shows the layouts of the gallery's folder one at a time; buttons and arrow keys turn the pages.</summary>
public sealed class GalleryBook : Component
{
    private const string Folder = "gallery";

    public Node page = null!;
    public Label title = null!;
    public Button back = null!, next = null!;

    private int index;

    public IReadOnlyList<string> Pages =>
        field ??= [.. Node.App.Templates.Layouts(Folder).Select(static name => Path.GetFileName(name))];

    protected override void OnStarted()
    {
        back.Clicked.Add(() => Turn(-1));
        next.Clicked.Add(() => Turn(1));
        Turn(0);
    }

    protected override void OnUpdate()
    {
        // A text field needs the arrows itself.
        if (Node.App.Pointer.Selected is { IsDestroyed: false } selected && selected.Get<TextInput>().Alive()) return;
        if (Node.App.Input.Pressed(Key.Left)) Turn(-1);
        if (Node.App.Input.Pressed(Key.Right)) Turn(1);
    }

    private void Turn(int by)
    {
        index = (index + by + Pages.Count) % Pages.Count;
        title.Text = $"{index + 1} / {Pages.Count}   {Pages[index]}";
        page.DestroyChildren();
        Node.App.Templates.Make($"{Folder}/{Pages[index]}", page);
    }
}
