using System.Reflection;
using App;
using Common.Data;
using Core.Scene;
using Hivorn;
using Xunit;

namespace Game.Tests;

/// <summary>What a new class easily forgets.</summary>
public class DeclarationTests
{
    [Fact]
    public void Whoever_wants_services_is_known_to_the_container() => None(type =>
        !type.IsAbstract
        && FieldsOf(type).Any(field => field.IsDefined(typeof(InjectAttribute)))
        && !type.IsDefined(typeof(ControllerAttribute))
        && !type.IsDefined(typeof(ComponentBeanAttribute))
        && !type.IsSubclassOf(typeof(SelfConfiguringComponent)));

    /// <summary>An injected record would be a blank one that nobody saves: the data manager has the player's.</summary>
    [Fact]
    public void No_saved_record_is_injected() => None(type => FieldsOf(type).Any(field =>
        field.IsDefined(typeof(InjectAttribute)) && field.FieldType.IsAssignableTo(typeof(IData))));

    [Fact]
    public void The_order_of_creation_names_only_what_exists() =>
        Assert.Equal([], Beans.Order.Except(Beans.All.SelectMany(type => new[] { type.Name, type.FullName })));

    [Fact]
    public void Every_component_that_others_want_is_in_a_scene()
    {
        var placed = SceneContents.Of(SceneNames.Start).Concat(SceneContents.Of(SceneNames.Core)).ToHashSet();
        None(type => type.IsDefined(typeof(ComponentBeanAttribute)) && !type.IsDefined(typeof(UnplacedAttribute)) && !placed.Contains(type));
    }

    /// <summary>The container would refuse its second coming.</summary>
    [Fact]
    public void Nothing_in_the_core_scene_is_declared_for_the_whole_run()
    {
        var core = SceneContents.Of(SceneNames.Core).ToHashSet();
        None(type => core.Contains(type) && type.GetCustomAttribute<ComponentBeanAttribute>()?.Context == typeof(GlobalContext));
    }

    private static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    private static void None(Func<Type, bool> isWrong) => Assert.Equal([], typeof(Beans).Assembly.GetTypes().Where(isWrong).Select(type => type.FullName));
}
