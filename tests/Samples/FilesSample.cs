using Common.Serialization;
using Common.Serialization.Binary;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using OrvexPlugins.Localization;

namespace Samples;

/// <summary>A diary, kept in every way there is.</summary>
public sealed class FilesSample() : Sample("Objects are kept as JSON or as bytes, by the same two calls. A text can be packed before it is kept.")
{
    public sealed class Diary
    {
        public string Owner = "";
        public List<string> Days = [];
    }

    protected override void OnCreated()
    {
        var diary = new Diary { Owner = "Ada", Days = [.. Enumerable.Repeat("Today I sold bread.", 30)] };
        var path = Path.Combine(Game.Host.DataFolder, "diary");
        foreach (var serializer in new IFileSerializer[] { new JsonFileSerializer(), new JsonFileSerializer(new PlainJson()), new BinaryFileSerializer() })
        {
            serializer.Save(diary, path);
            var read = serializer.Load<Diary>(path).Object;
            Say($"{serializer.GetType().Name}: {new FileInfo(path).Length} bytes, and {read?.Owner} has {read?.Days.Count} days again");
        }

        var text = new BinaryMemorySerializer().Save(diary);
        foreach (var encoder in new ISaveDataEncoder[] { new StubEncoder(), new Base64SaveDataEncoder(), new CompressedDataEncoder() })
        {
            var kept = encoder.Encode(text);
            Say($"{encoder.GetType().Name}: {kept!.Length} letters, {(encoder.Decode(kept) == text ? "nothing lost" : "something lost")}");
        }

        // What stores fields alone gets a map as two arrays.
        var prices = new SerializableDictionary<string, int> { ["bread"] = 3, ["cake"] = 12 };
        prices.OnBeforeSerialize();
        Say($"{string.Join(", ", prices.m_keys!)} cost {string.Join(", ", prices.m_values!)}");

        var bits = IntegerConvertor.ConvertToBinary(12);
        Say($"12 is {string.Concat(Enumerable.Reverse(bits))}, and that is {IntegerConvertor.ConvertToDecimal(bits)}");
    }
}
