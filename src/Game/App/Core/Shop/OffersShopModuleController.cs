namespace App.Core.Shop;

/// <summary>An offer's card in the shop.</summary>
public interface IOfferBanner
{
    void Init(Action buyCallback, string price);
}

/// <summary>The offers in the shop.</summary>
public sealed class OffersShopModuleController
{
    private readonly Dictionary<string, IOfferBanner> m_Banners = [];

    public OffersShopModuleController(Node place)
    {
        ViewTransform = place;
        Refresh();
    }

    /// <summary>Place for the banners of offers.</summary>
    public Node ViewTransform { get; }

    public void AddBanner(string key, IOfferBanner banner)
    {
        m_Banners[key] = banner;
        Refresh();
    }

    public void RemoveBanner(string key)
    {
        m_Banners.Remove(key);
        Refresh();
    }

    private void Refresh() => ViewTransform.SetActive(m_Banners.Count > 0);
}
