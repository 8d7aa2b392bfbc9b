/*
 * Holds the raw head rows of one table and turns them into a TableHeaderValues. ParsingProcess
 * fills a HeaderValuesSource while it reads, as row numbers match the layout, and calls Build once
 * the table has ended. A kind of row that was not met stays null, and so does its list in the
 * result, which tells "no such row" from "an empty one".
 */
namespace Common.NqCsvParser.Internal;

/// <summary>The rows of a table's head, as they are found.</summary>
public sealed class HeaderValuesSource(int width, TableLayout info)
{
    public readonly int width = width;
    public readonly TableLayout info = info;
    /// <summary>
    /// Exists just when the layout has a mapping; ParsingProcess adds rows to it on that promise,
    /// without a null check.
    /// </summary>
    public readonly List<string?[]>? mapping = info.HasMapping ? [] : null;
    public ScriptedCell? title;
    public string?[]? namesArr;
    public string?[]? groupsArr;
}

/// <summary>Makes of those rows what they say.</summary>
public static class HeaderInfoBuilder
{
    public static TableHeaderValues Build(HeaderValuesSource source) =>
        Build(source.width, source.info, source.title, source.namesArr, source.groupsArr, source.mapping);

    public static TableHeaderValues Build(int width, TableLayout info, ScriptedCell? title, string?[]? colmnNames,
        string?[]? groupNames, List<string?[]>? mappingGrid) =>
        new(width, info, title, colmnNames == null ? null : FillColumns(
            colmnNames), groupNames == null ? null : FillGroups(groupNames), mappingGrid == null ? null : FillMapping(mappingGrid));

    public static List<TableColumnInfo> FillColumns(string?[] names) => [.. names.Select((name, column) => new TableColumnInfo(name, column))];

    public static List<TableColumnGroupInfo> FillGroups(string?[] groupNames) => FillGroups(groupNames, new Size(0, groupNames.Length - 1));

    /// <summary>A title spans the empty cells after it.</summary>
    public static List<TableColumnGroupInfo> FillGroups(string?[] groupNames, Size range)
    {
        // Only filled cells start a group, and each ends before the next start or at the end of
        // the range. Offer, empty, Price, empty gives Offer (0:1) and Price (2:3). Empty cells
        // before the first title belong to no group.
        var starts = Enumerable.Range(range.start, range.Length).Where(column => !string.IsNullOrEmpty(groupNames[column])).ToArray();
        return [.. starts.Select(
            (start, i) => new TableColumnGroupInfo(groupNames[start]!, new Size(start, i + 1 < starts.Length ? starts[i + 1] - 1 : range.end)))];
    }

    /// <summary>
    /// Each level is searched only within the columns of its parent, so a title may repeat under
    /// different parents. Twice under the same parent makes ToDictionary throw.
    /// </summary>
    public static Dictionary<string, MappingItem> FillMapping(List<string?[]> mappingGrid) =>
        mappingGrid.Count == 0 ? [] : FillMappingItem(mappingGrid, 0, new Size(0, mappingGrid[0].Length - 1));

    /// <summary>The titles of one row within the span of the title above them.</summary>
    private static Dictionary<string, MappingItem> FillMappingItem(List<string?[]> rows, int level, Size span) => level == rows.Count
        ? []
        : FillGroups(rows[level], span).ToDictionary(
            group => group.title,
            group => new MappingItem(group, level, FillMappingItem(rows, level + 1, group.size)));
}
