using System.Xml.Linq;

namespace OrvexPlugins.Localization;

/// <summary>Tables as XML: an element a row with the attribute "key", and in it an element for each language. The first row is the header.</summary>
public static class XMLReader
{
    public static string?[,] ParseXml(string xml)
    {
        // No document type: it could name files of the player's computer.
        using var reader = System.Xml.XmlReader.Create(new StringReader(xml), new() { DtdProcessing = System.Xml.DtdProcessing.Prohibit });
        var rows = XDocument.Load(reader).Root!.Elements().ToArray();
        var grid = new string?[(rows.FirstOrDefault()?.Elements().Count() ?? 0) + 1, rows.Length];
        for (var y = 0; y < rows.Length; y++)
        {
            grid[0, y] = rows[y].Attribute("key")?.Value;
            foreach (var (x, cell) in rows[y].Elements().Index()) grid[x + 1, y] = cell.Value;
        }
        return grid;
    }

    public static void DebugOutputGrid(string?[,] grid) => Log.Error(typeof(XMLReader), GridOutput.Write(grid, (_, _, cell) => $"{cell}|"));
}

public sealed class XMLParserArgs : IParserArgs;

public sealed class XMLParser(XMLParserArgs? args = null) : Parser(args)
{
    public override Type ParserArgsType => typeof(XMLParserArgs);
    public override string?[,] Parse(string text, IParserArgs? args) => XMLReader.ParseXml(text);
}
