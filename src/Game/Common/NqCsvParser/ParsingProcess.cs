/*
 * Reads a CSV text into tables with a single pointer that moves on through the text. The Set
 * methods come first, then ParseTable reads one table, or ParseMultiTable reads on to the end. For
 * each table the layout is found, the width is measured on its first line, and then ReadRow
 * collects cells while InsertRow sends each row, by its number, to the head or to the container.
 * Nothing sets the pointer back to the start of the text, so an instance serves one text.
 */
using Common.NqCsvParser.Internal;

namespace Common.NqCsvParser;

/// <summary>One reading of a text, which may hold several tables. Malformed tables raise an error.</summary>
public sealed class ParsingProcess
{
    private const int WidestRow = 1000;
    private const char Quote = '"';

    private string input = "";
    private int pointer;
    private bool parsingMultiTable;
    private List<string>? regionsToParse;
    private TableLayout currentLayout;
    private bool layoutParsed;
    private SkipInfo skipInfo = SkipInfo.DontSkip();
    private HeaderValuesSource currentSource = new(0, default);
    private CSVTable currentContainer = new();
    private ScriptedCell? currentCustomRegion;
    private int currentRegionStart;

    public int CurrentWidth => currentSource.width;

    public ParsingProcess SetCSV(string text) { input = text; return this; }
    public ParsingProcess SetMultiTableFlag(bool flag) { parsingMultiTable = flag; return this; }
    /// <summary>
    /// SkipInfo is a struct, so this is a copy, and counting down its BreackFactor does not reach
    /// the caller's value.
    /// </summary>
    public ParsingProcess SetSkip(SkipInfo skip) { skipInfo = skip; return this; }
    /// <summary>
    /// Marks the layout as known, so that the next ParseTable does not look for one in the text.
    /// </summary>
    public ParsingProcess SetCurrentLayout(TableLayout layout) { (currentLayout, layoutParsed) = (layout, true); return this; }

    /// <summary>Keeps only the rows of these regions.</summary>
    public ParsingProcess SetRegionsToParse(params string[] names)
    {
        // Brings the names to the form that markers have in the text, since IsInRegion compares
        // them whole. The leading sign may be given or left out.
        regionsToParse = [.. names.Select(name => CSVConst.RANGE_TAG + name.TrimStart(CSVConst.CELL_PARAMS_NAME))];
        return this;
    }

    public ParsingProcess SetRegionsToParse(bool allowInsertRanges, params string[] names)
    {
        // Call this after SetSkip, which replaces the whole struct and this flag with it.
        skipInfo.AllowInsertRanges = allowInsertRanges;
        return SetRegionsToParse(names);
    }

    /// <summary>Each table may bring a layout of its own; one that does not has that of the table before it.</summary>
    public List<CSVTable> ParseMultiTable()
    {
        // Without the flag ParseTable would run over the layout tag of the next table and take its
        // rows as its own.
        parsingMultiTable = true;
        var tables = new List<CSVTable>();
        while (pointer < input.Length)
        {
            tables.Add(ParseTable());
            // Lets the next table look for a layout. currentLayout itself stays, which is how a
            // table without one inherits it.
            layoutParsed = false;
        }
        return tables;
    }

