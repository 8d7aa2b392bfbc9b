using System.Diagnostics;
using Benchmarks;

var measurements = new Dictionary<string, Action>
{
    ["start"] = Start.Run,
    ["window"] = OpenWindow.Run,
    ["hour"] = Hour.Run,
    ["frames"] = Frames.Run,
    ["opening"] = Opening.Run,
    ["lists"] = Lists.Run,
    ["maps"] = Maps.Run,
};

if (args is [Start.OneStart])
{
    Start.UntilATapPays();
    return;
}

if (args.Length > 0)
{
    foreach (var name in args) measurements[name]();
    return;
}

// Each in a process of its own: none finds code or memory warmed up by another.
foreach (var name in measurements.Keys)
{
    using var process = Process.Start(Environment.ProcessPath!, name);
    process.WaitForExit();
}
