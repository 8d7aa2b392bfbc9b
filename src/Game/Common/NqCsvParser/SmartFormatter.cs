using System.Reflection;
using System.Runtime.CompilerServices;
using Common.NqCsvParser.Internal;

namespace Common.NqCsvParser;

/// <summary>The column that holds a field, when it is not named like the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CSVTagAttribute(string columnName, string? columnGroup = null) : Attribute
{
    public string ColumnName => columnName;
    public string? ColumnGroup => columnGroup;
}

/// <summary>A static method that makes a value of its class from the text of a cell.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CSVParsingMethod : Attribute;

/// <summary>Fills records from rows, field by field; a field that no cell can hold is a record of its own.</summary>
public static class SmartFormatter
{
    public static List<T> FromCSVParser<T>(CSVTable parser) => [.. parser.Rows.Select(FromCSVRow<T>)];
    public static T FromCSVRow<T>(TableRow row) => (T)ParseCSVGridObject(row, typeof(T), new Stack<string>());

    private static object ParseCSVGridObject(TableRow row, Type type, Stack<string> path)
    {
        if (type.GetCustomAttribute<SerializableAttribute>() == null) throw new NotSupportedException($"{type.Name} is not marked as serializable");
        var record = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (field.IsDefined(typeof(NonSerializedAttribute))) continue;
            path.Push(field.Name);
            field.SetValue(record, ParseCSVGridMember(row, field, path));
            path.Pop();
        }
        return record;
    }

    private static object? ParseCSVGridMember(TableRow row, FieldInfo field, Stack<string> path)
    {
        if (SupportedTypes.IsTypeSupported(field.FieldType)) return ParseValue.Object(row[GetMemberColumn(row, field, path)], field.FieldType, null);
        return TryGetParsingMethod(field.FieldType) is { } method
            ? method.Invoke(null, [row[GetMemberColumn(row, field, path)]])
            : ParseCSVGridObject(row, field.FieldType, path);
    }

    private static MethodInfo? TryGetParsingMethod(Type type) =>
        type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            .FirstOrDefault(method => method.IsDefined(typeof(CSVParsingMethod)));

    private static int GetMemberColumn(TableRow row, FieldInfo field, Stack<string> path)
    {
        var mapped = row.GetColumnIndexByMapping(path);
        if (mapped >= 0) return mapped;
        var tag = field.GetCustomAttribute<CSVTagAttribute>();
        return row.GetColumnIndex(tag?.ColumnGroup, tag?.ColumnName ?? field.Name);
    }
}
