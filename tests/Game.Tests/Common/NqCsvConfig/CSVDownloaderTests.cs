/*
 * Downloads a table with status 200 and then with 500, and checks that the failure leaves the
 * stored file alone. The body of each answer is its own status in digits, so the file tells which
 * download wrote it.
 */
using System.Text;
using Common.NqCsvConfig;
using Common.Platform;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class CSVDownloaderTests
{
    [Fact]
    public void A_failed_download_leaves_the_table_that_is_there()
    {
        using var run = new TestRun();
        var info = new CSVDownloadInfo("prices.csv", "https://tables.test/prices", "/Tables");
        var stored = Path.Combine(run.Host.DataFolder, "Tables", "prices.csv");
        foreach (var status in new[] { 200, 500 })
        {
            WebAccess.Current.Network = new Answer(status);
            CSVDownloader.UpdateStorage(info);
            // UpdateStorage is not awaited; the frames let it finish.
            run.Frames(5);
            Assert.Equal("200", File.ReadAllText(stored));
        }
    }

    private sealed class Answer(int status) : IWebTransport
    {
        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) =>
            Task.FromResult(new WebAnswer(status, Encoding.UTF8.GetBytes(status.ToString())));
    }
}
