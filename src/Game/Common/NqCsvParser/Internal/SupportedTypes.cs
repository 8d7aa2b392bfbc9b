/*
 * Maps runtime types to the kinds of value that ParseValue can read. ParseValue.Object looks up
 * the kind and switches on it, and SmartFormatter asks IsTypeSupported whether a field fits in one
 * cell or must be filled in another way.
 */
namespace Common.NqCsvParser.Internal;

/// <summary>
/// A new kind needs a member here, an entry in s_types and an arm in ParseValue.Object.
/// </summary>
public enum CSVType
{
    Int, Float, Double, Bool, String, Time, ScriptedCell,
    IntList, FloatList, DoubleList, BoolList, StringList, TimeList, ScriptedCellList,
    IntWeightList, FloatWeightList, DoubleWeightList, BoolWeightList, StringWeightList, TimeWeightList, ScriptedCellWeightList,
}

/// <summary>The types that a cell can be read as. Every enumeration is one too, by the names of its members.</summary>
public static class SupportedTypes
{
    /// <summary>
    /// Keys match exactly: int? or int[] is not found though int is. Names of tuple elements do not
    /// exist at run time, so List&lt;(int id, float weight)&gt; finds the entry for List&lt;(int,
    /// float)&gt;.
    /// </summary>
    private static readonly Dictionary<Type, CSVType> s_types = new()
    {
        [typeof(int)] = CSVType.Int,
        [typeof(float)] = CSVType.Float,
        [typeof(double)] = CSVType.Double,
        [typeof(bool)] = CSVType.Bool,
        [typeof(string)] = CSVType.String,
        [typeof(TimeSpan)] = CSVType.Time,
        [typeof(ScriptedCell)] = CSVType.ScriptedCell,
        [typeof(List<int>)] = CSVType.IntList,
        [typeof(List<float>)] = CSVType.FloatList,
        [typeof(List<double>)] = CSVType.DoubleList,
        [typeof(List<bool>)] = CSVType.BoolList,
        [typeof(List<string>)] = CSVType.StringList,
        [typeof(List<TimeSpan>)] = CSVType.TimeList,
        [typeof(List<ScriptedCell>)] = CSVType.ScriptedCellList,
        [typeof(List<(int, float)>)] = CSVType.IntWeightList,
        [typeof(List<(float, float)>)] = CSVType.FloatWeightList,
        [typeof(List<(double, float)>)] = CSVType.DoubleWeightList,
        [typeof(List<(bool, float)>)] = CSVType.BoolWeightList,
        [typeof(List<(string, float)>)] = CSVType.StringWeightList,
        [typeof(List<(TimeSpan, float)>)] = CSVType.TimeWeightList,
        [typeof(List<(ScriptedCell, float)>)] = CSVType.ScriptedCellWeightList,
    };

    /// <summary>
    /// On false csvType is Int, the zero member, so it must not be used. Enumerations answer false
    /// here as well.
    /// </summary>
    public static bool TryGetCSVType(Type type, out CSVType csvType) => s_types.TryGetValue(type, out csvType);
    /// <summary>
    /// Throws for a type that is not in the table, enumerations included.
    /// </summary>
    public static CSVType GetCSVType(Type type) => s_types[type];
    public static bool IsTypeSupported(Type type) => type.IsEnum || s_types.ContainsKey(type);
}
