using System.Runtime.CompilerServices;
using Xunit;

namespace Engine.Tests;

/// What a test makes the code say belongs to that test: it is shown when the test fails.
internal static class QuietLog
{
    [ModuleInitializer]
    internal static void Start() => Log.Unheard = line => TestContext.Current.TestOutputHelper?.WriteLine(line.ToString());
}
