using System.Globalization;
using System.Runtime.CompilerServices;
using Xunit;

namespace Engine.Tests;

internal static class TestSetup
{
    [ModuleInitializer]
    internal static void Start()
    {
        // Tests write numbers as these pages do, on every computer.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        // Tests take up the threads of the pool, and what a game does beside its own thread would wait half a second for one.
        ThreadPool.SetMinThreads(100, 100);
        // What a test makes the code say belongs to that test: it is shown when the test fails.
        Log.Unheard = line => TestContext.Current.TestOutputHelper?.WriteLine(line.ToString());
    }
}
