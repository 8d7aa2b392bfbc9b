namespace Common.NqCsvParser;

/// <summary>The meaning of a table's rows. Rows count from 1; 0 means that there is none.</summary>
public readonly record struct TableLayout(int startRow, int columnRow = 0, int groupsRow = 0, int mappingStartRow = 0, int mappingEndRow = 0, int titleRow = 0)
{
    public int StartIndex => startRow - 1;
    public bool HasTitle => titleRow > 0;
    public int TitleIndex => titleRow - 1;
    public bool HasGroups => groupsRow > 0;
    public int GroupsIndex => groupsRow - 1;
    public bool HasColumns => columnRow > 0;
    public int ColumnsIndex => columnRow - 1;
    public bool HasMapping => mappingStartRow > 0 && mappingEndRow >= mappingStartRow;
    public Size MappingSize => new(MappingStartIndex, MappingEndIndex);
    public int MappingStartIndex => mappingStartRow - 1;
    public int MappingEndIndex => mappingEndRow - 1;

    public TableLayout SetStartRow(int row) => this with { startRow = row };
    public TableLayout SetTitleRow(int row) => this with { titleRow = row };
    public TableLayout SetColumnNamesRow(int row) => this with { columnRow = row };
    public TableLayout SetGroupsRow(int row) => this with { groupsRow = row };
    public TableLayout SetMappingSize(int start, int end) => this with { mappingStartRow = start, mappingEndRow = end };

    public static TableLayout Empty => new(1);
    public static TableLayout WithColumnNames => WithColumnNamesAndSkip(0);
    public static TableLayout WithColumnGroups => WithColumnGroupsAndSkip(0);
    public static TableLayout WithSkip(int rows) => new(rows + 1);
    public static TableLayout WithColumnNamesAndSkip(int rows) => new(rows + 2, rows + 1);
    public static TableLayout WithColumnGroupsAndSkip(int rows) => new(rows + 3, rows + 2, rows + 1);
    public static TableLayout WithMappingAndColumnNames(int mapping) => new(mapping + 2, mapping + 1, 0, 1, mapping);
    public static TableLayout WithColumnNamesAndMapping(int mapping) => new(mapping + 2, 1, 0, 2, mapping + 1);
    public static TableLayout WithMappingAndColumnGroups(int mapping) => new(mapping + 3, mapping + 2, mapping + 1, 1, mapping);
    public static TableLayout WithColumnGroupsAndMapping(int mapping) => new(mapping + 3, 2, 1, 3, mapping + 2);

    /// <summary>Reads the block at the head of a table: ##Header{Columns:2|Start:3}!##</summary>
    public static TableLayout FromScriptedCell(ScriptedCell cell)
    {
        var mapping = cell.GetValue<List<int>>(CSVConst.AUTO_HEADER_MAPPING, []) is { Count: > 0 } rows ? rows : [0];
        cell.TryGetValue(CSVConst.AUTO_HEADER_START, 1, out var start);
        return new TableLayout(start, cell.GetValue(CSVConst.AUTO_HEADER_COLUMNS, 0),
            cell.GetValue(CSVConst.AUTO_HEADER_GROUPS, 0), mapping[0], mapping.Count > 1 ? mapping[1] : mapping[0],
            cell.GetValue(CSVConst.AUTO_HEADER_TITLE, 0));
    }
}
