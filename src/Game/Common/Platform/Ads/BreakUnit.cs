using System.Collections;
using Common.Advertisement;

namespace Common.Platform;

/// <summary>A break of five seconds in place of a rewarded video. The reward comes by itself at its end.</summary>
public sealed class BreakUnit : IAdUnit
{
    public const int Seconds = 5;
    private const int Sentences = 14;
    private const string NextSentenceKey = "break_sentence";

    private ServiceDialog? m_Screen;

    public bool IsReady => true;

    public event Action? Loaded;
    public event Action? RewardReceived;
    public event Action? Hidden;
    event Action<string>? IAdUnit.LoadFailed { add { } remove { } }
    event Action<string>? IAdUnit.DisplayFailed { add { } remove { } }
    event Action<AdInfo>? IAdUnit.RevenuePaid { add { } remove { } }

    public void Load() => Loaded?.Invoke();

    public void Show(Prize? prize)
    {
        prize ??= new Prize(AssetCatalog.Picture("gift"), T("break/title"));
        var screen = m_Screen = ServiceCanvas.Current.Add(new ServiceDialog(new FittedSprite(prize.Picture), prize.Light, SomethingToRead()));
        screen.Title = prize.Text;
        screen.SetDecline(T("break/leave"), () => Close(screen, isEarned: false));
        screen.StartTask(CountDown(screen));
    }

    /// <summary>A sentence beside a cup of coffee: the next one each time, since the first are for beginners.</summary>
    private static Node SomethingToRead()
    {
        var kept = Runtime.Current.Preferences;
        var sentence = kept.GetInt(NextSentenceKey) is > 0 and < Sentences and var next ? next : 0;
        kept.SetInt(NextSentenceKey, sentence + 1);
        kept.Save();
        return Kit.Row(30,
            new SteamingCup().Node,
            Kit.Paragraph(Look.Answer, T($"break/sentence_{sentence + 1}"), TextAlign.Left).Wide(0).Grow());
    }

    private IEnumerator CountDown(ServiceDialog screen)
    {
        var start = Runtime.Current.Time;
        for (double passed = 0; passed < Seconds; passed = Runtime.Current.Time - start)
        {
            screen.Description = string.Format(T("break/countdown"), Math.Ceiling(Seconds - passed));
            screen.Progress = (float)passed / Seconds;
            yield return null;
        }
        Close(screen, isEarned: true);
    }

    /// <summary>The reward comes while the screen still covers the game, as it does with a video.</summary>
    private void Close(ServiceDialog screen, bool isEarned)
    {
        if (m_Screen != screen) return;
        m_Screen = null;
        try
        {
            if (isEarned) RewardReceived?.Invoke();
        }
        finally
        {
            screen.Node.Destroy();
            Hidden?.Invoke();
        }
    }

    private static string T(string key) => TranslationManager.TranslateRaw(key, "local_services");
}
