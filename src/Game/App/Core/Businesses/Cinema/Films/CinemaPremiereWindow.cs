/*
 * Congratulates the player on a film that has earned its money. Celebrate hands the filling of the
 * window to Open and then starts the coins and the confetti. Both buttons do nothing but close the
 * window.
 */
using System.Numerics;
using App.Core.UI;

namespace App.Core.Businesses;

/// <summary>The first film of a studio has its evening.</summary>
public sealed class CinemaPremiereWindow : StudioWindow
{
    private const float HeadHeight = 1280;
    private const double SecondsOfJoy = 3;

    private readonly Panel m_Head;
    private readonly Image m_Poster;
    private readonly Text m_Name, m_Payment, m_Next;
    private readonly Particles m_Confetti;

    public CinemaPremiereWindow()
    {
        Kit.Window(Node.Named("CinemaPremiereWindow"), out m_Head, HeadHeight, out var close,
            Kit.Text(Look.Figure, align: TextAlign.Center).Says(Cinema.Texts, "movie/premiere"),
            Kit.Column(0,
                Kit.Paragraph(out m_Name, Look.Heading),
                Kit.Text(out m_Payment, Look.Figure.In(Look.Green), align: TextAlign.Center)),
            Kit.Paragraph(out m_Next, Look.Label),
            Kit.Button(out var accept, ButtonStyle.Reward with { Height = 230 }).Named("Accept").Says("skipit", "skipit/accept"));
        // The carpet is 360 high and starts at 1280 - 360 = 920, so it ends exactly at HeadHeight
        // and follows when that changes.
        m_Head.Picture = CinemaLook.Curtain(1334, HeadHeight, 667).With(AssetCatalog.Picture("red-carpet"), 0, HeadHeight - 360, 1334, 360);
        m_Head.Node.Holding(CinemaLook.FramedPoster(out m_Poster, 660).At(0.5f, 1, 0, -150));
        m_Confetti = m_Head.Node.Add(new Node("Confetti").At(0.5f, 0.5f)).Attach(Celebration.Confetti(SecondsOfJoy));
        close.OnClick.Set(Close);
        accept.OnClick.Set(Close);
    }

    /// <summary>It was paid already, and makes one want the `next`.</summary>
    public void Celebrate(CinemaProject film, BigInteger sum, CinemaProjectDto next)
    {
        // The callback holds the arguments of this call, so the widgets show them whenever Open
        // runs it. The sum is shown as given, not worked out from the film's price, and `next`
        // must not be null.
        Open(() =>
        {
            m_Poster.Sprite = CinemaLook.Poster(film.Icon);
            (m_Name.Content, m_Payment.Content) = (LocalizeStub.Localize(film.Name), $"+ {Money.FormatWithStrip(sum)}");
            m_Next.Content = TranslationManager.Format("movie/next", Cinema.Texts, LocalizeStub.Localize(next.Name), Money.FormatWithStrip(next.Price));
        });
        Celebration.LargeWithCoins(m_Head.Node);
        m_Confetti.Play();
    }
}
