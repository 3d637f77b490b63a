/*
 * Hands out the components of one node by type: the typed properties go through Com, which keeps
 * what it found alive in a dictionary, so a failed lookup is tried and logged again at the next
 * call.
 */
namespace Common;

/// <summary>The components of one named element, looked up once.</summary>
[StandsReady]
public sealed class UIParam(string name, Node? root)
{
    private readonly Dictionary<Type, Component> m_components = [];

    public Node? transform
    {
        get
        {
            if (root.Alive()) return root;
            Log.Error(name + " 的transform为空~");
            return null;
        }
    }

    public Node? gameObject => transform;

    public Button? button => Com<Button>();

    public Label? text => Com<Label>();

    public Image? image => Com<Image>();

    public TextInput? inputField => Com<TextInput>();

    public Toggle? toggle => Com<Toggle>();

    public T? Com<T>() where T : Component
    {
        // A hit is returned without looking at the root again.
        if (m_components.TryGetValue(typeof(T), out var known)) return (T)known;
        // A root that is gone gives null without a log line here, while transform logs it.
        if (!root.Alive()) return null;
        var found = root.Get<T>();
        if (found.Alive()) m_components[typeof(T)] = found;
        else Log.Error($"{name} 上不没有该脚本：{typeof(T).FullName}");
        return found;
    }
}
