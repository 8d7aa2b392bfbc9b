/*
 * Fixes, by short texts and expected results, how CSVMaster reads tables, regions and
 * localization, and how ScriptedCell and ParseValue read what is packed into a single cell. Show
 * turns rows into one string, with "|" between cells and " / " between rows. It writes a null cell
 * as "-", which keeps a cell that the row never had apart from one that is empty.
 */
using Common.NqCsvParser;
using Common.NqCsvParser.Internal;
using Xunit;

namespace Game.Tests;

public class CSVMasterTests
{
    /// <summary>
    /// In the third case the widest row has three cells, so the blank line becomes three nulls and
    /// "c" is followed by two, while the gap between two commas is an empty string. The last case
    /// shows that a quote inside a cell is an ordinary character.
    /// </summary>
    [Theory]
    [InlineData("a,b\nc,d", "a|b / c|d")]
    [InlineData("a,b\r\nc,d\r\n", "a|b / c|d")]
    [InlineData("a,,b\n\nc", "a||b / |-|- / c|-|-")]
    [InlineData("\"a,b\",c\n\"say \"\"hi\"\"\",\"two\nlines\"", "a,b|c / say \"hi\"|two\nlines")]
    [InlineData("a,\"open", "a|ope")]
    [InlineData("a,b,", "a|b|")]
    [InlineData("a,b\nc,", "a|b|- / c|-|")]
    [InlineData("a\"b,5\" x", "a\"b|5\" x")]
    public void Cells_are_read(string text, string rows) => Assert.Equal(rows, Show(CSVMaster.ParseCSV(text).Rows));

    [Theory]
    [InlineData("")]
    [InlineData("a\nb,c")]
    [InlineData("##Header{Start:2}\na")]
    [InlineData("a,b\n\r")]
    public void Malformed_tables_are_refused(string text) => Assert.ThrowsAny<FormatException>(() => CSVMaster.ParseCSV(text));

    [Fact]
    public void A_line_has_a_thousand_cells_at_most()
    {
        // 999 commas and the x make 1000 cells; one more comma makes 1001.
        Assert.Equal(1000, CSVMaster.ParseCSV(new string(',', 999) + "x").Width);
        Assert.Throws<OverflowException>(() => CSVMaster.ParseCSV(new string(',', 1000) + "x"));
    }

    [Fact]
    public void A_table_tells_its_own_layout()
    {
        // The header's numbers count lines from 1 and include the header line itself, so Start:5
        // makes Flour the first data row, which the calls below address as row 0.
        var table = CSVMaster.ParseCSV("""
            "##Header{Title:2|Groups:3|Columns:4|Start:5}!##",,,,
            Shop{city:Riga},,,,
            Goods,,,Price,
            Name,Count,Kind,Amount,Unit
            Flour,3,Food,1.5,coin
            Salt,,Food,x,coin
            """);

        Assert.Equal(("Shop", "Riga", 2), (table.Name, table.Title!.GetValue("city", ""), table.RowsCount));
        // Salt has an empty Count: it reads as 0 when no fallback is given and as 7 when 7 is
        // passed.
        Assert.Equal((1.5f, 0, 7), (table.GetValue<float>("Price", "Amount", 0), table.GetValue<int>("Count", 1), table.GetRow(1).GetValue("Count", 7)));
        Assert.Equal("Flour", table.GetValue("Unknown", 0));
        // The group Price covers columns 3 to 4, counted from zero, so index 1 within it is Unit.
        // Name lies in column 0, outside the group, and is not found there.
        Assert.Equal("coin", table.GetValue("Price", 1, 0));
        Assert.Contains("[Name] in group [Price (3:4)]", Assert.Throws<KeyNotFoundException>(() => table.GetValue("Price", "Name", 0)).Message);
    }

