using Engine;
using Utils;

namespace Samples;

/// <summary>Ten thousand people on a list, and balloons for some of them.</summary>
public sealed class CrowdSample() : Sample("A long list has views only for those who can be seen. A pool keeps what is not needed now for the next time.")
{
    protected override void OnCreated()
    {
        var list = Stage.Add(new PooledScrollRectController(spacing: 10) { DataProvider = Node.Attach(new People()) });
        list.Node.Fills(0, 0, 500);
        list.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(PersonView)] = () => new PersonView() });
        list.SetReorientCallback(() => Say($"in sight: {string.Join(", ", list.GetActiveElements().Select(view => ((Person)view.Data!).Number))}"));
        list.Initialize();
        CallLater(() => list.Node.Get<ScrollView>()!.VerticalPosition = 0.5f, 1);
        CallLater(() => list.Insert(0, new Person(0)), 2);

        var sky = Stage.Add(Kit.Row(20).At(1, 0.5f).Sized(460, 120));
        var balloons = new SmartPool<Balloon>(new Pump(), sky).ActivateDefaultTransformValidation();
        balloons.ExtendPull(2);
        CallLater(() => Fly(3), 3);
        CallLater(balloons.ReturnAllItems, 4);
        CallLater(() => Fly(2), 5);
        CallLater(() =>
        {
            balloons.ClearPool();
            CallLater(() => Say($"the pool is empty, and so is the sky: {sky.Children.Count} balloons"), 0.5);
        }, 6);

        void Fly(int count)
        {
            var made = 0;
            for (var i = 0; i < count; i++)
                if (balloons.Pop(sky, out _)) made++;
            Say($"{count} balloons fly, {made} had to be made for them");
        }
    }

    private sealed class Person(int number) : PooledData(typeof(PersonView))
    {
        public int Number => number;
    }

    private sealed class People : PooledDataProvider
    {
        public override List<PooledData> GetData() => [.. Enumerable.Range(1, 10_000).Select(number => new Person(number))];
    }

    private sealed class PersonView : PooledView
    {
        private readonly Text m_name;

        public PersonView() => Node.High(70).Holding(Kit.Text(out m_name, Look.Label).Fills());

        public override void SetData(PooledData data)
        {
            base.SetData(data);
            m_name.Content = $"Number {((Person)data).Number}";
        }
    }

    private sealed class Pump : IPoolCreationable
    {
        public Component Create() => new Balloon();
    }

    private sealed class Balloon : Component, IPoolPopListener
    {
        public Balloon() => Kit.Frame(Look.RedFill, 60).Square(120).Attach(this);
        public void OnPopFromPool() => Node.Appear();
    }
}
