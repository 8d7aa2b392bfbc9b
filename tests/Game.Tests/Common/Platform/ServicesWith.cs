using System.Text;
using Common.Platform;

namespace Game.Tests;

/// <summary>The services of the process, but with other live-ops entries: the inside of a JSON object.</summary>
internal sealed class ServicesWith(string entries) : IWebTransport
{
    private readonly EmbeddedServices m_services = new();

    public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => request.Url.EndsWith("/segments")
        ? Task.FromResult(new WebAnswer(200, Encoding.UTF8.GetBytes($$$"""{"status":"0","error":"","data":{{{{entries}}}}}""")))
        : m_services.Send(request, stop);
}
