using System.Reflection;
using App;
using App.Core.ResetProgress.Runtime;
using Common.Data;
using Common.Serialization;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Driver;
using Engine.Tests;
using Newtonsoft.Json.Serialization;
using Xunit;

namespace Game.Tests;

/// What holds for the saved records of all features.
public class SavedRecordsTests
{
    private static readonly Type[] s_classes = typeof(IData).Assembly.GetTypes();

    public static TheoryData<Type> Records => [.. s_classes.Where(type => type.IsAssignableTo(typeof(IData)) && type is { IsAbstract: false, IsInterface: false })];

    [Theory, MemberData(nameof(Records))]
    public void A_record_is_known_by_its_class_and_can_be_kept(Type record)
    {
        using var run = new TestRun();
        var serializer = new JsonMemorySerializer(new StubEncoder());
        var data = (IData)Activator.CreateInstance(record)!;
        data.WhenCreateNewData();
        data.BeforeSerialize();

        Assert.Equal(record.Name, data.Name());
        Assert.Contains(record, Beans.All);
        var text = Reload(serializer.Save(data));
        Assert.Equal(text, Reload(text));

        string Reload(string saved) => serializer.Save(serializer.Load<IData>(saved, record).Object!);
    }

    [Theory, MemberData(nameof(Records))]
    public void A_record_bears_a_file_from_before_its_members(Type record)
    {
        using var run = new TestRun();
        var serializer = new JsonMemorySerializer(new StubEncoder());
        var data = serializer.Load<IData>("{}", record).Object!;
        data.BeforeSerialize();
        (data as IResettableData)?.Reset();
        Assert.NotEqual("", serializer.Save(data));
    }

    [Fact]
    public void The_game_starts_on_such_a_file()
    {
        using var game = new GameDriver();
        var records = Records.Select(record => new ObjectRepository(record.Data.Name, "{}")).ToList();
        new JsonFileSerializer().Save(new ObjectRepositoriesContainer { ObjectRepositories = records }, Path.Combine(game.Folder, "Data", "Data60.json"));
        game.Play();
        game.Pass(20);
        Assert.DoesNotContain(game.Errors, error => error.StartsWith("Exception"));
    }

    [Theory, MemberData(nameof(Records))]
    public void Where_a_member_may_hold_several_classes_each_has_its_saved_name(Type record)
    {
        var (seen, unnamed) = (new HashSet<Type>(), new List<Type>());
        Visit(record);
        Assert.Empty(unnamed);

        void Visit(Type type)
        {
            if (!seen.Add(type)) return;
            switch (MemberRules.Shared.ResolveContract(type))
            {
                case JsonObjectContract contract:
                    foreach (var member in contract.Properties.Where(member => !member.Ignored)) Visit(member.PropertyType!);
                    foreach (var kind in s_classes.Where(kind => kind != type && type != typeof(object) && type.IsAssignableFrom(kind)))
                    {
                        if (!kind.IsAbstract && !kind.IsDefined(typeof(SavedNameAttribute), false)) unnamed.Add(kind);
                        Visit(kind);
                    }
                    break;
                case JsonArrayContract list:
                    Visit(list.CollectionItemType!);
                    break;
                case JsonDictionaryContract map:
                    Visit(map.DictionaryValueType!);
                    break;
            }
        }
    }
}
