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

/// <summary>A reader with arguments of its own. Only those of CSV tables are kept.</summary>
public abstract class Parser(IParserArgs? args = null) : IParser
{
    private readonly IParserArgs? _settings = args as CSVParserArgs;

    public abstract Type ParserArgsType { get; }
    public string?[,] Parse(string text) => Parse(text, _settings);
    public abstract string?[,] Parse(string text, IParserArgs? args);
}

/// <summary>The tables that the game ships.</summary>
public sealed class CSVParser(CSVParserArgs? args = null) : Parser(args)
{
    public override Type ParserArgsType => typeof(CSVParserArgs);
    public override string?[,] Parse(string text, IParserArgs? args) => CSVReader.SplitCsvGrid(text);
}
