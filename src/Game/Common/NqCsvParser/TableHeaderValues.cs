/*
 * Answers which column a name, a group or a path of nested titles stands for, from the head rows
 * that HeaderInfoBuilder prepared. SmartFormatter's lookups try the mapping first and turn to the
 * column names when it gives -1. Columns, Groups and Mapping are null when the table had no such
 * row, and the lookups by name or group then throw.
 */
namespace Common.NqCsvParser;

/// <summary>A range from one index to another, both included.</summary>
public readonly record struct Size(int start, int end)
{
    /// <summary>
    /// Both ends count, so (2:4) has 3 and (0:-1), the span of an empty row, has 0.
    /// </summary>
    public int Length => end - start + 1;
    public override string ToString() => $"({start}:{end})";
}

public readonly record struct TableColumnInfo(string? title, int column)
{
    public override string ToString() => $"({title}:{column})";
}

/// <summary>A title that stands over several columns.</summary>
public readonly record struct TableColumnGroupInfo(string title, Size size)
{
    public int Start => size.start;
    public int End => size.end;
    public int Length => size.Length;
    public override string ToString() => $"{title} {size}";
}

/// <summary>A title with the titles below it.</summary>
public readonly record struct MappingItem(TableColumnGroupInfo groupInfo, int nestingIndex, Dictionary<string, MappingItem> nestedItems)
{
    public string Name => groupInfo.title;
    /// <summary>
    /// The first column of the span stands for the whole title.
    /// </summary>
    public int Column => groupInfo.Start;
    public override string ToString() => $"{groupInfo} [Nesting: {nestingIndex}] [Childs: {nestedItems.Count}]";
}

/// <summary>What the head of a table says about its columns.</summary>
public sealed class TableHeaderValues(
    int width, TableLayout info, ScriptedCell? title, List<TableColumnInfo>? columns,
        List<TableColumnGroupInfo>? groups, Dictionary<string, MappingItem>? mapping)
{
    public int Width => width;
    public TableLayout Info => info;
    public ScriptedCell? Title => title;
    public List<TableColumnInfo>? Columns => columns;
    public List<TableColumnGroupInfo>? Groups => groups;
    public Dictionary<string, MappingItem>? Mapping => mapping;
    public Size FullSize => new(0, width);
    private List<TableColumnInfo> Names => columns ?? throw new InvalidOperationException("the table has no row of column names");

    public int GetColumnIndex(CSVTagAttribute tagAttribute) => GetColumnIndex(tagAttribute.ColumnGroup, tagAttribute.ColumnName);
    public int GetColumnIndex(string columnName) => GetColumnIndex(null, columnName);

    /// <summary>A name that no column has reads the first one, but within a group it is an error.</summary>
    public int GetColumnIndex(string? columnGroupName, string columnName)
    {
        // Find gives a default TableColumnInfo when nothing matches, and its column is 0. Of
        // columns with the same title, the first wins.
        if (columnGroupName == null) return Names.Find(column => column.title == columnName).column;
        var size = GetColumnGroupSize(columnGroupName);
        // The span can index Names directly because the list has one entry for each cell of the
        // row, in column order.
        for (var i = size.start; i <= size.end; i++)
            if (Names[i].title == columnName) return Names[i].column;
        throw new KeyNotFoundException($"Cant find column name [{columnName}] in group [{columnGroupName} {size}]");
    }

    public string? GetColumnName(int columnIndex) => Names[columnIndex].title;

    /// <summary>
    /// Null stands for no group and gives the span of the whole table.
    /// </summary>
    public Size GetColumnGroupSize(string? columnGroupName) => columnGroupName == null
        ? FullSize
        : (groups ?? throw new InvalidOperationException("the table has no row of column groups")).Find(group => group.title == columnGroupName).size;

    public string? GetColumnInGroupName(string? columnGroupName, int columnInGroupIndex) =>
        GetColumnName(GetColumnInGroupIndex(columnGroupName, columnInGroupIndex));
    /// <summary>
    /// Counts from the start of the group: index 1 in a group at (3:5) is column 4. The index is
    /// not checked against the group's length.
    /// </summary>
    public int GetColumnInGroupIndex(string? columnGroupName, int columnInGroupIndex) => GetColumnGroupSize(columnGroupName).start + columnInGroupIndex;

    public int GetColumnIndexByMapping(IReadOnlyCollection<string> mappingStack)
    {
        var level = mapping;
        var column = -1;
        // The path comes from a Stack, which lists its top, the innermost field, first. Reversed,
        // it runs from the outermost title down, as the mapping is nested.
        foreach (var name in mappingStack.Reverse())
        {
            // One missing name makes the whole path fail. Titles of the lowest row have no nested
            // items, so a path that goes deeper than the mapping ends here too.
            if (level == null || !level.TryGetValue(name, out var item)) return -1;
            (level, column) = (item.nestedItems, item.Column);
        }
        // A path that stops above the lowest row gives the first column under its title; an empty
        // path gives -1.
        return column;
    }
}
