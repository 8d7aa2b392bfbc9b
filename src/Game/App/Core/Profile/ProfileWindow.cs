/*
 * Fills the player's card from a ProfileInfo. UpdateInterface rewrites the whole card and calls
 * UpdateEarnings and UpdateTotalValue on the way; these two, and the setters for stocks and
 * crypto, can also be called alone to refresh one area. Sums are BigInteger values in cents and
 * end in SetFormattedText, which chooses between the full and the short form, while
 * SetTextWithConditionalColor adds a colour for gain or loss. Counts go through SetCount instead.
 */
using System.Globalization;
using System.Numerics;
using App.Core.Alerts;

namespace App.Core.Profile;

/// <summary>The player's card, the net worth with its parts, what is owned and what was earned.</summary>
public sealed partial class ProfileWindow : Component
{
    /// <summary>Sums from here on are written short; in cents.</summary>
    private static readonly BigInteger s_million = 100_000_000;
    /// <summary>
    /// Used once the absolute value reaches s_million: 99,999,999 cents still go to Money.Format,
    /// while 100,000,000 are first divided to 1,000,000 whole units. That integer division drops
    /// the cents.
    /// </summary>
    private const int MaxDecimals = 2;

    public bool IsActive { get; private set; }

    public void SetActive(bool isActive)
    {
        Node.SetActive(isActive);
        IsActive = isActive;
    }

    public void AfterOpen() => m_ScrollRect.VerticalPosition = 1;

    public void UpdateInterface(ProfileInfo info)
    {
        UpdateEarnings(info);
        UpdateStocksValue(info.StocksValue);
        UpdateCryptoValue(info.CryptoValue);
        SetFormattedText(m_RealEstateValueText, info.RealEstateValue);
        SetFormattedText(m_TransportValueText, info.TransportValue);
        SetFormattedText(m_CollectionsValueText, info.CollectionsValue);
        SetTextWithConditionalColor(m_TradingEarningsText, info.TradingEarnings);
        SetTextWithConditionalColor(m_CryptoEarningsText, info.CryptoEarnings);
        SetCount(m_BusinessCountText, info.BusinessesCount);
        SetCount(m_RealEstateCountText, info.RealEstateCount);
        SetCount(m_CompaniesBoughtCountText, info.CompaniesBoughtOutCount);
        SetCount(m_CarsCountText, info.CarsCount);
        SetCount(m_AircraftCountText, info.AircraftCount);
        SetCount(m_YachtsCountText, info.YachtsCount);
        SetCount(m_CollectiblesCountText, info.CollectiblesCount);
        SetCount(m_IslandsCountText, info.IslandsCount);
        SetCount(m_NFTCountText, info.NftCount);
        UpdateTotalValue(info);
    }

    /// <summary>
    /// Also writes the business capitalization, which is a value and not an earning. Trading and
    /// crypto earnings are not refreshed here but in UpdateInterface.
    /// </summary>
    public void UpdateEarnings(ProfileInfo info)
    {
        SetFormattedText(m_BusinessesValueText, info.BusinessCapitalization);
        SetTextWithConditionalColor(m_ClickerEarningsText, info.ClickerEarnings);
        SetTextWithConditionalColor(m_BusinessEarningsText, info.BusinessEarnings);
        SetTextWithConditionalColor(m_RentEarningsText, info.RealEstateEarnings);
        SetTextWithConditionalColor(m_DividendsEarningsText, info.DividendsEarnings);
    }

    /// <summary>
    /// The total is taken from the info as it is, not added up from the parts. Cash appears only as
    /// a part, from info.Balance. The casts to double may lose digits of very large sums, which
    /// touches the parts but not the written total.
    /// </summary>
    public void UpdateTotalValue(ProfileInfo info)
    {
        SetFormattedText(m_TotalValueText, info.TotalValue);
        m_Parts.Show(
            (s_cash, (double)info.Balance), (s_businesses, (double)info.BusinessCapitalization), (s_stocks, (double)info.StocksValue),
            (s_estate, (double)info.RealEstateValue),
            (s_transport, (double)info.TransportValue), (s_collections, (double)info.CollectionsValue), (s_crypto, (double)info.CryptoValue));
    }

    public void UpdateStocksValue(BigInteger value) => SetFormattedText(m_StocksValueText, value);
    public void UpdateCryptoValue(BigInteger value) => SetFormattedText(m_CryptoValueText, value);
    public void UpdateInviteReferralButtonStatus(bool isOfferActive) => m_InviteReferralButton.Node.SetActive(isOfferActive);
    public AlertTabs AlertTabs { get; }

    /// <summary>Large sums stand in a word: "$ 89.75 M".</summary>
    private static void SetFormattedText(Text text, BigInteger value) => text.Content = BigInteger.Abs(value) < s_million
        ? Money.Format(value)
        : "$ " + BigIntegerFormatter.FormatWithSuffixMaxDecimals(value / 100, MaxDecimals);

    private static void SetTextWithConditionalColor(Text text, BigInteger value)
    {
        SetFormattedText(text, value);
        // The sign of the exact amount decides, not the written text: -1 cent is red, 1 cent is
        // green and zero keeps the plain colour.
        text.Color = value.Sign < 0 ? Look.Red : value.Sign > 0 ? Look.Green : Look.Text;
    }

    /// <summary>
    /// Zero is written too, but dimmed, so that what the player does not own stands back.
    /// </summary>
    private static void SetCount(Text text, int count)
    {
        text.Content = count.ToString(CultureInfo.InvariantCulture);
        text.Color = count > 0 ? Look.Text : Look.Dim;
    }
}
