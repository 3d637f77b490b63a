/*
 * Lines up items along one axis and aligns them across it; the two concrete groups differ only in
 * that axis. Wishes gives each item's minimum, preferred and flexible size, and Measure adds these
 * up along the line but takes the largest across it. Arrange later asks for the same wishes again
 * and divides the room that the node really got. Whether an item is resized or only moved is
 * decided per axis by SizesItems.
 */
namespace Engine;

/// <summary>Children side by side.</summary>
public class HorizontalGroup() : LineGroup(Axis.Horizontal);

/// <summary>Children one below the other.</summary>
public class VerticalGroup() : LineGroup(Axis.Vertical);

/// <summary>Children in one line.</summary>
public abstract class LineGroup(Axis line) : LayoutGroup
{
    private float spacing;
    private bool sizeWidth, sizeHeight, spreadWidth, spreadHeight;

    /// <summary>Between two children; they overlap when it is negative.</summary>
    public float Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Gives the children the width that they ask for.</summary>
    public bool SizeWidth { get => sizeWidth; set => Set(ref sizeWidth, value); }

    public bool SizeHeight { get => sizeHeight; set => Set(ref sizeHeight, value); }

    /// <summary>Shares spare width among the children, whether they ask for it or not.</summary>
    public bool SpreadWidth { get => spreadWidth; set => Set(ref spreadWidth, value); }

    public bool SpreadHeight { get => spreadHeight; set => Set(ref spreadHeight, value); }

    protected internal override bool SizesItems(Axis axis) => axis == Axis.Horizontal ? sizeWidth : sizeHeight;

    private bool Spreads(Axis axis) => axis == Axis.Horizontal ? spreadWidth : spreadHeight;

    protected override void Measure(Axis axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        for (var i = 0; i < Items.Count; i++)
        {
            var (itemMin, itemPreferred, itemFlexible) = Wishes(Items[i], axis);
            min = axis == line ? min + itemMin : Math.Max(min, itemMin);
            preferred = axis == line ? preferred + itemPreferred : Math.Max(preferred, itemPreferred);
            flexible = axis == line ? flexible + itemFlexible : Math.Max(flexible, itemFlexible);
        }
        // Gaps count along the line only; across it the items share the same stretch.
        var around = Padding.Sum(axis) + (axis == line ? Gaps : 0);
        Ask(axis, min + around, preferred + around, flexible);
    }

    protected internal override void Arrange(Axis axis)
    {
        var room = Node.Size.Along(axis) - Padding.Sum(axis);
        if (axis == line) ArrangeLine(axis, room - Gaps);
        else ArrangeAcross(axis, room);
    }

    /// <summary>
    /// One gap fewer than items, and none for an empty group.
    /// </summary>
    private float Gaps => spacing * Math.Max(0, Items.Count - 1);

    private void ArrangeLine(Axis axis, float room)
    {
        float min = 0, preferred = 0, flexible = 0;
        for (var i = 0; i < Items.Count; i++)
        {
            var wish = Wishes(Items[i], axis);
            min += wish.Min;
            preferred += wish.Preferred;
            flexible += wish.Flexible;
        }
        // Room beyond the preferred sizes goes out by share: 300 of room, 200 preferred and 2
        // shares give 50 for each share.
        var spare = Math.Max(0, room - preferred);
        var growth = flexible > 0 ? spare / flexible : 0;
        // How far items get from minimum to preferred when room is short: minimum 100, preferred
        // 200 and room 150 give .5. Equal sums would divide by zero, so they count as fully grown.
        var ease = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        var used = min + (preferred - min) * ease + flexible * growth;
        // Alignment matters only while no item is flexible, or when even the minimum sizes don't
        // fit. Then the difference is negative, and a centred line sticks out on both sides.
        var at = Padding.Before(axis) + (room - used) * SpareBefore(axis);
        for (var i = 0; i < Items.Count; i++)
        {
            var wish = Wishes(Items[i], axis);
            var slot = wish.Min + (wish.Preferred - wish.Min) * ease + wish.Flexible * growth;
            PlaceIn(Items[i], axis, at, slot);
            at += slot + spacing;
        }
    }

    private void ArrangeAcross(Axis axis, float room)
    {
        for (var i = 0; i < Items.Count; i++)
        {
            var wish = Wishes(Items[i], axis);
            // A flexible item fills the whole room and others stop at their preferred size, but
            // the minimum holds even if it overflows.
            var size = SizesItems(axis)
                ? Math.Max(wish.Min, wish.Flexible > 0 ? room : Math.Min(room, wish.Preferred))
                : wish.Preferred;
            PlaceIn(Items[i], axis, Padding.Before(axis) + (room - size) * SpareBefore(axis), size);
        }
    }

    private void PlaceIn(Node item, Axis axis, float start, float slot)
    {
        // An item that keeps its own size is aligned within its slot: 100 in a slot of 150,
        // centred, starts 25 further in.
        if (SizesItems(axis)) Place(item, axis, start, slot);
        else Place(item, axis, start + (slot - item.Size.Along(axis)) * SpareBefore(axis));
    }

    private (float Min, float Preferred, float Flexible) Wishes(Node item, Axis axis)
    {
        var own = item.Size.Along(axis);
        // Without sizing, the present size serves as both minimum and preferred, so such an item
        // is never squeezed.
        var (min, preferred, flexible) = SizesItems(axis)
            ? (item.AskedMin(axis), item.AskedPreferred(axis), item.AskedFlexible(axis))
            : (own, own, 0);
        // Spreading grants at least one share, even to items that keep their size; their slots
        // then grow and set them apart. Measure passes the shares on, so this group asks for spare
        // room as well.
        return (min, preferred, Spreads(axis) ? Math.Max(flexible, 1) : flexible);
    }
}
