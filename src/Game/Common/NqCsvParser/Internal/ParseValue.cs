/*
 * Turns the text of one cell into a typed value and keeps nothing between calls. Object asks
 * SupportedTypes which reader fits a runtime type, and Auto is the generic way into it. The list
 * readers split the text and hand each element to the reader for single values; the weight lists
 * go through the same split and then part value from weight. Numbers that do not read fall back to
 * the default without a sign, while scripted cells and unsupported types throw.
 */
using System.Globalization;

namespace Common.NqCsvParser.Internal;

/// <summary>Turns the text of a cell into a value. What does not read gives the default.</summary>
public static class ParseValue
{
    /// <summary>
    /// When T is a list, a default list does not replace the result: As drops it, and elements that
    /// do not read become 0 or false. So "1,x" with the default [7] gives 1 and 0.
    /// </summary>
    public static T? Auto<T>(string? str, T? defaultValue) => (T?)Object(str, typeof(T), defaultValue);

    /// <summary>Reads a value; for lists the default is that of each element.</summary>
    public static object? Object(string? str, Type type, object? defaultValue)
    {
        // Matches the exact name of a member: other casing, or a number in place of the name,
        // gives the default. The text must not be null, for IsDefined throws on it. Enumerations
        // have to be handled before the lookup below, which does not know them.
        if (type.IsEnum) return Enum.IsDefined(type, str!) ? Enum.Parse(type, str!) : defaultValue;
        if (!SupportedTypes.TryGetCSVType(type, out var csvType))
            throw new NotSupportedException($"Type {type.Name} not supported. Use ParseValue.IsTypeSupported and decomposite class first.");
        // The last arm stands for ScriptedCellWeightList, the one kind not named above it. A new
        // CSVType without an arm of its own would be read as that.
        return csvType switch
        {
            CSVType.Int => Int(str, As<int>(defaultValue)),
            CSVType.Float => Float(str, As<float>(defaultValue)),
            CSVType.Double => Double(str, As<double>(defaultValue)),
            CSVType.Bool => Bool(str, As<bool>(defaultValue)),
            CSVType.String => str,
            CSVType.Time => Time(str, defaultValue as TimeSpan?),
            CSVType.ScriptedCell => ScriptedCell(str),
            CSVType.IntList => IntList(str, As<int>(defaultValue)),
            CSVType.FloatList => FloatList(str, As<float>(defaultValue)),
            CSVType.DoubleList => DoubleList(str, As<double>(defaultValue)),
            CSVType.BoolList => BoolList(str, As<bool>(defaultValue)),
            CSVType.StringList => StringList(str),
            CSVType.TimeList => TimeList(str),
            CSVType.ScriptedCellList => ScriptedCellList(str),
            CSVType.IntWeightList => IntWeightList(str, As<int>(defaultValue)),
            CSVType.FloatWeightList => FloatWeightList(str, As<float>(defaultValue)),
            CSVType.DoubleWeightList => DoubleWeightList(str, As<double>(defaultValue)),
            CSVType.BoolWeightList => BoolWeightList(str, As<bool>(defaultValue)),
            CSVType.StringWeightList => StringWeightList(str),
            CSVType.TimeWeightList => TimeWeightList(str, defaultValue as TimeSpan?),
            _ => ScriptedCellWeightList(str),
        };
    }

    /// <summary>
    /// Takes a sign and spaces around the digits, but no decimals or thousands: "1.5", "1,000" and
    /// a number too large for an int give the default.
    /// </summary>
    public static int Int(string? str, int defaultValue) =>
        int.TryParse(str, NumberStyles.Integer, CultureInfo.CurrentCulture, out var value) ? value : defaultValue;
    /// <summary>
    /// Narrows what Double reads, so a value beyond the range of float becomes infinity, not the
    /// default. Double accepts no thousands separators, which is why "1,5" fails its first try
    /// instead of turning into 15.
    /// </summary>
    public static float Float(string? str, float defaultValue) => (float)Double(str, defaultValue);

