using Common.NqCsvParser.Internal;

namespace Common.NqCsvParser;

/// <summary>What finds the column of a name.</summary>
public interface IHasCSVColumns
{
    int GetColumnIndex(string columnName);
    int GetColumnIndex(string? groupName, string columnName);
    /// <summary>Names of nested members, the innermost first; -1 when the table does not know them.</summary>
    int GetColumnIndexByMapping(IReadOnlyCollection<string> mappingStack);
}

/// <summary>Rows of cell texts, and what the table's head says about its columns.</summary>
public sealed class CSVTable : IHasCSVColumns
{
    private readonly List<TableRow> table = [];

    public CSVTable() { }

    /// <summary>Shares the rows of that range.</summary>
    public CSVTable(CSVTable original, Size range)
    {
        HeaderValues = original.HeaderValues;
        table = original.table.GetRange(range.start, range.Length);
    }

    public TableHeaderValues? HeaderValues { get; set; }
    public TableLayout HeaderInfo => Header.Info;
    public IReadOnlyList<TableRow> Rows => table;
    public List<TableRowRange> Ranges { get; } = [];
    public int RowsCount => table.Count;
    public int Width => Header.Width;
    public ScriptedCell? Title => HeaderValues?.Title;
    public string Name => Title?.Name ?? "";
    private TableHeaderValues Header => HeaderValues ?? throw new InvalidOperationException("the table is empty");

    public TableRow GetRow(int row) => table[row];
    /// <summary>The first region whose marker contains the name.</summary>
    public TableRowRange? GetRowRange(string name) => Ranges.Find(range => range.Name.Contains(name, StringComparison.Ordinal));

    public string? GetValue(int column, int row) => table[row][column];
    public string? GetValue(string columnName, int row) => table[row].GetValue(columnName);
    public string? GetValue(string? groupName, string columnName, int row) => table[row].GetValue(groupName, columnName);
    public string? GetValue(string? rangeName, int columnInGroup, int row) => table[row][Header.GetColumnInGroupIndex(rangeName, columnInGroup)];
    public T? GetValue<T>(int column, int row) => ParseValue.Auto<T>(GetValue(column, row), default);
    public T? GetValue<T>(string columnName, int row) => ParseValue.Auto<T>(GetValue(columnName, row), default);
    public T? GetValue<T>(string? groupName, string columnName, int row) => ParseValue.Auto<T>(GetValue(groupName, columnName, row), default);
    public T? GetValue<T>(string? rangeName, int columnInGroup, int row) => ParseValue.Auto<T>(GetValue(rangeName, columnInGroup, row), default);

    public List<T> ConvertAll<T>() => SmartFormatter.FromCSVParser<T>(this);
    public Dictionary<T, D> ToDictionary<T, D>(Func<TableRow, T> keySelector, Func<TableRow, D> valueSelector)
        where T : notnull => table.ToDictionary(keySelector, valueSelector);

    public void FillTableByGrid(IEnumerable<string?[]> grid)
    {
        table.Clear();
        foreach (var row in grid) AddRow(row);
    }

    public int GetColumnIndex(string columnName) => Header.GetColumnIndex(columnName);
    public int GetColumnIndex(string? groupName, string columnName) => Header.GetColumnIndex(groupName, columnName);
    public int GetColumnIndexByMapping(IReadOnlyCollection<string> mappingStack) => Header.GetColumnIndexByMapping(mappingStack);

    internal void AddRow(string?[] row) => table.Add(new TableRow(row, this));
}

/// <summary>One row; cells that its line did not reach are absent.</summary>
public sealed class TableRow(string?[] row, IHasCSVColumns columns) : IHasCSVColumns
{
    public string?[] Values => row;
    public string? this[int index] => row[index];

    public string? GetValue(string columnName) => GetValue(null, columnName);
    public string? GetValue(string? groupName, string columnName) => row[GetColumnIndex(groupName, columnName)];
    public T? GetValue<T>(string columnName, T? defaultValue) => GetValue(null, columnName, defaultValue);
    public T? GetValue<T>(string? groupName, string columnName, T? defaultValue) => ParseValue.Auto(GetValue(groupName, columnName), defaultValue);

    public int GetColumnIndex(string columnName) => GetColumnIndex(null, columnName);
    public int GetColumnIndex(string? groupName, string columnName) => columns.GetColumnIndex(groupName, columnName);
    public int GetColumnIndexByMapping(IReadOnlyCollection<string> mappingStack) => columns.GetColumnIndexByMapping(mappingStack);
}

/// <summary>Rows that follow a marker such as ##Shop.</summary>
public sealed class TableRowRange(ScriptedCell title, int start, int end, Func<int, TableRow> getRowFunc)
{
    public ScriptedCell Title => title;
    public string Name => title.Name;
    public int Start => start;
    /// <summary>Included; before `Start` when the region is empty.</summary>
    public int End => end;

    public IEnumerable<TableRow> GetRows() => Enumerable.Range(start, end - start + 1).Select(getRowFunc);

    public void ForEach(Action<TableRow> action)
    {
        foreach (var row in GetRows()) action(row);
    }
}
