using System.Collections;

namespace LumoGame;

/// <summary>A damaged text may hold nothing where a record promises a part or a list.</summary>
public static class RecordRepair
{
    /// <summary>
    /// Puts empty ones there and strikes empty entries, all the way down; tells whether there were any.
    /// </summary>
    public static bool Complete(object record)
    {
        var changed = false;
        foreach (var property in record.GetType().GetProperties())
        {
            if (!property.CanWrite || property.PropertyType.IsValueType || property.PropertyType == typeof(string))
                continue;
            if (property.GetValue(record) is { } part)
                changed |= part is IList list ? CompleteEntries(list) : Complete(part);
            else
            {
                property.SetValue(record, Activator.CreateInstance(property.PropertyType));
                changed = true;
            }
        }
        return changed;
    }

    private static bool CompleteEntries(IList list)
    {
        var changed = false;
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i] is { } entry) changed |= entry is not (ValueType or string) && Complete(entry);
            else
            {
                list.RemoveAt(i);
                changed = true;
            }
        }
        return changed;
    }
}
