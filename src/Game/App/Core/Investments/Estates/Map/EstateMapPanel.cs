using System.Numerics;

namespace App.Core.Investments.Estates;

/// <summary>The marker of one estate on the map. From afar a pin, nearby a small picture, and a large one while it is chosen.</summary>
public sealed partial class EstateMapPanel : Component
{
    private readonly Action<EstateMapPanel> m_ClickListener;
    private bool m_IsZoomedClose;

    public EstateInfo Estate { get; private set; }
    public bool IsArtShown { get; private set; }

    public void UpdateInterface(EstateInfo estate)
    {
        Estate = estate;
        var look = !estate.IsOwned ? MarkerLook.NotOwned : estate.IsFullUpgrade ? MarkerLook.Elite : MarkerLook.Normal;
        UpdateNormalIcon(look);
        UpdateZoomedIcon(look);
    }

    private void UpdateNormalIcon(MarkerLook look)
    {
        m_Pin.Sprite = AssetCatalog.Picture(look.Pin);
        m_House.SetActive(look == MarkerLook.NotOwned);
        m_Crown.SetActive(look == MarkerLook.Elite);
        m_UpgradesLeft.Content = look == MarkerLook.Normal ? $"{Estate.Upgrades.Count - Estate.CountPurchasedUpgrades}" : "";
    }

    private void UpdateZoomedIcon(MarkerLook look)
    {
        m_ClosePicture.Picture = m_ArtPicture.Picture = new StageSprite(Estate.Picture, (Estate.Picture as DrawingSprite)?.Light ?? Look.Teal);
        m_CloseFrame.Fill = m_ArtFrame.Fill = look.Frame;
        m_CloseTip.Color = m_ArtTip.Color = look.Frame.To;
        m_StarsParent.SetActive(Estate.IsOwned);
        for (var i = 0; i < m_Stars.Length; i++) m_Stars[i].Color = i < Estate.CountPurchasedUpgrades ? Look.Gold : s_darkStar;
    }

    public void SetZoomedClose(bool isZoomed)
    {
        m_IsZoomedClose = isZoomed;
        Show();
    }

    public void ToggleArt(bool isEnabled)
    {
        IsArtShown = isEnabled;
        Show();
        if (isEnabled) m_Art.Appear();
    }

    public void OnClicked()
    {
        EventManagerWithContextClean.Trigger<OpenEstateInfoPanelSignal, EstateInfo>(Estate);
        m_ClickListener(this);
    }

    public void OnChangeCurrency(BigInteger balance)
    {
        m_Enough.SetActive(!Estate.IsOwned && balance >= Estate.Price);
        m_NotEnough.SetActive(!Estate.IsOwned && balance < Estate.Price);
    }

    private void Show()
    {
        m_Far.SetActive(!m_IsZoomedClose && !IsArtShown);
        m_Close.SetActive(m_IsZoomedClose && !IsArtShown);
        m_Art.SetActive(IsArtShown);
        m_Marks.SetActive(!IsArtShown);
        Node.SizeDelta = SizeOf(m_IsZoomedClose);
    }
}
