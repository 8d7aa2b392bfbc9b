namespace OrvexPlugins.Localization;

/// <summary>Turns a table's text into cells: columns first, then rows; a cell can be absent.</summary>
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

/// <summary>The tables that the game ships.</summary>
public sealed class CSVParser(CSVParserArgs? args = null) : IParser
{
    public string?[,] Parse(string text) => Parse(text, args);
    public string?[,] Parse(string text, IParserArgs? args) => CSVReader.SplitCsvGrid(text);
}
