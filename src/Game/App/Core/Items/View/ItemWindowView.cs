using System.Numerics;
using App.Core.Currency;
using App.Core.UI;
using Material.Icons;

namespace App.Core.Items;

/// <summary>One thing in its whole size, and below it what can be done with it. What has two pictures shows them in turn.</summary>
public abstract class ItemWindowView : WindowView
{
    private const float HallHeight = 2230;
    private const int MostPictures = 2;

    private readonly Panel[] m_Pictures;
    private readonly Text m_ItemName;
    private readonly ItemBalance m_Balance = new();
    private readonly Image m_PriceIcon;
    private readonly Button m_CloseButton;
    private readonly PositionImageCarousel m_ImageCarousel;
    private readonly SwipeIcons m_SwipeIcons = new(MostPictures);
    protected readonly Text ItemPrice, DescriptionText;
    /// <summary>The price, and what can be done.</summary>
    protected readonly Node PriceWell, Actions;

    protected ItemWindowView(string name, string priceKey)
    {
        var pages = new Node[MostPictures];
        m_Pictures = new Panel[MostPictures];
        for (var i = 0; i < MostPictures; i++)
        {
            pages[i] = new Node($"Picture {i + 1}");
            m_Pictures[i] = pages[i].Attach(new Panel { Fill = Look.Night });
        }
        m_ImageCarousel = new PositionImageCarousel(pages);
        Kit.Screen(Node.Named(name)).Holding(
            m_ImageCarousel.Node.Fills(),
            m_SwipeIcons.Node.AtTop(24, 250),
            Kit.Row(28,
                m_Balance.Node,
                Kit.Space(),
                Kit.RoundButton(out m_CloseButton, MaterialIconKind.Close, Look.PlainFill, Look.Text)).Named("Header").AtTop(150, 67, Look.Margin),
            Kit.Footer(
                Kit.Text(out m_ItemName, Look.Figure.At(140), align: TextAlign.Center).Named("Name"),
                Kit.Paragraph(out DescriptionText, Look.Body).Named("Description"),
                Kit.Well(
                    Kit.Text(Look.Label).Says(ItemsConstants.LocalizationKey, priceKey).Wide(0).Grow(),
                    Kit.Picture(out m_PriceIcon, null, 70),
                    Kit.Text(out ItemPrice, Look.Title).Named("Price")).High(190).As(out PriceWell),
                Kit.Column(Look.Gap).Named("Actions").As(out Actions).Apart(28)));
        Node.Attach(new SwipeInputReader()).AddSwipeListener(m_ImageCarousel.UserSwipe);
        m_ImageCarousel.AddPageChangeListener(m_SwipeIcons.UpdateInterface);
    }

    public ItemConfig? Config { get; private set; }
    protected abstract BigInteger GetPrice(ItemConfig item);

    protected override void OnEnabled() => UpdateCurrencyValue();

    protected void Init() => m_CloseButton.OnClick.Set(Close);

    public virtual void ConfigureView(ItemConfig item)
    {
        // Each time it opens, the first picture is the one to see.
        if (!IsActive) m_ImageCarousel.Init(item.Data.ItemSprites.Count);
        Config = item;
        m_SwipeIcons.Node.SetActive(item.Data.ItemSprites.Count > 1);
        for (var i = 0; i < item.Data.ItemSprites.Count && i < m_Pictures.Length; i++)
            m_Pictures[i].Picture = item.InHall(item.Data.ItemSprites[i], Canvas.Units.X, HallHeight);
        m_ItemName.Content = item.LocalizedItemName;
        ConfigureDescription(item.LocalizedDescription);
        ItemPrice.Content = item.Currency.Format(GetPrice(item));
        m_PriceIcon.Node.SetActive(item.Currency is ItemCoins);
        m_PriceIcon.Sprite = item.Currency.Icon;
        UpdateCurrencyValue();
    }

    protected void ConfigureDescription(string description)
    {
        DescriptionText.Content = description;
        DescriptionText.Node.SetActive(description.Length > 0);
    }

    public virtual void UpdateCurrencyValue()
    {
        if (Config != null) m_Balance.Show(Config.Currency, Config.Data.Price);
    }
}

public sealed class BuyItemWindowView : ItemWindowView
{
    private const double SecondsOfJoy = 1.6;

    private readonly PriceButton m_Buy, m_BuyForMoney;
    private readonly Node m_Accept;
    private readonly Particles m_Confetti;

    public BuyItemWindowView(string name) : base(name, "items/purchase_price")
    {
        Actions.Holding(
            (m_Buy = new PriceButton(ButtonStyle.Buy with { Height = 230 }, "business", "business/buy", price: ItemPrice)).Node.Named("Buy"),
            (m_BuyForMoney = new PriceButton(ButtonStyle.Buy with { Height = 230 }, "business", "business/buy")).Node.Named("Buy for money"),
            Kit.Button(out var accept, ButtonStyle.Reward with { Height = 230 }).Named("Accept").Says("skipit", "skipit/accept").As(out m_Accept));
        accept.OnClick.Set(Close);
        m_Confetti = Node.Add(new Node("Confetti").At(0.5f, 0.6f)).Attach(Celebration.Confetti(SecondsOfJoy));
    }

    protected override BigInteger GetPrice(ItemConfig item) => item.Data.Price;

