using System.Reflection;
using App;
using Core.Scene;
using Hivorn;
using Xunit;

namespace Game.Tests;

/// What a new class easily forgets.
public class DeclarationTests
{
    private static readonly Type[] s_classes = typeof(Beans).Assembly.GetTypes();

    [Fact]
    public void Whoever_wants_services_is_known_to_the_container() => Assert.DoesNotContain(s_classes, type =>
        !type.IsAbstract && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Any(field => field.IsDefined(typeof(InjectAttribute)))
        && !type.IsDefined(typeof(ControllerAttribute)) && !type.IsDefined(typeof(ComponentBeanAttribute)) && !type.IsSubclassOf(typeof(SelfConfiguringComponent)));

    [Fact]
    public void Every_service_has_its_place_in_the_order_of_creation() => Assert.Empty(Beans.Unlisted);

    [Fact]
    public void Every_component_that_others_want_is_in_a_scene() => Assert.DoesNotContain(
        s_classes.Except(SceneContents.Of(SceneNames.Start)).Except(SceneContents.Of(SceneNames.Core)),
        type => type.IsDefined(typeof(ComponentBeanAttribute)) && !type.IsDefined(typeof(SampleAttribute)));

    /// The container would refuse its second coming.
    [Fact]
    public void Nothing_in_the_core_scene_is_declared_for_the_whole_run() => Assert.DoesNotContain(
        SceneContents.Of(SceneNames.Core), type => type.GetCustomAttribute<ComponentBeanAttribute>()?.Context == typeof(GlobalContext));
}
