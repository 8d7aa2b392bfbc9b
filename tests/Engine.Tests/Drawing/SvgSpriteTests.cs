using System.Net;
using System.Net.Sockets;
using Xunit;

namespace Engine.Tests.Drawing;

public class SvgSpriteTests
{
    [Theory]
    [InlineData("""<image width="9" height="9" href="ADDRESS/a.svg"/>""", true)]
    [InlineData("""<use xlink:href="ADDRESS/a.svg#a"/>""", true)]
    [InlineData("""<g xml:base="ADDRESS/"><image width="9" height="9" href="a.svg"/></g>""", true)]
    [InlineData("""<image width="9" height="9" href="#a"><set attributeName="href" to="ADDRESS/a.svg"/></image>""", false)]
    [InlineData("""<rect width="9" height="9" clip-path="url(ADDRESS/a.svg#a)"/>""", false)]
    [InlineData("""<rect width="9" height="9" style="filter:url('ADDRESS/a.svg#a')"/>""", false)]
    [InlineData("""<style>@font-face{font-family:a;src:url(ADDRESS/a.ttf)}</style><text y="9" font-family="a">a</text>""", false)]
    public void A_drawing_fetches_nothing(string content, bool isRefused)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var call = server.AcceptTcpClientAsync(TestContext.Current.CancellationToken).AsTask();
        // Who calls is not kept waiting.
        _ = call.ContinueWith(caller => { server.Stop(); caller.Result.Dispose(); }, TaskContinuationOptions.OnlyOnRanToCompletion);
        Assert.Equal(isRefused, IsRefused(content.Replace("ADDRESS", $"http://{server.LocalEndpoint}")));
        Assert.False(call.IsCompleted);
    }

    [Theory]
    [InlineData(98, false)]
    [InlineData(100, true)]
    [InlineData(100_000, true)]
    public void A_drawing_has_no_more_than_100_levels(int groups, bool isRefused) =>
        Assert.Equal(isRefused, IsRefused(string.Concat(Enumerable.Repeat("<g>", groups)) + string.Concat(Enumerable.Repeat("</g>", groups))));

    private static bool IsRefused(string content)
    {
        var svg = $"""<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 9 9">{content}</svg>""";
        try { return new SvgSprite("thing", () => svg).Size.X != 9; }
        catch (InvalidDataException) { return true; }
    }
}
