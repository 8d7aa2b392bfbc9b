/*
 * Checks by reflection the rules that a record class must keep to be saved, loaded and reset.
 * Records hands the concrete IData classes of the game's assembly to the theories one at a time,
 * so a new record is tested without being listed here. ClassesIn follows the serializer's
 * contracts from a record to the classes it can hold, and two theories search that list for
 * offenders. Two other tests start whole games on files that are empty or altered.
 */
using App;
using App.Core.Businesses;
using App.Core.ResetProgress.Runtime;
using Common.Data;
using Common.Serialization;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Driver;
using Engine.Tests;
using MasterFSM;
using Newtonsoft.Json.Serialization;
using Xunit;

namespace Game.Tests;

/// <summary>What holds for the saved records of all features.</summary>
public class SavedRecordsTests
{
    private static readonly Type[] s_classes = typeof(IData).Assembly.GetTypes();

    public static TheoryData<Type> Records =>
        [.. s_classes.Where(type => type.IsAssignableTo(typeof(IData)) && type is { IsAbstract: false, IsInterface: false })];

    [Theory, MemberData(nameof(Records))]
    public void A_record_is_known_by_its_class_and_can_be_kept(Type record)
    {
        using var run = new TestRun();
        var serializer = new JsonMemorySerializer(new StubEncoder());
        // A record needs a public constructor without parameters, or this throws.
        var data = (IData)Activator.CreateInstance(record)!;
        data.WhenCreateNewData();
        data.BeforeSerialize();

        Assert.Equal(record.Name, data.Name());
        Assert.Contains(record, Beans.All);
        // The texts after one and after two round trips are compared, so the first trip may still
        // normalise a value, but the second must change nothing.
        var text = Reload(serializer.Save(data));
        Assert.Equal(text, Reload(text));

        string Reload(string saved) => serializer.Save(serializer.Load<IData>(saved, record).Object!);
    }

    [Theory, MemberData(nameof(Records))]
    public void A_record_bears_a_file_from_before_its_members(Type record)
    {
        using var run = new TestRun();
        var serializer = new JsonMemorySerializer(new StubEncoder());
        // The empty object sets no member, and WhenCreateNewData is not called here, so
        // BeforeSerialize and Reset must cope with what loading alone leaves.
        var data = serializer.Load<IData>("{}", record).Object!;
        data.BeforeSerialize();
        (data as IResettableData)?.Reset();
        Assert.NotEqual("", serializer.Save(data));
    }

    [Fact]
    public void The_game_starts_on_such_a_file()
    {
        using var game = new GameDriver();
        // Each record is stored under its class name, the same name that Name() has to return.
        var records = Records.Select(record => new ObjectRepository(record.Data.Name, "{}")).ToList();
        new JsonFileSerializer().Save(new ObjectRepositoriesContainer { ObjectRepositories = records }, Path.Combine(game.Folder, "Data", "Data60.json"));
        game.Play();
        game.Pass(20);
        // Only errors that begin with "Exception" fail the test; other logged lines are tolerated.
        Assert.DoesNotContain(game.Errors, error => error.StartsWith("Exception"));
    }

    /// <summary>A few of those that `tests/Wild` tries all.</summary>
    [Trait("Long", "play")]
    [Fact]
    public void The_game_starts_whatever_a_saved_value_has_become()
    {
        using var saved = new SavedValues(secondsPlayed: 120);
        // Takes one change in a hundred, those at index 7, 107, 207 and so on, to keep the run
        // short.
        Assert.Empty(saved.Findings(saved.Changes.Where((_, index) => index % 100 == 7)));
    }

    /// <summary>
    /// Concerns classes that can stand in for a wider declared type. The attribute must sit on the
    /// class itself, since inherited ones are not counted, and UnknownBusinessData is exempt.
    /// </summary>
    [Theory, MemberData(nameof(Records))]
    public void Where_a_member_may_hold_several_classes_each_has_its_saved_name(Type record) =>
        Assert.DoesNotContain(ClassesIn(record), found => found.IsOneOfSeveral && found.Class != typeof(UnknownBusinessData)
            && !found.Class.IsDefined(typeof(SavedNameAttribute), false));

    /// <summary>A class that forgets `JsonObject(MemberSerialization.Fields)` loses what it keeps behind private setters.</summary>
    [Theory, MemberData(nameof(Records))]
    public void What_is_written_is_read_back(Type record)
    {
        // A member is lost when it is neither ignored nor writable and no constructor parameter
        // matches its name. The match falls back to ignoring case, so a parameter "count" can
        // restore "Count".
        var lost = from found in ClassesIn(record)
                   let contract = MemberRules.Shared.ResolveContract(found.Class) as JsonObjectContract
                   where contract != null
                   from member in contract.Properties
                   where member is { Ignored: false, Writable: false } && contract.CreatorParameters.GetClosestMatchProperty(member.PropertyName!) == null
                   select $"{found.Class.Name}.{member.PropertyName}";
        Assert.DoesNotContain(lost, member => member != "PlayerCommonData.IsFirstLaunch");
    }

    /// <summary>A class that forgets to override what its base class left to the interface is never asked.</summary>
    [Fact]
    public void Steps_and_records_hear_every_call_they_answer()
    {
        // A call is deaf when the interface map still leads to the interface's default body
        // although the class has a public method of that name without parameters. This happens
        // when a base class implements IData without BeforeSerialize and a derived class merely
        // declares one: calls through IData then miss it.
        var deaf = from type in s_classes
                   where type is { IsInterface: false, IsAbstract: false, IsGenericTypeDefinition: false }
                   from contract in new[] { typeof(IControlEntity), typeof(IData), typeof(IResettableData) }
                   where type.IsAssignableTo(contract)
                   let map = type.GetInterfaceMap(contract)
                   from call in Enumerable.Range(0, map.InterfaceMethods.Length)
                   where map.TargetMethods[call].DeclaringType!.IsInterface && type.GetMethod(map.InterfaceMethods[call].Name, []) != null
                   select $"{type.Name}.{map.InterfaceMethods[call].Name}";
        Assert.Empty(deaf);
    }

    /// <summary>All that a saved record can hold.</summary>
    private static IEnumerable<(Type Class, bool IsOneOfSeveral)> ClassesIn(Type record)
    {
        var (seen, found) = (new HashSet<Type>(), new List<(Type, bool)>());
        Visit(record, false);
        return found;

        void Visit(Type type, bool isOneOfSeveral)
        {
            // Added before the check on seen, so a class can appear once as a declared type and
            // again as one of several. The check only stops the descent, which also ends cycles
            // between classes.
            if (!type.IsAbstract) found.Add((type, isOneOfSeveral));
            if (!seen.Add(type)) return;
            switch (MemberRules.Shared.ResolveContract(type))
            {
                case JsonObjectContract contract:
                    foreach (var member in contract.Properties.Where(member => !member.Ignored)) Visit(member.PropertyType!, false);
                    // Object is left out because every class would count as its subclass.
                    foreach (var kind in s_classes.Where(kind => kind != type && type != typeof(object) && type.IsAssignableFrom(kind))) Visit(kind, true);
                    break;
                case JsonArrayContract list:
                    Visit(list.CollectionItemType!, false);
                    break;
                case JsonDictionaryContract map:
                    // Only the values of a dictionary are followed, not its keys.
                    Visit(map.DictionaryValueType!, false);
                    break;
            }
        }
    }
}
