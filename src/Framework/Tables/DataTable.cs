namespace Framework;

/// <summary>
/// One design table, whatever its row class. It has two forms: text that people edit, and the binary form that the
/// game loads.
/// </summary>
public abstract class DataTable
{
    // A line that names the columns; it is optional, but must be right.
    private const string Header = "#|Id|";

    private protected DataTable(Type rowClass) => Shape = new RowShape(rowClass);

    private protected RowShape Shape { get; }

    public IReadOnlyList<Column> Columns => Shape.Columns;

    /// <summary>Every row in file order, for whoever goes through all tables.</summary>
    public abstract IEnumerable<DataRow> AllRows { get; }

    public static DataTable Create(Type rowClass) =>
        (DataTable)Activator.CreateInstance(typeof(DataTable<>).MakeGenericType(rowClass))!;

    private protected abstract void Add(Action<DataRow> fill);

    /// <summary>
    /// Reads the text form: a row a line, cells between "|", the first one ignored; lines with "#" are notes.
    /// </summary>
    public void Parse(string text, string file)
    {
        var number = 0;
        foreach (var line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            if (line.StartsWith(Header, StringComparison.Ordinal)) CheckHeader(line, file, number);
            else if (line.Length > 0 && line[0] != '#') AddRow(line, file, number);
        }
    }

    private void CheckHeader(string line, string file, int number)
    {
        var expected = Header + string.Join('|', Columns.Select(column => column.Name));
        if (line == expected) return;
        var (given, names) = (line.Split('|'), expected.Split('|'));
        var right = given.Zip(names).TakeWhile(static pair => pair.First == pair.Second).Count();
        var wrong = right < given.Length ? $"There is no column \"{given[right]}\" here" : "Columns are missing";
        throw new TableFormatException(file, number, 1, $"{wrong}; they are {expected}");
    }

    private void AddRow(string line, string file, int number)
    {
        try
        {
            Add(row => ParseDataRow(row, line, file, number));
        }
        catch (InvalidDataException e)
        {
            throw new TableFormatException(file, number, 1, e.Message);
        }
    }

    private void ParseDataRow(DataRow row, string line, string file, int number)
    {
        var cells = line.Split('|');
        var column = cells[0].Length + 2;
        for (var i = 1; i <= Columns.Count + 1; i++)
        {
            var name = i == 1 ? nameof(DataRow.Id) : Columns[i - 2].Name;
            if (i >= cells.Length)
                throw new TableFormatException(file, number, line.Length + 1, $"The cell \"{name}\" is missing.");
            try
            {
                var cell = cells[i].Trim('"');
                if (i == 1) row.Id = CellText.ParseInt32(cell);
                else Columns[i - 2].Parse(row, cell);
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                throw new TableFormatException(file, number, column, $"{name}: {e.Message}");
            }
            column += cells[i].Length + 1;
        }
    }

    /// <summary>
    /// Reads the binary form: the pool's offset, the number of rows, each row after its length, then the pool of
    /// strings.
    /// </summary>
    public void Read(byte[] data)
    {
        using var reader = new TableReader(data);
        var end = reader.ReadInt32();
        reader.ReadPool(end);
        for (var rows = reader.Read7BitEncodedInt(); rows > 0; rows--)
        {
            var next = reader.Read7BitEncodedInt();
            next += reader.Position;
            Add(row =>
            {
                row.Id = reader.Read7BitEncodedInt();
                foreach (var column in Shape.Columns) column.Read(row, reader);
            });
            if (reader.Position > next) throw new InvalidDataException("A row is shorter than its columns.");
            reader.Position = next;
        }
        if (reader.Position != end) throw new InvalidDataException("Verification failure.");
    }

    /// <summary>The binary form of the rows.</summary>
    public byte[] Write()
    {
        using TableWriter file = new(), row = new();
        file.Write(0);
        file.Write7BitEncodedInt(AllRows.Count());
        foreach (var source in AllRows)
        {
            row.Clear();
            row.Write7BitEncodedInt(source.Id);
            foreach (var column in Shape.Columns) column.Write(source, row);
            var body = row.ToArray();
            file.Write7BitEncodedInt(body.Length);
            file.Write(body);
        }
        var end = (int)file.BaseStream.Position;
        row.WritePool(file);
        file.BaseStream.Position = 0;
        file.Write(end);
        return file.ToArray();
    }
}

/// <summary>The rows of one design table, in file order.</summary>
public sealed class DataTable<TRow>() : DataTable(typeof(TRow)), IReadOnlyList<TRow> where TRow : DataRow, new()
{
    private readonly List<TRow> rows = [];
    private readonly Dictionary<int, TRow> byId = [];

    public static DataTable<TRow> Empty { get; } = new();

    public int Count => rows.Count;

    public override IEnumerable<DataRow> AllRows => rows;

    public TRow this[int index] => rows[index];

    /// <summary>The row of that id, or none.</summary>
    public TRow? Find(int id) => byId.GetValueOrDefault(id);

    public IEnumerator<TRow> GetEnumerator() => rows.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private protected override void Add(Action<DataRow> fill)
    {
        var row = new TRow { Shape = Shape };
        fill(row);
        if (!byId.TryAdd(row.Id, row))
            throw new InvalidDataException($"Already exist '{row.Id}' in data table '{typeof(TRow).FullName}'.");
        rows.Add(row);
    }
}
