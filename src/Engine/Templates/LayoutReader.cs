/*
 * Builds a tree of nodes from parsed layout elements in two steps. First Build walks down the
 * elements, makes nodes and components and sets plain values, while references to other objects
 * are only queued in paths. Then Bind resolves the queue, looks up by name the references that
 * were not written, and empties both collections. Read does this for a new tree, Change for one
 * that stands already. A setting that can't be read throws a FormatException, which Try turns into
 * an entry of Errors, so that the rest of the layout goes on.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>What is wrong in a layout, and where.</summary>
public sealed record LayoutError(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}

/// <summary>Builds the objects of one layout file. Whatever is wrong is noted and left out; the rest stands.</summary>
internal sealed class LayoutReader(App app, Styles styles, string file)
{
    /// <summary>What an object has without a component.</summary>
    private static readonly string[] OwnWords = ["name", "is", "active", "scale", "angle", "yaw", "tag", "layer"];

    private readonly LayoutValues values = new(app, styles);
    private readonly LayoutBinder binder = new(app.Templates);
    /// <summary>
    /// Components and groups made since the last Bind, with the node and line they belong to and
    /// the settings written for them. Keys are compared by identity, so two owners with equal
    /// values stay apart.
    /// </summary>
    private readonly Dictionary<object, (Node From, int Line, HashSet<string> Given)> owners =
        new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// References wait here as text until Bind, because an object may be named before it is built.
    /// </summary>
    private readonly List<(object Owner, Node From, Setting Setting, string Paths, int Line)> paths = [];

    public List<LayoutError> Errors { get; } = [];

    public Node? Read(LayoutPart part, string name, Node holder)
    {
        // TryAdd leaves a name that the root was given in the layout as it is.
        part.Attributes.TryAdd("name", name);
        var root = Build(part, holder);
        Bind();
        return root;
    }

    /// <summary>
    /// Changes a tree that stands already: each part names an object by its path and gives it other attributes.
    /// </summary>
    public void Change(Node root, LayoutPart changes)
    {
        foreach (var part in changes.Parts) ChangeOne(root, part);
        Bind();
    }

    private Node? Build(LayoutPart part, Node parent)
    {
        // The unfolded part is always called "node", so the word that the layout used has to be
        // taken from the part itself.
        if (styles.Unfold(part) is not { } plain)
        {
            Note(part.Line, $"there is no element \"{part.Name}\"{Spelling.Guess(part.Name, styles.Words)}");
            return null;
        }
        var node = plain["template"] is { } template ? Nested(plain, template, parent) : new Node("", parent);
        // A placeholder already hangs under the parent here. The attributes and children meant for
        // the copy are dropped.
        if (node is null) return null;
        // Without a written name, an object is called by the word of its element, and a copy keeps
        // the name of its template.
        node.Name = plain["name"] ?? (plain["template"] is null ? part.Name : node.Name);
        foreach (var name in (plain["is"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            AddComponent(node, name, plain.Line);
        // Components have to stand before the attributes are applied, since Apply searches them
        // for the settings.
        foreach (var child in plain.Parts)
            if (child.IsComponent && AddComponent(node, child.Name, child.Line) is { } component)
                Fill(component, node, child);
        Apply(node, plain);
        // This goes in written order: a "set" reaches what a nested template brought and the
        // children above it, but not those below.
        foreach (var child in plain.Parts)
            if (child.Name == "set") ChangeOne(node, child);
            else if (!child.IsComponent) BuildAll(child, node);
        return node;
    }

    /// <summary>A part with "repeat" stands several times; {n} counts them.</summary>
    private void BuildAll(LayoutPart part, Node parent)
    {
        // Taken out of the attributes, because Apply would look for a setting of that name and
        // note an error.
        if (!part.Attributes.Remove("repeat", out var text))
        {
            Build(part, parent);
            return;
        }
        // "3" builds the part with n as 1, 2 and 3, and "2.7" is cut to 2. Text that is no number
        // yields 0 from Try, which gives one note and no objects.
        for (var n = 1; n <= Try(part.Line, "repeat", () => (int)LayoutValues.Float(text)); n++)
            Build(part.Fill(new Dictionary<string, string?> { ["n"] = n.ToString(CultureInfo.InvariantCulture) }),
                parent);
    }

    private Node? Nested(LayoutPart part, string name, Node parent)
    {
        // A template that contains itself, directly or through others, ends here too: Get answers
        // null for a name that is still being loaded, and the note calls it damaged.
        if (app.Templates.Get(name) is not { } template)
        {
            Note(part.Line, app.Templates.Has(name)
                ? $"the template \"{name}\" is damaged"
                : $"there is no template \"{name}\"{Spelling.Guess(name, app.Templates.All())}");
            Templates.Placeholder(name, parent);
            return null;
        }
        var node = template.Copy(parent);
        node.Name = template.Name;
        binder.Nested.Add(node);
        return node;
    }

    private void ChangeOne(Node from, LayoutPart part) => Try(part.Line, "set", () =>
    {
        var path = part["path"] ?? throw new FormatException("the path is missing");
        // A path can match several objects, and all of them get the attributes. Finding none is an
        // error, so a mistyped path doesn't pass in silence.
        Node[] found = [.. binder.Nodes(from, path)];
        if (found.Length == 0) throw new FormatException($"there is no object \"{path}\"");
        foreach (var node in found) Apply(node, part);
        return 0;
    });

    private Component? AddComponent(Node node, string name, int line)
    {
        var found = app.Templates.Classes.Find(name);
        // Exactly one class must match. For none or several the null returned keeps Build from
        // filling a component that doesn't exist.
        if (found is not [var type])
        {
            Note(line, found.Length == 0
                ? $"there is no component class \"{name}\"{Spelling.Guess(name, ComponentNames.All)}"
                : $"\"{name}\" can mean {string.Join(" or ", found.Select(ComponentNames.FullName))}; write which");
            return null;
        }
        var component = (Component)Activator.CreateInstance(type)!;
        node.Hold(component);
        // From here on Bind looks after the references of this component that the layout leaves
        // out.
        owners.Add(component, (node, line, []));
        return component;
    }

    /// <summary>
    /// Gives an object its attributes: its own ones, then each to the first component that has such a setting.
    /// </summary>
    private void Apply(Node node, LayoutPart part)
    {
        foreach (var (name, text) in part.Attributes)
            if (!LayoutPlace.Knows(name)) Try(part.Line, name, () => Apply(node, name, text, part.Line));
        // The place comes last and in one go: its words depend on each other, and the attributes
        // above may just have set the picture whose size is the natural one.
        Try(part.Line, "place", () =>
        {
            new LayoutPlace(part).Apply(node, node.Get<Image>() is { Sprite: { } sprite } ? sprite.Size : null);
            return 0;
        });
    }

    /// <summary>
    /// The first four words are read by Build, Nested or ChangeOne and must not be taken for
    /// settings. What is no word of the object itself goes on to its components, with "key"
    /// standing for TextKey.
    /// </summary>
    private object? Apply(Node node, string name, string text, int line) => name switch
    {
        "name" or "is" or "template" or "path" => null,
        "active" => node.Active = LayoutValues.Bool(text),
        "scale" => node.LocalScale = LayoutValues.Pair(text),
        "angle" => node.LocalAngle = LayoutValues.Float(text),
        "yaw" => node.Yaw = LayoutValues.Float(text),
        "tag" => node.Tag = text,
        "layer" => node.Layer = Layers.Parse(text),
        _ => Apply(node, name == "key" ? nameof(Label.TextKey) : name, text, line, node.Components),
    };

    private object? Apply(Node node, string name, string text, int line, IEnumerable<Component> components)
    {
        // The first component with such a setting takes it. If the text is wrong for that one, the
        // others are not tried.
        foreach (var component in components)
            if (Setting.Find(component.GetType(), name) is { } setting)
                return Set(component, node, setting, text, line);
        var known = LayoutPlace.Words.Concat(OwnWords).Concat(components.SelectMany(SettingsOf));
        throw new FormatException("neither the object nor its components have such a setting"
            + Spelling.Guess(name, known));
    }

    /// <summary>As layouts write them.</summary>
    private static IEnumerable<string> SettingsOf(object owner) =>
        from setting in Setting.Of(owner.GetType())
        select char.ToLowerInvariant(setting.Name[0]) + setting.Name[1..];

    /// <summary>Gives a component or a group of settings all that its own element says.</summary>
    private void Fill(object owner, Node node, LayoutPart part)
    {
        foreach (var (name, text) in part.Attributes)
            Try(part.Line, name, () => Set(owner, node,
                Setting.Find(owner.GetType(), name)
                    ?? throw new FormatException($"{owner.GetType().Name} has no such setting"
                        + Spelling.Guess(name, SettingsOf(owner))), text, part.Line));
        // Elements of the same name are handed over together: three of them become one array of
        // three, where setting them singly would leave just the last.
        foreach (var group in part.Parts.GroupBy(child => child.Name))
            Try(part.Line, group.Key, () => SetGroups(owner, node, group));
    }

    private object? SetGroups(object owner, Node node, IGrouping<string, LayoutPart> parts)
    {
        if (Setting.Find(owner.GetType(), parts.Key) is not { Kind: SettingKind.Group } setting)
            throw new FormatException($"{owner.GetType().Name} has no such group of settings");
        // Fill calls this method in turn, so groups can hold groups. GroupBy yields no empty
        // grouping, so the first group below exists.
        var groups = parts.Select(part =>
        {
            var group = Activator.CreateInstance(setting.ItemType)!;
            owners.Add(group, (node, part.Line, []));
            Fill(group, node, part);
            return group;
        }).ToArray();
        setting.Set(owner, setting.IsMany ? setting.Pack(groups) : groups[0]);
        return null;
    }

    private object? Set(object owner, Node node, Setting setting, string text, int line)
    {
        // Noted before the text is read, so a wrong reference is told once and not searched by
        // name as well. Components copied with a nested template are not among the owners, as they
        // were bound when that template was loaded.
        if (owners.TryGetValue(owner, out var known)) known.Given.Add(setting.Name);
        if (setting.Kind == SettingKind.Object) paths.Add((owner, node, setting, text, line));
        else if (setting.Kind == SettingKind.Group)
            throw new FormatException("is a group of settings and needs an element of its own");
        else
        {
            // Commas separate values only where the setting takes many; elsewhere they are part of
            // the text.
            string[] parts = setting.IsMany ? text.Split(',', StringSplitOptions.TrimEntries) : [text];
            if (setting.Names is { } names && Array.Find(parts, part => !names.Has(app, part)) is { } unknown)
                throw new FormatException($"there is no {names} \"{unknown}\"");
            setting.Set(owner, setting.IsMany
                ? setting.Pack([.. parts.Select(part => values.Read(setting.ItemType, part))])
                : values.Read(setting.Type, text));
        }
        return null;
    }

    /// <summary>Points every setting at its object, now that all of them stand.</summary>
    private void Bind()
    {
        // Written paths go first. The loop after this one fills only references that nobody wrote
        // and that are still null or an empty collection.
        foreach (var (owner, from, setting, path, line) in paths)
            Try(line, setting.Name, () =>
            {
                setting.Set(owner, binder.Follow(from, setting, path));
                return 0;
            });
        // A reference that finds nothing is noted only if it is null and not optional; an empty
        // collection may stay empty.
        foreach (var (owner, (from, line, given)) in owners)
            foreach (var setting in Setting.Of(owner.GetType()))
                if (setting.Kind == SettingKind.Object && !given.Contains(setting.Name)
                    && setting.Get(owner) is null or ICollection { Count: 0 })
                    if (binder.ByName(from, setting) is { } found) setting.Set(owner, found);
                    else if (setting.Get(owner) is null && !setting.Optional)
                        Note(line, $"{owner.GetType().Name}.{setting.Name} finds no {setting.ItemType.Name} "
                            + $"\"{setting.Name}\" below \"{from.Name}\"");
        // Emptied so that a later call doesn't bind the same owners again.
        paths.Clear();
        owners.Clear();
    }

    /// <summary>
    /// Runs one step and notes its failure under the given word. An exception thrown by code called
    /// through reflection comes wrapped, so the inner message is the one worth showing. Exceptions
    /// of other types pass through, and a failed step gives the default of T.
    /// </summary>
    private T? Try<T>(int line, string what, Func<T> call)
    {
        try
        {
            return call();
        }
        catch (Exception e) when (e is FormatException or TargetInvocationException)
        {
            Note(line, $"{what}: {(e.InnerException ?? e).Message}");
            return default;
        }
    }

    private void Note(int line, string text) => Errors.Add(new LayoutError(file, line, text));
}
