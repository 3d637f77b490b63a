using System.Xml;

namespace Engine;

/// <summary>
/// Every object that can be made by name: from layout files, from tables of them, or built by code. Each is made once
/// and hangs, with its own active flag, under a hidden object; the game uses copies.
/// </summary>
public sealed partial class Templates(App app)
{
    private const string Folder = "layouts/";

    private readonly Dictionary<string, Node?> known = [];
    private readonly Dictionary<string, Action<Node>> builders = [];
    private readonly HashSet<string> faulty = [];
    private Node? holder;
    private Styles? styles;

    internal ComponentNames Classes { get; } = new();

    /// <summary>All that was found wrong in layouts so far.</summary>
    public List<LayoutError> Errors { get; } = [];

    private Node Holder
    {
        get
        {
            if (holder.Alive()) return holder;
            // All templates were destroyed with the last one.
            known.Clear();
            return holder = new Node("Templates", active: false);
        }
    }

    private Styles Styles =>
        styles ??= new Styles(FileOf("styles") is { } file ? Parse(File.OpenText(file), NameOf(file)) : null);

    /// <summary>Registers a template that code builds on an empty object, when it is first asked for.</summary>
    public void Register(string name, Action<Node> build) => builders[Short(name)] = build;

    public bool Has(string name) =>
        builders.ContainsKey(Short(name)) || FileOf(Short(name)) is not null || RowOf(Short(name)) is not null;

    /// <summary>The names of all layout files below a folder of templates.</summary>
    public IEnumerable<string> Layouts(string folder = "") => Names(folder, "*.layout").Where(name => name != "styles");

    /// <summary>The template itself, or none. It never shows and nobody should change it.</summary>
    public Node? Get(string name)
    {
        name = Short(name);
        if (known.TryGetValue(name, out var template) && template is not { IsDestroyed: true }) return template;
        known[name] = null;
        var errors = Errors.Count;
        template = known[name] = Load(name);
        if (template is null || Errors.Count > errors) faulty.Add(name);
        return template;
    }

    /// <summary>Whether it is there, and nothing was wrong in it.</summary>
    public bool IsSound(string name) => Get(name).Alive() && !faulty.Contains(Short(name));

    /// <summary>What was missing or wrong is read again when it is next asked for.</summary>
    public void ForgetFailures()
    {
        foreach (var name in faulty) known.Remove(name);
        faulty.Clear();
        styles = null;
    }

    /// <summary>
    /// A copy of a template. A missing or damaged one is told, and a bright square stands in its place.
    /// </summary>
    public Node Make(string name, Node? parent = null)
    {
        if (Get(name) is { } template) return template.Copy(parent);
        // What is wrong with a damaged one has been told.
        if (!Has(name))
            app.Log.Write(LogLevel.Error, $"There is no template \"{name}\"{Spelling.Guess(name, All())}");
        return Placeholder(name, parent);
    }

    internal static Node Placeholder(string name, Node? parent)
    {
        var node = new Node(Path.GetFileName(name), parent) { Size = new Vector2(60) };
        node.Add<Image>().Color = new Color(1, 0, 1);
        return node;
    }

    /// <summary>Gives objects below a root other attributes, as a small file of "set" elements says.</summary>
    public void Change(Node root, TextReader changes, string file)
    {
        if (Parse(changes, file) is not { } part) return;
        var reader = new LayoutReader(app, Styles, file);
        reader.Change(root, part);
        Tell(reader.Errors);
    }

    private Node? Load(string name)
    {
        if (builders.TryGetValue(name, out var build))
        {
            var node = new Node(Path.GetFileName(name), Holder);
            build(node);
            return node;
        }
        if (FileOf(name) is { } file)
            return Parse(File.OpenText(file), NameOf(file)) is { } part ? Read(part, name, Styles, NameOf(file)) : null;
        return RowOf(name) is var (table, row) ? Read(row, name, table.Styles, table.File) : null;
    }

    private Node? Read(LayoutPart part, string name, Styles words, string file)
    {
        var reader = new LayoutReader(app, words, file);
        var root = reader.Read(part, Path.GetFileName(name), Holder);
        Tell(reader.Errors);
        return root;
    }

    /// <summary>The file's elements; damaged text is told, and gives none.</summary>
    private LayoutPart? Parse(TextReader text, string file)
    {
        try
        {
            using (text) return LayoutPart.Parse(text);
        }
        catch (XmlException e)
        {
            Tell([new LayoutError(file, e.LineNumber, e.Message)]);
            return null;
        }
    }

    private string NameOf(string file) => Path.GetRelativePath(Path.GetDirectoryName(app.Files.Root)!, file);

    private void Tell(List<LayoutError> errors)
    {
        Errors.AddRange(errors);
        foreach (var error in errors) app.Log.Write(LogLevel.Error, error.ToString());
    }

    private IEnumerable<string> Names(string folder, string wildcard) =>
        app.Files.List(Folder + folder, wildcard).Select(file => Path.ChangeExtension(file[Folder.Length..], null));

    private string? FileOf(string name) => app.Files.Find(name + ".layout");

    /// <summary>The game asks for templates by long names with various endings.</summary>
    private static string Short(string name)
    {
        if (name.StartsWith(AssetFiles.Prefix, StringComparison.Ordinal)) name = name[AssetFiles.Prefix.Length..];
        return Path.GetExtension(name) is ".prefab" or ".layout" ? name[..name.LastIndexOf('.')] : name;
    }
}
