using Common.Balance;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Common.ZemtarLiveOps;
using Newtonsoft.Json;

namespace App;

/// <summary>Some things take long only when they are used for the first time. Other threads pay for it while the window opens.</summary>
public static class FirstUse
{
    public static void Prepare()
    {
        Task.Run(IconSprite.Prepare);
        Task.Run(Text.Prepare);
        Task.Run(SvgSprite.Prepare);
        Task.Run(SceneContents.Prepare);
        // Preferences are written with this serializer, first in a new player's first second.
        Task.Run(() => System.Text.Json.JsonSerializer.Serialize(new Dictionary<string, string> { ["key"] = "" }));
        Task.Run(() =>
        {
            var answer = new ZemtarLiveOpsResponseDto("0", "", new() { ["key"] = 1.5 });
            new BalanceJsonReader().Deserialize<ZemtarLiveOpsResponseDto>(JsonConvert.SerializeObject(answer));
            PrepareSaving();
        });
    }

    /// <summary>The first save comes in the middle of the game, and would hold it up for three frames.</summary>
    private static void PrepareSaving()
    {
        var serializer = new JsonMemorySerializer(new StubEncoder());
        var saved = new DataFull();
        foreach (var record in Beans.All.Where(type => type.IsAssignableTo(typeof(IData))))
            saved.ChangeData(record.Name, serializer.Save(serializer.Load<IData>("{}", record).Object));
        serializer.Save(saved.GetContainer());
    }
}
