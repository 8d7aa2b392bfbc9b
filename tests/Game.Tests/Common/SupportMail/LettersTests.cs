using Common.Internet;
using Common.SupportMail;
using Common.Windows;
using Engine;
using Engine.Tests;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public sealed class LettersTests : IDisposable
{
    private readonly TestRun m_run = new();

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void Letters_are_read_one_after_the_other()
    {
        var window = Open(new SupportMailWindow());
        var read = new List<string?>();
        window.OnMessageRead.Add(letter => read.Add(letter.MessageID));
        window.Init();
        window.SetValues(JsonConvert.DeserializeObject<PlayerRemoteDataMessage[]>(
            """[{"m_id":"old","m_View":1},{"m_id":"a","m_Title":"First"},{"m_id":"b","m_Title":"Second"}]""")!);
        window.Show();
        m_run.Frames(30);
        Assert.True(Shows(window, "First"));
        Press(window, "RewardButton");
        Assert.True(Shows(window, "Second"));
        Press(window, "RewardButton");
        Assert.Equal(["a", "b"], read);
        Assert.False(window.Node.ActiveSelf);
    }

    [Fact]
    public void The_notice_of_a_missing_network_tries_again_once()
    {
        var window = Open(new NoInternetWindow());
        var tries = 0;
        window.ShowNoInternet(() => tries++);
        window.ShowNoInternet();
        m_run.Frames(30);
        Press(window, "OkButton");
        Assert.Equal((1, false), (tries, window.Node.ActiveSelf));
        window.ShowNoInternet();
        m_run.Frames(30);
        Press(window, "OkButton");
        Assert.Equal((1, false), (tries, window.Node.ActiveSelf));
    }

    private T Open<T>(T window) where T : Window
    {
        m_run.Game.Scenes.AddRoot(new Canvas().Node).Add(window).Node.SetActive(false);
        return window;
    }

    private void Press(Window window, string button)
    {
        window.Node.GetAllInChildren<Button>().First(x => x.Name == button).OnClick.Raise();
        m_run.Frames(60);
    }

    private static bool Shows(Window window, string text) => window.Node.GetAllInChildren<Text>().Any(x => x.Content == text);
}
