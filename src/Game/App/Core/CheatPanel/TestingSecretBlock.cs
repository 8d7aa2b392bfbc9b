using SkiaSharp;

namespace App.Core.CheatPanel.Runtime;

/// <summary>A place that nobody sees. Who taps it five times may type the developers' code.</summary>
public sealed class TestingSecretBlock : Component
{
    private const int ClicksToReveal = 5, LongestCode = 40;

    private readonly Node m_SecretButton;
    private int m_SecretClicks;

    /// <summary>`field` stands where the code is typed, and is hidden until then.</summary>
    public TestingSecretBlock(out Node field)
    {
        m_SecretButton = Node.Named("SecretButton");
        m_SecretButton.Attach(new Image { Color = SKColors.Transparent, CatchesTaps = true });
        var secretField = field = Kit.Field(out var input, out _).Named("SecretField").Hidden();
        input.Limit = LongestCode;
        m_SecretButton.Attach(new Button()).OnClick.ReplaceAll(() =>
        {
            if (++m_SecretClicks < ClicksToReveal) return;
            m_SecretButton.SetActive(false);
            secretField.SetActive(true);
        });
        input.OnChanged.Add(text =>
        {
            if (ApplicationContext.GetContext()?.GetBean<TestingController>().TryCode(text) != true) return;
            // The code must not stay in the field, where somebody else could read it.
            input.SetSilently("");
            secretField.SetActive(false);
        });
    }
}
