using Common.SupportMail;
using Engine;
using Newtonsoft.Json;
using ResourceManager;

namespace Samples;

/// <summary>Two letters of the support.</summary>
public sealed class LettersSample()
    : GameSample("The window shows letters that were not read yet, one after the other. Who follows it hands out what they promise.")
{
    private const string Letters = """
        [{"m_id":"1","m_Title":"Thank you","m_Body":"You found a mistake.","m_RewardsCollection":{"m_Rewards":[{"m_key":"Gold","m_count":[100]}]}},
         {"m_id":"2","m_Title":"It is mended","m_Body":"Start the game again."}]
        """;

    protected override void OnCreated()
    {
        var window = new SupportMailWindow();
        window.Node.SetActive(false);
        Node.Add(window);
        window.Init();
        window.OnMessageRead.Add(letter => Say($"{letter.Title}: {letter.GetCoins()} coins"));
        window.SetValues(JsonConvert.DeserializeObject<PlayerRemoteDataMessage[]>(Letters)!);
        var post = new SupportMailButton();
        Stage.Add(Kit.Row(60, post.Node, new SupportMailWindowItem().SetValues(AssetCatalog.Picture("coin")!, "100").Node.Sized(400, 150)).Fills());
        post.OnClick.Add(() => window.Show());
        post.DoShow();
        CallLater(post.OnClick.Raise, 1);
        // As if somebody read them.
        foreach (var seconds in new[] { 3, 6 })
            CallLater(window.Node.GetAllInChildren<Button>().First(button => button.Name == "RewardButton").OnClick.Raise, seconds);
    }
}
