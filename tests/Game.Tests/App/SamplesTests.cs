using Engine;
using Samples;
using Xunit;

namespace Game.Tests;

public class SamplesTests
{
    public static TheoryData<Type> All => [.. Sample.All];

    [Theory, MemberData(nameof(All))]
    public void A_sample_runs_and_says_what_it_does(Type type)
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-sample-").FullName;
        var host = new HeadlessHost(folder);
        var errors = new List<string>();
        var sample = Sample.Start(host, type, Frame, line => { if (line.Kind >= LogKind.Error) errors.Add(line.ToString()); });
        using (var runtime = sample.Game)
            for (var i = 0; i < 12 * 30; i++) Frame(runtime);
        Assert.True(sample.Said.Count > 1, string.Join("\n", sample.Said));
        Assert.Empty(errors.Except(sample.Said));
        Directory.Delete(folder, true);

        void Frame(Runtime game)
        {
            host.Pass(1.0 / 30);
            game.Frame();
        }
    }
}
