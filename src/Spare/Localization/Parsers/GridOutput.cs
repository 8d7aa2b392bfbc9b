using System.Text;

namespace OrvexPlugins.Localization;

/// <summary>Writes a table into the log, for whoever looks for a cell that was read wrongly.</summary>
public static class GridOutput
{
    extension(CSVReader)
    {
        public static void DebugOutputGrid(string?[,] grid) =>
            Log.Info(typeof(CSVReader), Write(grid, (x, y, cell) => $"x:{x}, y:{y}, result: {cell}|"));

        /// <summary>The grid is as wide as its text, whatever the number of columns.</summary>
        public static string?[,] SplitCsvGrid(string text, int columsCount) => CSVReader.SplitCsvGrid(text);
    }

    internal static string Write(string?[,] grid, Func<int, int, string?, string> write)
    {
        var output = new StringBuilder();
        for (var y = 0; y < grid.GetLength(1); y++)
        {
            for (var x = 0; x < grid.GetLength(0); x++) output.Append(write(x, y, grid[x, y]));
            output.Append('\n');
        }
        return output.ToString();
    }
}