    /// <summary>Written with a point everywhere, or with a comma where the computer's own numbers have one.</summary>
    public static double Double(string? str, double defaultValue) =>
        double.TryParse(str, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
        || double.TryParse(str?.Replace('.', ','), NumberStyles.Float, CultureInfo.CurrentCulture, out value) ? value : defaultValue;

    /// <summary>
    /// The default is for an empty or null cell only; other text, such as "yes" or "0", is false.
    /// </summary>
    public static bool Bool(string? str, bool defaultValue) => string.IsNullOrEmpty(str)
        ? defaultValue
        : str == "1" || str.Equals("TRUE", StringComparison.OrdinalIgnoreCase);
    public static string? String(string? str, string? defaultValue) => str;
    /// <summary>
    /// There is no default to fall back on: null throws here, and badly formed braces throw in the
    /// constructor.
    /// </summary>
    public static ScriptedCell ScriptedCell(string? str) => new(str ?? throw new FormatException("there is no cell to read"));

    /// <summary>Counts with the units d, h, m and s, such as 1d2h30m.</summary>
    public static TimeSpan Time(string? str, TimeSpan? defaultValue)
    {
        if (string.IsNullOrEmpty(str)) return defaultValue ?? TimeSpan.Zero;
        var total = TimeSpan.Zero;
        // Marks the first digit of the count that the next unit closes. For 1d2h30m the counts are
        // 1, 2 and 30, and the total is 26 hours and 30 minutes.
        var start = 0;
        for (var i = 0; i < str.Length; i++)
        {
            if (char.IsAsciiDigit(str[i])) continue;
            var unit = str[i] switch
            {
                'd' => TimeSpan.TicksPerDay,
                'h' => TimeSpan.TicksPerHour,
                'm' => TimeSpan.TicksPerMinute,
                's' => TimeSpan.TicksPerSecond,
                _ => 0
            };
            // One unknown sign, a space or a capital H included, discards what was summed so far.
            if (unit == 0) return defaultValue ?? TimeSpan.Zero;
            // The unit is a long, and checked makes a count that is too large throw instead of
            // wrapping round to a wrong time.
            total += TimeSpan.FromTicks(checked(int.Parse(str.AsSpan(start, i - start), CultureInfo.InvariantCulture) * unit));
            start = i + 1;
        }
        return total;
    }

    // ---- lists: [a,b,c] or a,b,c

    public static List<T> GenericList<T>(string? str, Func<string, T> itemParseDelegate) => string.IsNullOrEmpty(str)
        ? []
        : [.. str.Trim(CSVConst.ARRAY_START, CSVConst.ARRAY_END).Split(CSVConst.ARRAY_SEPARATOR).Select(itemParseDelegate)];

    /// <summary>
    /// An element that does not read keeps its place with the default: "[1,x,3]" with 0 gives 1, 0,
    /// 3. Empty or null text gives an empty list.
    /// </summary>
    public static List<int> IntList(string? str, int defaultValue) => GenericList(str, item => Int(item, defaultValue));
    public static List<float> FloatList(string? str, float defaultValue) => GenericList(str, item => Float(item, defaultValue));
    /// <summary>
    /// The text is split at commas first, so an element can have its decimals only behind a point.
    /// </summary>
    public static List<double> DoubleList(string? str, double defaultValue) => GenericList(str, item => Double(item, defaultValue));
    public static List<bool> BoolList(string? str, bool defaultValue) => GenericList(str, item => Bool(item, defaultValue));
    public static List<string> StringList(string? str) => GenericList(str, item => item);
    public static List<TimeSpan> TimeList(string? str) => GenericList(str, item => Time(item, null));
    /// <summary>
    /// The split does not look at braces, so no cell in the list may hold the list separator within
    /// its own.
    /// </summary>
    public static List<ScriptedCell> ScriptedCellList(string? str) => GenericList(str, ScriptedCell);

    // ---- lists of values with a weight each: a:0.5,b:2

    public static List<(T, float)> GenericWeightList<T>(string? str, Func<string, T> valueParseDelegate) => GenericList(str, item =>
    {
        // Gives -1 when there is no colon. The whole item is then the value, with weight 0, and
        // the same goes for a colon at the very start.
        var colon = item.IndexOf(CSVConst.VALUE_SEPARATOR);
        // A colon inside braces belongs to the value.
        var isInside = item.Contains(CSVConst.CELL_PARAMS_START) && item.IndexOf(CSVConst.CELL_PARAMS_END) >= colon;
        // "b:2" has its colon at 1 and gives b with weight 2. A weight that does not read counts
        // as 0.
        return colon < 1 || isInside ? (valueParseDelegate(item), 0) : (valueParseDelegate(item[..colon]), Float(item[(colon + 1)..], 0));
    });

    public static List<(int, float)> IntWeightList(string? str, int defaultValue) => GenericWeightList(str, item => Int(item, defaultValue));
    public static List<(float, float)> FloatWeightList(string? str, float defaultValue) => GenericWeightList(str, item => Float(item, defaultValue));
    public static List<(double, float)> DoubleWeightList(string? str, double defaultValue) => GenericWeightList(str, item => Double(item, defaultValue));
    public static List<(bool, float)> BoolWeightList(string? str, bool defaultValue) => GenericWeightList(str, item => Bool(item, defaultValue));
    public static List<(string, float)> StringWeightList(string? str) => GenericWeightList(str, item => item);
    public static List<(TimeSpan, float)> TimeWeightList(string? str, TimeSpan? defaultValue) => GenericWeightList(str, item => Time(item, defaultValue));
    public static List<(ScriptedCell, float)> ScriptedCellWeightList(string? str) => GenericWeightList(str, ScriptedCell);

    /// <summary>
    /// Fits a boxed default to the type of the reader, so an int 5 can serve a double. Null, lists
    /// and strings give the zero value; another value that cannot be converted throws.
    /// </summary>
    private static T As<T>(object? value) where T : struct => value == null || value is System.Collections.IEnumerable
        ? default
        : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
}
