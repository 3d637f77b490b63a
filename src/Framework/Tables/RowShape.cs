using System.Reflection;

namespace Framework;

/// <summary>
/// The columns of a row class, in the order in which the class lists them; those of a base class follow.
/// </summary>
internal sealed class RowShape
{
    private readonly Dictionary<string, Column[]> groups;

    public RowShape(Type rowClass)
    {
        Columns = [.. rowClass.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            .Where(property => property.SetMethod is not null && property.Name != nameof(DataRow.Id))
            .OrderBy(property => property.DeclaringType != rowClass)
            .ThenBy(property => property.MetadataToken)
            .Select(Column.Of)];
        groups = Columns.Where(column => column.Stem is not null).GroupBy(column => column.Stem!)
            .ToDictionary(group => group.Key, group => group.ToArray());
    }

    public Column[] Columns { get; }

    /// <summary>The numbered columns of one stem, in file order.</summary>
    public Column[] Group(string stem) => groups.GetValueOrDefault(stem, []);
}