    public void Init(Action<ItemConfig> buy)
    {
        Init();
        m_Buy.Button.OnClick.Set(() => RunOnce(() => buy(Config!)));
        m_BuyForMoney.Button.OnClick.Set(() => RunOnce(() => buy(Config!)));
    }

    public override void ConfigureView(ItemConfig item)
    {
        base.ConfigureView(item);
        (m_Buy.Currency, m_Buy.Price) = (item.Currency, item.Data.Price);
        ShowDeal(!item.Data.IsPurchased);
        UpdateCurrencyValue();
    }

    /// <summary>The new thing has the window to itself, until the player goes on.</summary>
    public void Celebrate()
    {
        Celebration.Large(m_Confetti.Node);
        m_Confetti.Play();
    }

    private void ShowDeal(bool isOpen)
    {
        PriceWell.SetActive(isOpen);
        m_Buy.Node.SetActive(isOpen);
        m_BuyForMoney.Node.SetActive(isOpen);
        m_Accept.SetActive(!isOpen);
    }

    /// <summary>`isFirst`: the player never had such a thing, and reads what to expect of it. So many of its group are `missing` for the cup.</summary>
    public void ConfigureView(ItemConfig item, bool isFirst, int missing)
    {
        ConfigureView(item);
        if (item.Data.IsPurchased) ConfigureDescription(DescribeGained(item, missing));
        else if (isFirst)
            ConfigureDescription($"{item.LocalizedDescription}\n{TranslationManager.TranslateRaw("items/for_joy", ItemsConstants.LocalizationKey)}".Trim());
    }

    private static string DescribeGained(ItemConfig item, int missing) => missing == 0
        ? $"{ItemsConstants.LocalizeGroupText(item.TypeName, item.GroupName, "bought_everything")}\n"
            + TranslationManager.TranslateRaw("items/cup_won", ItemsConstants.LocalizationKey)
        : $"{TranslationManager.TranslateRaw("items/yours", ItemsConstants.LocalizationKey)}\n"
            + TranslationManager.Format("items/missing", ItemsConstants.LocalizationKey, missing);

    public override void UpdateCurrencyValue()
    {
        base.UpdateCurrencyValue();
        if (IsAnswered || Config?.Data.IsPurchased != false) return;
        m_Buy.Refresh();
        // Coins that are missing are bought with it.
        var isForMoney = !m_Buy.IsEnough && Config?.Currency is ItemCoins;
        if (isForMoney) m_BuyForMoney.Price = Config!.Currency.InCents(Config.Data.Price - Config.Currency.Value);
        m_BuyForMoney.Node.SetActive(isForMoney);
        m_Buy.Node.SetActive(!isForMoney);
        PriceWell.SetActive(!isForMoney);
    }
}

public sealed class SellItemWindowView : ItemWindowView
{
    private readonly Button m_SellButton, m_SetAsCurrentButton;
    private readonly Text m_TaxInfoText;
    private readonly Twinkle m_Particles = new();

    public SellItemWindowView(string name) : base(name, "items/sell_price")
    {
        Actions.Holding(
            Kit.Paragraph(out m_TaxInfoText, Look.Label).Named("Tax"),
            Kit.Button(out m_SetAsCurrentButton, ButtonStyle.Buy with { Height = 230 }).Named("Show it").Says(ItemsConstants.LocalizationKey, "items/basic"),
            Kit.Button(out m_SellButton, ButtonStyle.Plain with { Height = 190 }).Named("Sell").Says("investments", "investments/sell"));
        Node.Children[0].Add(m_Particles.Node.Fills());
    }

    protected override BigInteger GetPrice(ItemConfig item) => item.PriceWithAppliedTax;

    public void Init(Action<ItemConfig> sell, Action<ItemConfig> setAsCurrent)
    {
        Init();
        m_SetAsCurrentButton.OnClick.Set(() => setAsCurrent(Config!));
        m_SellButton.OnClick.Set(() => RunOnce(() => sell(Config!)));
    }

    public override void ConfigureView(ItemConfig item)
    {
        base.ConfigureView(item);
        // A present is not for sale: it sparkles instead.
        var isForSale = !item.Data.IsOfOffer;
        m_Particles.Node.SetActive(!isForSale);
        PriceWell.SetActive(isForSale);
        m_SellButton.Node.SetActive(isForSale);
        m_TaxInfoText.Node.SetActive(isForSale && (item.TaxPercentage > 0 || item.Currency is ItemCoins));
        m_TaxInfoText.Content = item.Currency is ItemCoins coins
            ? TranslationManager.Format("items/coin", ItemsConstants.LocalizationKey, coins.Name)
            : $"{TranslationManager.TranslateRaw("items/sell_tax", ItemsConstants.LocalizationKey)}: {item.TaxPercentage}%";
        m_SetAsCurrentButton.Node.SetActive(!item.IsCurrentItem);
    }

    /// <summary>`wasChosen`: it stands for its group since the player has said so here.</summary>
    public void ConfigureView(ItemConfig item, bool wasChosen)
    {
        ConfigureView(item);
        if (wasChosen) ConfigureDescription(TranslationManager.TranslateRaw("items/shown", ItemsConstants.LocalizationKey));
    }

    public void CelebrateChoice() => Celebration.Small(DescriptionText.Node);
}
