using Engine.Tests;
using OrvexPlugins.Localization;
using Xunit;

namespace Game.Tests;

public class TableReadersTests
{
    private const string Csv = "KEY,EN,RU\nhello,Hello,Привет";

    private static string Show(string?[,] grid) => string.Join("\n", Enumerable.Range(0, grid.GetLength(1))
        .Select(y => string.Join(",", Enumerable.Range(0, 3).Select(x => grid[x, y]))).Where(line => line != ",,"));

    [Fact]
    public void All_kinds_of_tables_give_the_same_cells()
    {
        var xml = "<table><row key=\"KEY\"><a>EN</a><b>RU</b></row><row key=\"hello\"><a>Hello</a><b>Привет</b></row></table>";
        var columns = Enum.GetNames<LanguageISO>().Length;
        var whole = new CSVParser().Parse(string.Join('\n', Csv.Split('\n').Select(line => line + new string(',', columns - 2))));
        Assert.Equal(Csv, Show(Extentions.CreateParserForPath("a/b.csv")!.Parse(Csv)));
        Assert.Equal(Csv, Show(Extentions.CreateParserForPath("b.xml")!.Parse(xml)));
        Assert.Equal(Csv, Show(Extentions.CreateParserForPath("b.json")!.Parse(JsonReader.CreateJson(whole))));
        Assert.ThrowsAny<KeyNotFoundException>(() => new JsonParser().Parse("""[{"KEY":"a","EN":"only English"}]"""));
        Assert.Null(Extentions.CreateParserForPath("b.CSV"));
    }

    [Fact]
    public void An_xml_table_cannot_name_files()
    {
        var xml = "<!DOCTYPE t [<!ENTITY x SYSTEM \"file:///etc/hostname\">]><t><row key=\"a\"><b>&x;</b></row></t>";
        Assert.ThrowsAny<System.Xml.XmlException>(() => new XMLParser().Parse(xml));
    }

    [Fact]
    public void Merging_fills_gaps_and_marks_lonely_rows()
    {
        using var run = new TestRun();
        var merged = new CSVMerge(new("KEY,EN,RU\na,,raz\nb,two,dva\nd,four"), new("KEY,EN,RU\na,\"one, just one\",odin\nc,three,tri\nd,,cztery")).Merge();
        Assert.Equal("KEY,EN,RU\na,\"one, just one\",raz\n<ur0>b,two,dva\nd,four,cztery\n<ur1>c,three,tri\n", merged);
    }
}
