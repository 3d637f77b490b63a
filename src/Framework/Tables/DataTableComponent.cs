namespace Framework;

/// <summary>
/// The design tables by row class. A table exists once all its rows are read.
/// Loads end with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/> of this class.
/// </summary>
public sealed class DataTableComponent : DataManager<DataTableComponent>
{
    private readonly Dictionary<(Type RowClass, string Name), DataTable> tables = [];

    /// <summary>Whether the table of a row class has arrived.</summary>
    public bool Has<TRow>(string name = "") where TRow : DataRow, new() => tables.ContainsKey((typeof(TRow), name));

    /// <summary>The rows of a table, in file order; none before it has arrived.</summary>
    public DataTable<TRow> Rows<TRow>(string name = "") where TRow : DataRow, new() =>
        tables.TryGetValue((typeof(TRow), name), out var table) ? (DataTable<TRow>)table : DataTable<TRow>.Empty;

    /// <summary>The row of that id, or none.</summary>
    public TRow? Row<TRow>(int id) where TRow : DataRow, new() => Rows<TRow>().Find(id);

    /// <summary>Loads a table in one of the next frames; a row class can have several, told apart by a name.</summary>
    public void Load(Type rowClass, string name, string dataTableName, string assetName, object? userData = null) =>
        Load(dataTableName, assetName, userData, asset =>
        {
            var identity = name.Length == 0 ? rowClass.FullName : $"{rowClass.FullName}.{name}";
            if (tables.ContainsKey((rowClass, name)))
                throw new FrameworkException($"Already exist data table '{identity}'.");
            var table = DataTable.Create(rowClass);
            try
            {
                if (IsBinary(asset)) table.Read(asset.Bytes);
                else table.Parse(asset.Text, assetName);
            }
            catch (Exception e)
            {
                throw new FrameworkException($"Can not parse data table '{identity}' with exception '{e.Message}'.", e);
            }
            tables.Add((rowClass, name), table);
        });
}
