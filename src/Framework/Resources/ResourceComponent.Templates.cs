namespace Framework;

public sealed partial class ResourceComponent
{
    /// <summary>A live copy of an object template, under a parent or as a root.</summary>
    public Node Instantiate(Node template, Node? parent) => template.Copy(parent, false);
}
