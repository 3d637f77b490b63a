/*
 * Holds parsed XML as nodes whose single map mixes strings, child lists and the parser's own
 * "_text" and "_name" entries. The typed getters tell them apart by casting, so a key that holds
 * another kind reads as absent. XMLParser fills the nodes, and AssetTableXMLProvider reads them.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>An element: its name, its text, its attributes and the lists of its children share one map.</summary>
public sealed class XMLNode
{
    private readonly Dictionary<string, object> entries = new(StringComparer.Ordinal) { ["_text"] = "" };

    public object this[string key] { set => entries[key] = value; }

    public object? GetObject(string key) => entries.GetValueOrDefault(key);

    public string? GetValue(string key) => GetObject(key) as string;

    public XMLNode? GetNode(string key) => GetObject(key) as XMLNode;

    public XMLNodeList? GetNodeList(string key) => GetObject(key) as XMLNodeList;

    /// <summary>
    /// An empty attribute counts as missing: b="" gives the default.
    /// </summary>
    public string GetStringAttribute(string name, string defaultValue) =>
        GetValue(name) is { Length: > 0 } text ? text : defaultValue;

    public bool HasAttribute(string name) => GetValue(name) is { Length: > 0 };

    /// <summary>
    /// Text that is no whole number or doesn't fit an int gives the default, such as "1.5" or
    /// "3000000000".
    /// </summary>
    public int GetIntAttribute(string name, int defaultValue) =>
        int.TryParse(GetValue(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : defaultValue;

    public float GetFloatAttribute(string name, float defaultValue) =>
        float.TryParse(GetValue(name), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : defaultValue;

    public XMLNode? SelectSingleNode(string key) => GetNodeList(key) is { Count: > 0 } list ? list[0] : null;
}

public sealed class XMLNodeList : List<XMLNode>
{
    public int Push(XMLNode node)
    {
        Add(node);
        return Count;
    }

    /// <summary>
    /// Throws on an empty list, so check Count first.
    /// </summary>
    public XMLNode Pop()
    {
        var last = this[^1];
        RemoveAt(Count - 1);
        return last;
    }
}
