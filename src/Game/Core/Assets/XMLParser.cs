/*
 * Reads a text character by character and builds a tree of XMLNode. Parse picks the step for each
 * character from the state fields: ReadName collects a tag and opens or closes an element,
 * ReadAttributes and ReadValue gather attributes, and Store puts each into the current node. The
 * node returned is a nameless root that holds the top elements as lists. The state outlives a
 * call, so take a new parser for each text.
 */
using System.Text;

namespace LumoGame;

/// <summary>
/// A small, forgiving reader of XML. Entities are not decoded, closing names are not compared,
/// and an element keeps only the last run of text before one of its tags.
/// </summary>
public sealed class XMLParser
{
    /// <summary>
    /// The open elements around the current one, the root lowest; Open pushes and Close pops.
    /// </summary>
    private readonly Stack<XMLNode> parents = new();
    private readonly StringBuilder name = new(), value = new(), text = new();
    private XMLNode current = new();
    private string attribute = "";
    /// <summary>
    /// Within a tag the phases follow each other: name first, then attribute name and value in
    /// turn.
    /// </summary>
    private bool inElement, readsName, readsAttribute, readsValue;
    /// <summary>
    /// Zero outside a quoted value, otherwise the character that opened it; so a value in double
    /// quotes may contain single ones.
    /// </summary>
    private char quote;

    public XMLNode Parse(string content)
    {
        var root = current;
        for (var i = 0; i < content.Length; i++)
        {
            var rest = content.AsSpan(i);
            // Inside quotes such marks are plain characters, hence the test of quote. After gives
            // the mark's last place, and the loop's own step moves past it.
            if (quote == 0 && rest.StartsWith("<?")) i = After(content, i, "?>");
            else if (quote == 0 && rest.StartsWith("<![CDATA["))
            {
                var end = After(content, i, "]]>");
                // Nine is the length of the opening mark. For "<![CDATA[ab]]>" at 0, end is 13, so
                // 13 - 2 - 9 = 2 characters are taken. Max keeps the count from going negative
                // when the text breaks off early.
                text.Append(content, i + 9, Math.Max(0, end - 2 - (i + 9)));
                i = end;
            }
            else if (quote == 0 && rest.StartsWith("<!")) i = After(content, i, "-->");
            else if (inElement && readsName) ReadName(content[i]);
            else if (inElement) i += ReadAttributes(content[i], i + 1 < content.Length ? content[i + 1] : '~');
            else if (content[i] == '<') inElement = readsName = true;
            else text.Append(content[i]);
        }
        return root;
    }

    // The place of the mark's last character, or the end of the text.
    private static int After(string content, int from, string mark) =>
        content.IndexOf(mark, from, StringComparison.Ordinal) is >= 0 and var at
            ? at + mark.Length - 1
            : content.Length;

    private void ReadName(char c)
    {
        // A space or '>' ends the name, but spaces before its first character are skipped.
        if (c is not (' ' or '>') || name.Length == 0 && c == ' ')
        {
            if (c is not (' ' or '>')) name.Append(c);
            return;
        }
        readsName = false;
        inElement = c != '>';
        if (name.Length == 0) return;
        // Must come before Close or Open changes current: the text belongs to the element that was
        // open while it was read. Line breaks between tags count as text, too.
        if (text.Length > 0) current["_text"] = text.ToString();
        text.Clear();
        if (name[0] == '/') current = Close();
        else Open(name.ToString());
        name.Clear();
    }

    private XMLNode Close() =>
        parents.TryPop(out var parent) ? parent : throw new FormatException("A closing tag has no open element.");

    private void Open(string tag)
    {
        // Attributes and children share one map, so a child list would overwrite an attribute of
        // the same name.
        if (current.GetObject(tag) is not (null or XMLNodeList))
            throw new FormatException($"\"{tag}\" is an attribute and a child of one element.");
        var node = new XMLNode { ["_name"] = tag };
        if (current.GetNodeList(tag) is { } list) list.Push(node);
        else current[tag] = new XMLNodeList { node };
        parents.Push(current);
        current = node;
    }

    /// <summary>Returns how many further characters it has used.</summary>
    private int ReadAttributes(char c, char next)
    {
        // Looks one character ahead, so that a lone '/' doesn't close the element. The '~' that
        // Parse passes at the end of the text can't match.
        if (quote == 0 && c == '/' && next == '>')
        {
            // An attribute left without a value, as in <a b />, is held as true, which GetValue
            // reads as null; <a b> holds "" instead. After b="c" nothing is pending, and Store
            // only resets.
            Store(value.Length == 0 ? true : value.ToString());
            inElement = false;
            current = Close();
            return 1;
        }
        if (quote == 0 && c == '>')
        {
            Store(value.ToString());
            inElement = false;
        }
        else if (readsAttribute)
        {
            if (c is not (' ' or '=')) attribute += c;
            else
            {
                readsAttribute = false;
                readsValue = true;
            }
        }
        else if (readsValue) ReadValue(c);
        else if (c != ' ')
        {
            attribute = c.ToString();
            readsAttribute = true;
        }
        return 0;
    }

    private void ReadValue(char c)
    {
        // Up to the matching quote everything belongs to the value, even '>' and "/>", since
        // ReadAttributes tests quote before it ends a tag.
        if (quote != 0)
        {
            if (c == quote) Store(value.ToString());
            else value.Append(c);
        }
        else if (c is '"' or '\'') quote = c;
        else if (c == ' ') Store("");
    }

    private void Store(object held)
    {
        // Tag ends call this without knowing whether an attribute is pending; an empty name means
        // none. A repeated attribute keeps its last value.
        if (attribute.Length > 0) current[attribute] = held;
        attribute = "";
        quote = default;
        readsAttribute = false;
        readsValue = false;
        value.Clear();
    }
}
