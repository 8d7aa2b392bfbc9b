using System.Numerics;
using SkiaSharp;

namespace App.Core.Cards;

/// <summary>A bank card as it is in this game.</summary>
public interface ICard
{
    CardData GetCardData();
    void SetCardView(ICardView view);
    int GetID();
    string GetCardType();
    Sprite? GetSprite();
    SKColor GetTextColor();
    ICardView? GetCardView();
}

/// <summary>Card in memory, whatever opens it.</summary>
public class Card(CardDto dto, CardData data, Sprite? sprite) : ICard
{
    private readonly SKColor m_TextColor = SKColor.TryParse(dto.TextColor, out var color) ? color : default;
    private ICardView? m_View;

    public CardData GetCardData() => data;
    public int GetID() => dto.Id;
    public string GetCardType() => dto.Type;
    public Sprite? GetSprite() => sprite;
    public SKColor GetTextColor() => m_TextColor;
    public ICardView? GetCardView() => m_View;
    public void SetCardView(ICardView view) => m_View = view;
}

/// <summary>Opened by breaks or tickets.</summary>
public sealed class AdsCardDecorator(CardDto dto, CardData data, Sprite? sprite) : Card(dto, data, sprite)
{
    private readonly int m_Amount = dto.RewardModule!.AdAmount;
    public int GetAmount() => m_Amount;
}

/// <summary>Opened by a balance.</summary>
public sealed class ProgressCardDecorator(CardDto dto, CardData data, Sprite? sprite) : Card(dto, data, sprite)
{
    private readonly BigInteger m_TargetBalance = dto.ProgressModule!.TargetBalance;
    public BigInteger GetTargetBalance() => m_TargetBalance;
}

/// <summary>Won in an offer.</summary>
public sealed class OfferCardDecorator(CardDto dto, CardData data, Sprite? sprite) : Card(dto, data, sprite);
