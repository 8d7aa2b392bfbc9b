/*
 * Shows one model with its picture, name, durability in km, income and price, for the player to
 * choose from. The constructor builds everything once, in one of two layouts depending on whether
 * a type is given. After that only Status changes: its setter calls Refresh, which derives
 * colours, frame, check mark and picture from it.
 */
using App.Core.Currency;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>
/// The states exclude each other, so a card is never shown as both selected and too dear.
/// </summary>
public enum BuyPanelStatus { Normal, Selected, NotEnoughCurrency }

/// <summary>A model that can be bought. What is too dear lies in the dusk.</summary>
public sealed class VehicleCard : Component
{
    /// <summary>
    /// Half of what the margins and a gap of 32 leave, for two cards side by side.
    /// </summary>
    public const float Width = (1440 - 2 * Look.Margin - 32) / 2, Height = 616;

    private readonly Image m_Stage;
    private readonly Text m_Name, m_Price;
    private readonly Node m_Check;
    /// <summary>
    /// Both pictures are made once in the constructor, so selecting only swaps them.
    /// </summary>
    private readonly Sprite m_Resting, m_Shining;
    private readonly Panel m_Frame, m_PriceFrame;
    private BuyPanelStatus m_Status;

    public VehicleCard(VehicleDto model, string type)
    {
        Model = model;
        var km = TranslationManager.Format("fleet/km", FleetLook.Texts, new BigNumberFormatter("\u00A0").Format(model.Durability));
        // A ship's type takes a line of its own, so the rest has less room.
        var (nameSize, roadSize) = type == "" ? (Look.Heading.Size, 46) : (60, 42);
        // The 36 units taken from the picture help to make room for the line with the type.
        var stageHeight = type == "" ? 312 : 276;
        Kit.Thing(out var button, out m_Stage, stageHeight,
            Kit.Row(12,
                Kit.Text(out m_Name, Look.Heading.At(nameSize), model.Name).Wide(0).Grow(),
                Kit.Icon(MaterialIconKind.Road, 50, Look.Dim).As(out var road),
                Kit.Text(Look.Label.At(roadSize), km)),
            Kit.Text(Look.Label.At(46), type).As(out var line),
            Kit.Text(Look.Label.At(46).In(Look.Text), TranslationManager.Format("fleet/brings", FleetLook.Texts, Money.FormatWithStrip(model.Income)))).Named(model.Name).Attach(this);
        // Road icon and type line are built in either case, and just one of them is shown.
        road.SetActive(type == "");
        line.SetActive(type != "");
        Node.Add(Kit.Frame(Look.WellFill, 44)
            .Named("Price")
            .High(90)
            .Holding(Kit.Text(out m_Price, Look.Value, Money.Format(model.Price), TextAlign.Center).Fills()));
        Node.Add(Kit.Check(92).Free().At(1, 1, -22, -22).As(out m_Check));
        // Cars are all in one scale; ships differ too much for that.
        Sprite On(Sprite? rays) => type != ""
            ? new StageSprite(model.Picture, model.Light, 0.82f, rays)
            : new SceneSprite()
                .With(new StageSprite(null, model.Light, behind: rays))
                .Standing(model.Picture, (Width - 36) / 2, 0.91f * stageHeight, 1.44f * stageHeight);
        (m_Resting, m_Shining) = (On(null), On(new SceneSprite().Rays(SKColors.White.WithAlpha(40), (Width - 36) / 2, stageHeight / 2, Width / 2)));
        m_Name.ReadsMarks = false;
        // Relies on the price text lying directly in its frame; a node put between them would
        // break this lookup.
        m_PriceFrame = m_Price.Node.Parent!.Get<Panel>()!;
        (Button, m_Frame) = (button, Node.Get<Panel>()!);
        // Called directly because the status starts as Normal, and setting Normal again would
        // return before any styling.
        Refresh();
    }

    public VehicleDto Model { get; }
    public Button Button { get; }
    public BuyPanelStatus Status
    {
        get => m_Status;
        set
        {
            // Callers may set the status as often as they like; only a change restyles the card.
            if (m_Status == value) return;
            m_Status = value;
            Refresh();
        }
    }

    private void Refresh()
    {
        // Normal gives (false, true), Selected (true, true) and NotEnoughCurrency (false, false).
        // The first flag steers frame and check mark, the second the tints of picture, name and
        // price.
        var (isSelected, isEnough) = (m_Status == BuyPanelStatus.Selected, m_Status != BuyPanelStatus.NotEnoughCurrency);
        m_Check.SetActive(isSelected);
        Node.Marked(isSelected ? Look.Sky : null);
        m_Frame.Shadow = isSelected ? Shadow.Around(Look.Sky) : Shadow.Soft(16);
        m_Stage.Sprite = isSelected ? m_Shining : m_Resting;
        m_Frame.Fill = isSelected ? Look.ChosenFill : Look.CardFill;
        m_Stage.Color = isEnough ? SKColors.White : new SKColor(0x90, 0x90, 0xA8);
        m_Name.Color = isEnough ? Look.Text : Look.Dim;
        m_Price.Color = isEnough ? Look.Green : Look.Red;
        m_PriceFrame.Fill = isEnough ? Look.WellFill : Look.Red.WithAlpha(46);
    }
}
