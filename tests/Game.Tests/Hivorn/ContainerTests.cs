using Engine;
using Engine.Tests;
using Hivorn;
using Xunit;

namespace Game.Tests;

public class ContainerTests : IDisposable
{
    private readonly TestRun m_run = new();

    public void Dispose() => m_run.Dispose();

    private static ApplicationContext Build(Type[] classes, params Component[] components)
    {
        var context = new ApplicationContext(classes);
        context.InitContext(components);
        return context;
    }

    [Fact]
    public void Every_field_is_filled_before_the_first_init_method_runs()
    {
        var context = Build([typeof(Shop), typeof(Till), typeof(Makers)]);
        var shop = context.GetBean<Shop>();
        Assert.True(shop.SawItsTill);
        Assert.Same(context.GetBean<ITill>(), shop.Till);
        Assert.Equal("made", context.GetBean<Sign>().Text);
    }

    [Fact]
    public void An_interface_with_several_implementers_wants_a_name()
    {
        var context = Build([typeof(Till), typeof(OtherTill), typeof(Street)]);
        Assert.Equal("there are 2 or more candidate beans for type: " + typeof(ITill).FullName, Failure(() => context.GetBean<ITill>()));
        Assert.StartsWith("there are no candidate beans with qualifier name: x", Failure(() => context.GetBean<ITill>("x")));
        Assert.IsType<OtherTill>(context.GetBean<ITill>("other"));
        Assert.Equal([typeof(Till), typeof(OtherTill)], context.GetBeansByInterface<ITill>()!.Select(till => till.GetType()));
        Assert.IsType<OtherTill>(context.GetBean<Street>().Chosen);
        Assert.Equal(2, context.GetBean<Street>().All.Count);
    }

    [Fact]
    public void Wrong_wiring_is_told()
    {
        Assert.Equal($"bean doesn't exist in context with name: {typeof(ITill).FullName}", Failure(() => Build([typeof(Shop)])));
        Assert.Equal($"beanDefinition with name: {typeof(Till).FullName} already exist", Failure(() => Build([typeof(Till), typeof(Till)])));
        Assert.Equal($"bean hasn't default constructor: {typeof(Demanding).FullName}", Failure(() => Build([typeof(Demanding)])));
        Assert.Equal($"Cant get Init method in class {typeof(Shy).FullName} maybe It is private", Failure(() => Build([typeof(Shy)])));
        Assert.Equal($"bean with name: {typeof(Door).FullName} already exists in context", Failure(() => Build([], new Door(), new Door())));
    }

    [Fact]
    public void A_scene_takes_its_components_along_and_leaves_the_services()
    {
        var first = new Door();
        var lasting = new Lamp();
        var context = Build([typeof(Till)], first, lasting);
        Assert.Same(first, context.GetBean<IDoor>());

        context.ClearBeansFromContext(typeof(SceneContext));
        Assert.Equal(1, first.Closed);
        Assert.Same(lasting, context.GetBean<Lamp>());
        Assert.StartsWith("bean doesn't exist", Failure(() => context.GetBean<IDoor>()));

        var second = new Door();
        context.AddComponentsToBeans([second]);
        context.ConfigureBeansInContext(typeof(SceneContext));
        Assert.Same(second, context.GetBean<IDoor>());
        Assert.NotNull(second.Till);
        Assert.Equal((1, 1), (second.Opened, lasting.Lit));
    }

    [Fact]
    public void A_hidden_component_is_filled_when_it_is_first_shown()
    {
        var hidden = new Drawer();
        hidden.Node.SetActive(false);
        m_run.Game.Scenes.AddRoot(hidden.Node);
        Build([typeof(Till)], hidden);
        Assert.Null(hidden.Till);
        hidden.Node.SetActive(true);
        Assert.NotNull(hidden.Till);
    }

