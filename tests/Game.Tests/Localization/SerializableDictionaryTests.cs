using Newtonsoft.Json;
using OrvexPlugins.Localization;
using Xunit;

namespace Game.Tests;

public class SerializableDictionaryTests
{
    private sealed class Boxed : SerializableDictionary.Storage<int>;

    [Fact]
    public void Is_a_map_in_json_and_two_arrays_elsewhere()
    {
        Check(new SerializableDictionary<int, int> { [2] = 20, [1] = 10 }, [20, 10], [10, 11]);
        Check(
            new SerializableDictionary<int, int, Boxed> { [2] = 20, [1] = 10 },
            [new() { data = 20 }, new() { data = 10 }],
            [new() { data = 10 }, new() { data = 11 }]);

        static void Check<T>(SerializableDictionaryBase<int, int, T> map, T[] values, T[] repeated)
        {
            Assert.Equal("""{"2":20,"1":10}""", JsonConvert.SerializeObject(map));
            map.OnBeforeSerialize();
            Assert.Equal([2, 1], map.m_keys!);
            Assert.Equivalent(values, map.m_values);

            (map.m_keys, map.m_values) = ([1, 1, 3], repeated);
            map.OnAfterDeserialize();
            Assert.Equal(2, map.Count);

            map.m_keys = [1, 1];
            map.OnAfterDeserialize();
            Assert.Equal(11, Assert.Single(map).Value);
            Assert.Null(map.m_keys);
        }
    }
}
