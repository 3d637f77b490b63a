namespace Engine;

/// <summary>
/// Gives everything under its node one place in the drawing order. The topmost one also maps canvas units to the
/// world.
/// </summary>
public sealed partial class Canvas : Component
{
    private int order;
    private bool ownOrder;

    /// <summary>The order it was given; a nested canvas without <see cref="OwnOrder"/> follows the one above.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            OrderChanged();
        }
    }

    public bool OwnOrder
    {
        get => ownOrder;
        set
        {
            if (ownOrder == value) return;
            ownOrder = value;
            OrderChanged();
        }
    }

    /// <summary>Counts together with <see cref="Order"/>.</summary>
    public SortingLayer SortingLayer
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    }

    /// <summary>Whether taps reach what is under it.</summary>
    public bool TakesTaps { get; set; } = true;

    /// <summary>
    /// As how large a nested canvas is usually seen. Its pictures are painted for that, and so cost less when it is
    /// small.
    /// </summary>
    public float UsualScale
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    } = 1;

    /// <summary>The canvas above, or none for a topmost one.</summary>
    public Canvas? Above => Node.Parent is null ? null : Node.Parent.FindUp<Canvas>();

    public Canvas Topmost => Above is { } above ? above.Topmost : this;

    /// <summary>The order that counts.</summary>
    public int ActualOrder => ownOrder || Above is not { } above ? order : above.ActualOrder;
}

/// <summary>Fades everything under its node and lets taps through or not.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            LookChanged();
        }
    } = 1;

    /// <summary>Draws everything under it without colour.</summary>
    public bool Grey
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    }

    /// <summary>Whether what is under it can be hit at all.</summary>
    public bool BlocksTaps { get; set; } = true;

    /// <summary>Whether controls under it react.</summary>
    public bool Interactable { get; set; } = true;

    public bool IgnoresGroupsAbove
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    }
}
