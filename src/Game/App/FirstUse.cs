using Common.Balance;
using Common.ZemtarLiveOps;
using Newtonsoft.Json;

namespace App;

/// Some things take long only when they are used for the first time. Other threads pay for it while the window opens.
public static class FirstUse
{
    public static void Prepare()
    {
        Task.Run(IconSprite.Prepare);
        Task.Run(Text.Prepare);
        Task.Run(() =>
        {
            var answer = new ZemtarLiveOpsResponseDto("0", "", new() { ["key"] = 1.5 });
            new BalanceJsonReader().Deserialize<ZemtarLiveOpsResponseDto>(JsonConvert.SerializeObject(answer));
        });
    }
}
