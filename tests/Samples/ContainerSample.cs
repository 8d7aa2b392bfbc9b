using System.Collections;
using Engine;
using Hivorn;
using SkiaSharp;

namespace Samples;

/// <summary>A screen saver whose parts come out of the container.</summary>
public sealed class ContainerSample()
    : Sample("The container creates services, fills their fields and hands them out. A scope decides how long one lives: here a colour lives for five seconds.")
{
    protected override void OnCreated()
    {
        var context = new ApplicationContext([typeof(Colors)]);
        context.AddScope(Colors.Periodical, new PeriodicalScope());
        var saver = new ScreenSaverService();
        context.InitContext([new ImageFrame(), saver]);
        Stage.Add(saver);
        StartTask(EverySecond());

        IEnumerator EverySecond()
        {
            while (true)
            {
                var color = context.GetBean<ColorService>().Color;
                saver.Show(color);
                Say($"the container gives {color}");
                yield return Wait.Seconds(1);
            }
        }
    }
}

/// <summary>Makes what no class declaration provides.</summary>
[Configurator]
public sealed class Colors
{
    public const string Periodical = "Periodical";

    [Bean(Scope = Periodical)]
    public ColorService GetColorService() => new(new SKColor((uint)Random.Shared.Next(0x1000000) | 0xFF000000));

    [Bean]
    public FrameSize GetFrameSize() => new(300);
}

public sealed record ColorService(SKColor Color);
public sealed record FrameSize(float Side);

/// <summary>A component gets its fields like any service.</summary>
[ComponentBean(InitMethod = nameof(Init))]
public sealed class ImageFrame : Component
{
    [Inject] private FrameSize m_size = null!;

    public void Init() => Kit.Frame(SKColors.White, Look.CardRadius).Square(m_size.Side).Attach(this);
    public void Paint(SKColor color) => Node.Filled(color);
}

/// <summary>One component in the field of another.</summary>
[ComponentBean(InitMethod = nameof(Init))]
public sealed class ScreenSaverService : Component
{
    [Inject] private ImageFrame m_frame = null!;

    public void Init() => Node.Add(m_frame);

    public void Show(SKColor color)
    {
        m_frame.Paint(color);
        m_frame.Node.AnchoredPosition = new(Random.Shared.Next(-400, 400), Random.Shared.Next(-200, 200));
    }
}

/// <summary>Makes a bean anew when the last one is too old.</summary>
public sealed class PeriodicalScope : IScope
{
    private const double SecondsToLive = 5;

    private readonly Dictionary<string, (object? Bean, double MadeAt)> m_made = [];

    public object Get(BeanDefinition definition, IObjectFactory objectFactory) => new SupplierObject(() =>
    {
        var now = Runtime.Current.RealSinceStart;
        if (!m_made.TryGetValue(definition.BeanName, out var made) || now - made.MadeAt > SecondsToLive)
            m_made[definition.BeanName] = made = (objectFactory.GetNewObject(definition), now);
        return made.Bean;
    });
}
