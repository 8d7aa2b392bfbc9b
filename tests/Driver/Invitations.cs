using System.Text;
using Common.Platform;
using Newtonsoft.Json.Linq;

namespace Driver;

/// <summary>A game in which friends can be invited, with a server of its own that knows them.</summary>
public sealed class Invitations : IWebTransport, IDisposable
{
    public const string Code = "ada7q2mk4xz9", FriendsCode = "bob3k8wt1ry5";

    private readonly ChangedContent m_content;

    public Invitations(int friends = 0, string language = "en")
    {
        Friends = friends;
        var offers = JObject.Parse(
            File.ReadAllText(Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Content"), "OffersConfig.json", SearchOption.AllDirectories).First()));
        offers.SelectToken("$.offers[?(@.offer_id == 'referral_offer')]")!["is_enabled"] = true;
        m_content = new ChangedContent(("OffersConfig.json", offers.ToString()));
        Game = new GameDriver(null, language, m_content.Folder);
        Connect();
    }

    public GameDriver Game { get; }
    public int Friends { get; set; }
    /// <summary>Codes that the player has sent.</summary>
    public List<string> Sent { get; } = [];

    /// <summary>Called after each start of the game.</summary>
    public void Connect()
    {
        (WebAccess.Current.Network, WebAccess.Current.HasNetwork) = (this, () => true);
        WebAccess.Current.Addresses = new ServiceAddresses { Referral = "https://friends.test" };
        Game.Play();
        Game.Pass(2);
    }

    Task<WebAnswer> IWebTransport.Send(WebRequest request, CancellationToken stop) =>
        Task.FromResult(new WebAnswer(200, Encoding.UTF8.GetBytes(Answer(request))));

    private string Answer(WebRequest request)
    {
        if (request.Url.EndsWith("/referrals", StringComparison.Ordinal))
            return $$"""{"status": 0, "data": [{{string.Join(",", Enumerable.Range(1, Friends))}}]}""";
        if (request.Url.EndsWith("/referrers", StringComparison.Ordinal)) return $$"""{"status": 0, "data": "{{Code}}"}""";
        Sent.Add((string)JObject.Parse(request.Body!)["code"]!);
        return Sent[^1] == FriendsCode ? """{"status": 0}""" : """{"status": 2}""";
    }

    public void Dispose()
    {
        Game.Dispose();
        m_content.Dispose();
    }
}
