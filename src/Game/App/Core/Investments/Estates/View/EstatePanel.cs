using System.Numerics;
using App.Core.Alerts;
using App.Core.Businesses;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Estates;

/// <summary>One estate in the list of its country. What is owned is teal and shows what was built; what is on sale shows its price.</summary>
public sealed class EstatePanel : Component
{
    private const float Height = 276, PictureSide = 236;
    private static readonly Fill s_ownedFill = new(new SKColor(0x27, 0x60, 0x78), new SKColor(0x1C, 0x2D, 0x68));

    private readonly Image m_Picture;
    private readonly Text m_Location, m_Price, m_OwnedPrice;
    private readonly Node m_OwnedPanel, m_SalePanel, m_BuyButton;
    private readonly EstateUpgradesRow m_Upgrades;
    private readonly Panel m_Frame;
    private readonly Button m_Button;
    private readonly AlertBadge m_AlertBadge;

    public EstatePanel()
    {
        Kit.Entry(out m_Button, Height, Kit.Picture(out m_Picture, null, PictureSide),
            [
                Kit.Row(20,
                    Kit.Text(out m_Location, Look.Value).Grow(),
                    Kit.Text(out m_OwnedPrice, Look.Label.In(Look.Text))),
                Kit.Text(out m_Price, Look.Label.In(Look.Text)).As(out m_SalePanel),
                Kit.Column(0, new Edges(0, 14, 0, 0), Kit.Row(20, (m_Upgrades = new EstateUpgradesRow(132)).Node,
                    Kit.Space(),
                    Kit.Icon(MaterialIconKind.ChevronRight, 72, Look.Text))).As(out m_OwnedPanel),
            ],
            Kit.Frame(Look.GreenFill, 46, 14).Named("Buy").Sized(310, 136).As(out m_BuyButton)
                .Holding(Kit.Text(Look.Heading.At(56), align: TextAlign.Center).Says("business", "business/buy").Fills(20, 0, 20))).Attach(this);
        Node.Get<Line>()!.Padding = new Edges(20, 0, 40, 0);
        m_Button.GoesPale = false;
        m_Frame = Node.Get<Panel>()!;
        m_BuyButton.Attach(new AlphaGroup());
        Node.Add((m_AlertBadge = new AlertBadge(showsNew: false)).Node.Free().At(1, 1, 10, 14));
    }

    public EstateInfo Estate { get; private set; } = null!;

    public void UpdateInterface(EstateInfo estate, BigInteger balance)
    {
        Estate = estate;
        Node.Name = estate.Estate.Id;
        m_Picture.Sprite = estate.Picture.OnStage();
        m_Location.Content = estate.Location;
        m_Price.Content = m_OwnedPrice.Content = Money.Format(estate.Price);
        m_OwnedPanel.SetActive(estate.IsOwned);
        m_OwnedPrice.Node.SetActive(estate.IsOwned);
        m_SalePanel.SetActive(!estate.IsOwned);
        m_BuyButton.SetActive(!estate.IsOwned);
        m_Frame.Fill = estate.IsOwned ? s_ownedFill : Look.CardFill;
        if (estate.IsOwned) m_Upgrades.Show(estate.Upgrades);
        m_Button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenEstateInfoSignal, string>(estate.Estate.Id));
        SetValue(balance);
    }

    public void SetValue(BigInteger balance)
    {
        var isEnough = Estate.IsOwned || balance >= Estate.Price;
        m_Button.Interactable = isEnough;
        m_Price.Color = isEnough ? Look.Text : Look.Red;
        m_BuyButton.Get<AlphaGroup>()!.Alpha = isEnough ? 1 : 0.5f;
    }

    public void SetAvailableAlertStatus(bool isAvailable) => m_AlertBadge.TrySetAvailableAlertStatus(isAvailable, 0);
}