    public CSVTable ParseTable()
    {
        if (input == "") throw new FormatException("the table is empty");
        var endsWithSeparator = input[^1] == CSVConst.DEFAULT_CELL_SEPARATOR;
        if (!layoutParsed && IsTableLayoutNow()) SetCurrentLayout(ReadLayout());
        currentSource = new HeaderValuesSource(GetGridWidth() + (endsWithSeparator ? 1 : 0), currentLayout);
        currentContainer = new CSVTable();

        // Counting starts at 1 where the table begins. ReadLayout leaves the pointer alone, so the
        // line with the layout is read again as row 1 and the row numbers of the layout include
        // it.
        var number = 1;
        string?[] row;
        bool isWhole;
        do
        {
            // Needs a new array each time, because the head and the container keep the row itself.
            // Cells that a short row lacks stay null, while empty cells that were read are "".
            row = new string?[CurrentWidth];
            isWhole = ReadRow(row);
            if (isWhole) InsertRow(row, number++);
        }
        while (isWhole && pointer < input.Length && skipInfo.BreackFactor >= 1 && !(parsingMultiTable && IsTableLayoutNow()));

        // The text ended right after a separator: an empty cell follows it.
        if (!isWhole && !parsingMultiTable && endsWithSeparator)
        {
            row[^1] = "";
            InsertRow(row, number);
        }
        // No marker follows the last region, so the end of the table has to close it.
        TryAddCurrentCustomRegion();
        currentContainer.HeaderValues = HeaderInfoBuilder.Build(currentSource);
        return currentContainer;
    }

    // ---- rows

    private bool ReadRow(string?[] row)
    {
        for (var column = 0; pointer < input.Length; column++)
        {
            var cell = GetCellValue(out var endsLine);
            // The first line sets the width. Shorter rows pass, longer ones do not.
            if (column >= row.Length) throw new FormatException($"a row has more than the {row.Length} cells of the first one");
            row[column] = cell;
            if (endsLine) return true;
        }
        return false;
    }

    private void InsertRow(string?[] row, int number)
    {
        // A row goes to one place only, the first that matches, so a head row never lands among
        // the data. Rows before startRow that match nothing are dropped.
        var layout = currentLayout;
        if (layout.HasGroups && number == layout.groupsRow) currentSource.groupsArr = row;
        else if (layout.HasColumns && number == layout.columnRow) currentSource.namesArr = row;
        else if (layout.HasMapping && number >= layout.mappingStartRow && number <= layout.mappingEndRow) currentSource.mapping!.Add(row);
        else if (layout.HasTitle && number == layout.titleRow) currentSource.title = ParseValue.ScriptedCell(row[0]);
        else if (number >= layout.startRow && (regionsToParse == null || IsInRegion(row)))
        {
            // Each skipped row uses up one of BreackFactor, and the loop in ParseTable stops at 0:
            // with 2, the second skipped row ends the table, even if kept rows stand between the
            // two.
            if (skipInfo.SkipCheck(row)) skipInfo.BreackFactor--;
            else currentContainer.AddRow(row);
        }
    }

    private bool IsInRegion(string?[] row)
    {
        var first = (row[0] ?? "").TrimStart(Quote);
        // A row without a marker belongs to whatever region is open.
        if (!first.StartsWith(CSVConst.RANGE_TAG, StringComparison.Ordinal)) return currentCustomRegion != null;

        var marker = new ScriptedCell(first);
        if (!regionsToParse!.Contains(marker.Name)) return false;
        // The old region must be closed before the fields are overwritten, since its end is taken
        // from the rows counted so far.
        TryAddCurrentCustomRegion();
        (currentCustomRegion, currentRegionStart) = (marker, currentContainer.RowsCount);
        // If the marker row is kept, it is the first row of its region; if not, the region starts
        // with the row after it.
        return skipInfo.AllowInsertRanges;
    }

    private void TryAddCurrentCustomRegion()
    {
        if (currentCustomRegion == null) return;
        // Both ends are included. A region opened at 4 rows that gains 3 runs from 4 to 6; one
        // that gains none ends before its start.
        currentContainer.Ranges.Add(new TableRowRange(currentCustomRegion, currentRegionStart, currentContainer.RowsCount - 1, currentContainer.GetRow));
        currentCustomRegion = null;
    }

    // ---- the head of a table

    private bool IsTableLayoutNow()
    {
        // One sign more than the tag, as a quote may stand before it. The pointer does not move.
        var length = CSVConst.AUTO_HEADER_TAG.Length + 1;
        return pointer + length < input.Length && input.AsSpan(pointer, length).TrimStart(Quote).StartsWith(CSVConst.AUTO_HEADER_TAG);
    }

