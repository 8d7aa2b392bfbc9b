namespace OrvexPlugins.Localization;

/// Turns a table's text into cells: columns first, then rows; a cell can be absent.
public interface IParser
{
    string?[,] Parse(string text);
    string?[,] Parse(string text, IParserArgs? args);
}

public interface IParserArgs;

public sealed class CSVParserArgs(int columsCount = 2) : IParserArgs
{
    public int ColumsCount { get; } = columsCount;
    public static CSVParserArgs Default() => new();
}

/// The tables that the game ships.
public sealed class CSVParser(CSVParserArgs? args = null) : IParser
{
    public string?[,] Parse(string text) => Parse(text, args);
    public string?[,] Parse(string text, IParserArgs? args) => CSVReader.SplitCsvGrid(text);
}
