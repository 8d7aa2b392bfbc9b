using System.Text;
using Common.Platform;

namespace Game.Tests;

/// <summary>A server somewhere else, which answers as a test says. No answer means that it cannot be reached.</summary>
internal sealed class ScriptedServer : IWebTransport
{
    public const string Address = "https://server.test";

    public List<WebRequest> Heard { get; } = [];
    public Func<WebRequest, (int Status, string Body)?> Answer { get; set; } = _ => null;
    public Encoding Encoding { get; set; } = Encoding.UTF8;
    /// <summary>Holds answers back.</summary>
    public TaskCompletionSource? Gate { get; set; }
    /// <summary>Requests that are held back; all when nothing is said.</summary>
    public Predicate<WebRequest> IsHeldBack { get; set; } = _ => true;

    /// <summary>All services of the running game are there from now on.</summary>
    public static ScriptedServer Replace()
    {
        var server = new ScriptedServer();
        var web = WebAccess.Current;
        web.Network = server;
        web.HasNetwork = () => true;
        web.Addresses = new ServiceAddresses { LiveOps = Address, GeoIp = Address, Bundles = Address, Game = Address, Referral = Address };
        return server;
    }

    public async Task<WebAnswer> Send(WebRequest request, CancellationToken stop)
    {
        Heard.Add(request);
        if (Gate != null && IsHeldBack(request)) await Gate.Task.WaitAsync(stop);
        var answer = Answer(request) ?? throw new HttpRequestException("nobody there");
        return new WebAnswer(answer.Status, Encoding.GetBytes(answer.Body));
    }
}