    [Fact]
    public void A_copy_of_a_template_is_filled_with_all_that_it_lists()
    {
        Build([typeof(Till)]);
        var copy = HivornUtils.Instantiate(() =>
        {
            var door = new Door();
            var part = door.Node.Add(new Drawer());
            door.Node.Attach(new TemplateBeanContainer(part.Node));
            return door;
        });
        Assert.NotNull(copy.Till);
        Assert.NotNull(copy.Node.GetInChildren<Drawer>()!.Till);
    }

    [Fact]
    public void A_prototype_is_new_at_every_look_up()
    {
        var context = Build([typeof(Till), typeof(TicketMaker)]);
        var ticket = context.GetBean<Ticket>();
        Assert.NotSame(ticket, context.GetBean<Ticket>());
        Assert.NotNull(ticket.Till);
    }

    [Fact]
    public void A_post_processor_may_care_for_some_classes_alone()
    {
        var context = Build([typeof(Till), typeof(OtherTill), typeof(Plain), typeof(Street), typeof(Cleaner)]);
        Assert.Equal([nameof(Till), nameof(OtherTill), nameof(Street)], context.GetBean<Cleaner>().Cleaned);
    }

    [Fact]
    public void The_method_marked_for_it_is_called_when_a_bean_leaves()
    {
        var window = new ShopWindow();
        Build([], window).ClearBeansFromContext(typeof(SceneContext));
        Assert.True(window.IsDark);
    }

    private static string Failure(Action act) => Assert.Throws<HivornException>(act).Message;

    public interface ITill;
    public interface IDoor;
    public sealed record Sign(string Text);

    [Controller] public sealed class Till : ITill;
    [Controller(Value = "other")] public sealed class OtherTill : ITill;

    [Controller(InitMethod = nameof(Open))]
    public sealed class Shop
    {
        [Inject] private ITill m_till = null!;
        public ITill Till => m_till;
        public bool SawItsTill { get; private set; }
        public void Open() => SawItsTill = m_till != null;
    }

    [Controller]
    public sealed class Street
    {
        [Inject, Qualifier("other")] public ITill Chosen = null!;
        [Inject] public List<ITill> All = null!;
    }

    [Controller, FastBeanPostProcessor(ProcessTypes = [typeof(ITill), typeof(Street)])]
    public sealed class Cleaner : IBeanPostProcessor
    {
        public List<string> Cleaned { get; } = [];
        public object PostProcessBeforeInitialization(object bean, string beanName) { Cleaned.Add(bean.GetType().Name); return bean; }
        public object PostProcessAfterInitialization(object bean, string beanName) => bean;
    }

    [ComponentBean]
    public sealed class ShopWindow : Component
    {
        public bool IsDark { get; private set; }
        [Destroy] public void TurnLightsOff() => IsDark = true;
    }

    [Configurator] public sealed class Makers { [Bean] private Sign MakeSign() => new("made"); }
    [Configurator]
    public sealed class TicketMaker
    {
        [Bean(Impl = typeof(Ticket), Scope = BeanDefinition.PrototypeScope)]
        private Ticket MakeTicket() =>
        null!;
    }
    public sealed class Ticket { [Inject] public ITill Till = null!; }

    [Controller] public sealed class Plain;
    [Controller] public sealed class Demanding { public Demanding(int _) { } }
    [Controller(InitMethod = "Hide")] public sealed class Shy { private void Hide() { } }

    [ComponentBean(InitMethod = nameof(Open), DestroyMethod = nameof(Close))]
    public sealed class Door : Component, IDoor
    {
        [Inject] public ITill? Till;
        public int Opened, Closed;
        public void Open() => Opened++;
        public void Close() => Closed++;
    }

    [ComponentBean(Context = typeof(GlobalContext), InitMethod = nameof(Light))]
    public sealed class Lamp : Component
    {
        public int Lit;
        public void Light() => Lit++;
    }

    public sealed class Drawer : SelfConfiguringComponent { [Inject] public ITill? Till; }
}