    private TableLayout ReadLayout()
    {
        var end = input.IndexOf(CSVConst.STOP_TAG, pointer, StringComparison.Ordinal);
        if (end < 0) throw new FormatException($"the layout of the table has no {CSVConst.STOP_TAG}");
        return TableLayout.FromScriptedCell(new ScriptedCell(input[pointer..end]));
    }

    private int GetGridWidth()
    {
        // Reads the first line only to count its cells, then puts the pointer back so that
        // ParseTable reads it again as a row.
        var start = pointer;
        var width = 0;
        for (var endsLine = false; !endsLine && pointer < input.Length; width++)
        {
            // 1000 cells pass; the next one throws.
            if (width == WidestRow) throw new OverflowException();
            GetCellValue(out endsLine);
        }
        pointer = start;
        return width;
    }

    // ---- cells

    private string GetCellValue(out bool endsLine)
    {
        if (input[pointer] == Quote) return GetQuotesCell(out endsLine);
        // The empty cell has to be tried first, for GetNoQuotesCell takes the sign at the pointer
        // as text without looking at it.
        return TryGetEmptyCell(out endsLine) ? "" : GetNoQuotesCell(out endsLine);
    }

    private bool TryGetEmptyCell(out bool endsLine)
    {
        var sign = input[pointer];
        // Guards the look at the next sign below.
        if (sign == '\r' && pointer + 1 == input.Length) throw new FormatException("the text ends within a line break");
        // The number of signs in the line break: 1 for \n, 2 for \r\n. A \r alone is no break here
        // and starts a text cell.
        var lineBreak = sign == '\n' ? 1 : sign == '\r' && input[pointer + 1] == '\n' ? 2 : 0;
        endsLine = lineBreak > 0;
        if (!endsLine && sign != CSVConst.DEFAULT_CELL_SEPARATOR) return false;
        pointer += Math.Max(1, lineBreak);
        return true;
    }

    private string GetNoQuotesCell(out bool endsLine)
    {
        var end = pointer + 1;
        while (end < input.Length && input[end] is not (CSVConst.DEFAULT_CELL_SEPARATOR or '\n' or '\r')) end++;
        endsLine = end == input.Length || input[end] != CSVConst.DEFAULT_CELL_SEPARATOR;
        // Closing is what to step over behind the text: 1 for a separator or \n, 2 for \r\n. At
        // the end of the text Take cuts the step short.
        return Take(pointer, end, end < input.Length && input[end] == '\r' ? 2 : 1);
    }

    private string GetQuotesCell(out bool endsLine)
    {
        var start = pointer + 1;
        // A cell that nothing closes gives up its last sign.
        var end = Math.Max(start, input.Length - 1);
        var closing = 1;
        endsLine = true;
        // Stops before the last sign so that i + 1 is valid. A quote that closes the whole text is
        // therefore not met here; the values set above drop it, and "ab" still gives ab.
        for (var i = start; i < input.Length - 1; i++)
        {
            if (input[i] != Quote) continue;
            // A doubled quote is text, and so is a lone one.
            if (input[i + 1] == Quote) i++;
            else if (input[i + 1] is CSVConst.DEFAULT_CELL_SEPARATOR or '\n' or '\r')
            {
                (end, closing, endsLine) = (i, input[i + 1] == '\r' ? 3 : 2, input[i + 1] != CSVConst.DEFAULT_CELL_SEPARATOR);
                break;
            }
        }
        // Doubled quotes were only stepped over in the loop and become single here: "a ""b"""
        // gives a "b".
        return Take(start, end, closing).Replace("\"\"", "\"");
    }

    /// <summary>Answers the text from `start` to `end` and goes on behind the signs that close it.</summary>
    private string Take(int start, int end, int closing)
    {
        pointer = Math.Min(end + closing, input.Length);
        return start >= input.Length ? "" : input[start..end];
    }
}
