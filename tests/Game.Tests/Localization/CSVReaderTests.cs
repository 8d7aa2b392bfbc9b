using OrvexPlugins.Localization;
using Xunit;

namespace Game.Tests;

public class CSVReaderTests
{
    [Theory]
    [InlineData("key,\"one, two\",three", "key|one, two|three")]
    [InlineData("a,,b", "a||b")]
    [InlineData(",a", "|a")]
    [InlineData("a,b,", "a|b")]
    [InlineData("a,b\r", "a|b|")]
    [InlineData(" a , b ", " a | b ")]
    [InlineData("\"ab\"cd,e", "ab|cd|e")]
    [InlineData("\"say \"\"hi\"\", please\"", "say \"hi\", please")]
    [InlineData("say \"\"hi\"\"", "say \"hi\"")]
    [InlineData("\"\",a", "\"|a")]
    [InlineData("\"open,a", "\"open|a")]
    [InlineData("one\\ntwo", "one\ntwo")]
    public void Reads_fields_of_a_line(string line, string fields)
    {
        var grid = CSVReader.SplitCsvGrid(line);
        var read = Enumerable.Range(0, grid.GetLength(0)).Select(x => grid[x, 0]).ToList();
        Assert.Null(read[^1]); // one column more than any line fills
        Assert.Equal(fields, string.Join("|", read.SkipLast(1)));
    }
}
