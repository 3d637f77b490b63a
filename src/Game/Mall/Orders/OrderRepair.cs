/*
 * Mends a saved order record in place and tells whether it touched anything. The public Repair
 * notes a missing day, strikes bad and duplicate ids, mends each slot that is left and then raises
 * the serial counter. The results are joined with | and not ||, because each step must run even
 * when an earlier one has already found something.
 */
using static LumoGame.DodOvavOrderSlotState;

namespace LumoGame;

/// <summary>Strikes from a saved record what can't be. Of entries with the same id the last one counts.</summary>
public static class OrderRepair
{
    private const int HalfDay = 12 * 3600;

    /// <summary>Tells whether anything was wrong.</summary>
    public static bool Repair(DodOvavOrderData orders)
    {
        var changed = NoteFirstDay(orders) | Tidy(orders.ClaimedRewardIds, static id => id)
            | Tidy(orders.Slots, static slot => slot.SlotId);
        foreach (var slot in orders.Slots) changed |= Repair(slot);
        // The next serial lies above those of the slots and is at least 1: slots with 7 and 9 and
        // a counter of 4 give 10, while a counter of 12 stays.
        var next = orders.Slots.Select(static slot => slot.OrderSerialId + 1).Append(orders.NextOrderSerialId)
            .Append(1).Max();
        changed |= next != orders.NextOrderSerialId;
        orders.NextOrderSerialId = next;
        return changed;
    }

    /// <summary>Older records have only the midnight, perhaps that of another time zone.</summary>
    private static bool NoteFirstDay(DodOvavOrderData orders)
    {
        if (orders is { CycleDateKey: > 0 } or { CycleStartUnixSeconds: < 1 }) return false;
        // A midnight noted two hours further east is 22:00 of the day before here; half a day
        // later it is 10:00, and the date is right.
        orders.CycleDateKey = DodOvavOrderTimeCalculator.GetLocalDateKey(orders.CycleStartUnixSeconds + HalfDay);
        return true;
    }

    private static bool Repair(DodOvavOrderSlotData slot)
    {
        var changed =
            slot.Items.RemoveAll(static item => item.Count < 1) > 0 | Tidy(slot.Items, static item => item.ProductId);
        var before = (slot.State, slot.AvatarId, slot.Items.Count, slot.CompletedToday);
        // Items are struck before this, so an active order that lost its last one is caught here
        // and waits for a new customer.
        if (!Enum.IsDefined(slot.State) || (slot.State == Active && slot.Items.Count == 0)) slot.State = WaitingRefresh;
        if (slot.State != Active)
        {
            slot.AvatarId = 0;
            slot.Items = [];
        }
        slot.CompletedToday = Math.Max(0, slot.CompletedToday);
        return changed | before != (slot.State, slot.AvatarId, slot.Items.Count, slot.CompletedToday);
    }

    private static bool Tidy<T>(List<T> entries, Func<T, int> id)
    {
        // Turned round, DistinctBy keeps the last entry of an id, and the second turn restores the
        // order: 3, 5, 3, 0 becomes 5, 3.
        List<T> sound = [.. Enumerable.Reverse(entries).Where(entry => id(entry) > 0).DistinctBy(id).Reverse()];
        // Entries are only ever dropped here, so an equal count means an unchanged list.
        if (sound.Count == entries.Count) return false;
        entries.Clear();
        entries.AddRange(sound);
        return true;
    }
}