    [Fact]
    public void Regions_are_picked_by_name()
    {
        // Only Shop is asked for, so the line ##Bank does not end its region: the range runs on to
        // the last row, and the marker itself yields no row.
        var table = CSVMaster.Parsing().SetCSV("x\n##Shop\n1\n##Bank\n2").SetSkip(SkipInfo.NoRegions()).SetRegionsToParse("Shop").ParseTable();
        Assert.Equal("1 / 2", Show(table.GetRowRange("Shop")!.GetRows()));
        Assert.Equal("x / ##Shop / 1", Show(CSVMaster.ParseCSV("x\n##Shop\n1").Rows));
        // Reading ends at the blank line, so "b" is missing.
        Assert.Equal("a", Show(CSVMaster.ParseCSV("a\n\nb", SkipInfo.NoEmpty(1)).Rows));
    }

    [Fact]
    public void One_text_holds_several_tables()
    {
        // Start counts from each table's own header line, not from the top of the text.
        var tables = CSVMaster.ParseMultiCSV("##Header{Start:2}!##\na\n##Header{Start:2|Columns:1}!##,\nb,c\n");
        Assert.Equal(["a", "b|c"], tables.Select(table => Show(table.Rows)));
    }

    [Fact]
    public void Of_keys_that_differ_only_in_case_the_first_counts() =>
        Assert.Equal("one", CSVMaster.ParseLocalization("KEY,EN\nHello,one\nhello,two\n,three", "KEY", "EN")["hello"]);

    [Fact]
    public void Records_are_filled_by_the_names_above_their_columns()
    {
        // The first row names a member of Offer and the second a field inside it; the blank cells
        // after Reward continue that group. Data begins in row 3.
        var table = CSVMaster.ParseCSV("Reward,,,Price,\nType,Count,Wait,Amount,Currency\ngold,10,1m30s,5,Coin",
            TableLayout.Empty.SetMappingSize(1, 2).SetStartRow(3));
        var offer = Assert.Single(table.ConvertAll<Offer>());
        Assert.Equal(("gold", 10, TimeSpan.FromSeconds(90), 5, Currency.Coin),
            (offer.Reward!.Type, offer.Reward.Count, offer.Reward.Wait, offer.Price!.Amount, offer.Price.Currency));
    }

    [Fact]
    public void Scripted_cells_and_lists_are_read()
    {
        // The entries after #reward belong to that block, so count is read from the block and
        // price from the cell.
        var cell = new ScriptedCell("Offer{price:5|#reward|type:gold|count:10}");
        Assert.Equal(("Offer", 5, 10), (cell.Name, cell.GetValue("price", 0), cell.GetBlock("#reward")!.GetValue("count", 0)));
        Assert.Equal([1, 2, 3], ParseValue.IntList("[1,2,3]", 0));
        // An entry without a weight gets 0.
        Assert.Equal([(7, 0.5f), (8, 0)], ParseValue.IntWeightList("7:0.5,8", 0));
        Assert.Equal(("A{b:1}", 0f), Assert.Single(ParseValue.StringWeightList("A{b:1}")));
        // In turn: not closed, empty, a key without value, an empty entry, and a key given twice.
        foreach (var broken in new[] { "A{", "A{}", "A{x}", "A{x:1|}", "A{x:1|x:2}" }) Assert.ThrowsAny<Exception>(() => new ScriptedCell(broken));
    }

    /// <summary>
    /// 86400 + 7200 + 1800 + 15 gives 95415. A number without unit yields zero, whereas an unknown
    /// unit or an empty text yields the nine seconds passed as fallback.
    /// </summary>
    [Theory, InlineData("1d2h30m15s", 95415), InlineData("5", 0), InlineData("2x", 9), InlineData("", 9)]
    public void Durations_are_counts_with_units(string text, int seconds) => Assert.Equal(seconds, ParseValue.Time(text, TimeSpan.FromSeconds(9)).TotalSeconds);

    private static string Show(IEnumerable<TableRow> rows) => string.Join(" / ", rows.Select(row => string.Join("|", row.Values.Select(cell => cell ?? "-"))));

    public enum Currency { None, Coin }
    [Serializable] public sealed class Offer { public Reward? Reward; public Price? Price; }
    [Serializable] public sealed class Reward { public string? Type; public int Count; public TimeSpan Wait; }
    [Serializable] public sealed class Price { public int Amount; public Currency Currency; }
}
