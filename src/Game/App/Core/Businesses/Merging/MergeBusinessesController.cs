using App.Core.Offers;

namespace App.Core.Businesses;

/// <summary>The merge screen among the categories: a card for each merger.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 160, typeof(ProxyWindowFeaturesController))]
public sealed class MergeBusinessesController : Component, IControlEntity
{
    [Inject] private List<IMergeBusinessController> m_MergeBusinessControllers = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private BusinessesController m_BusinessesController = null!;
    [Inject] private OfferSystemController m_Offers = null!;
    [FastWindow("ChooseMergeBusinessWindow")] private ChooseMergeBusinessWindow m_ChooseMergeBusinessWindow = null!;

    public OperationStatus Initing()
    {
        var view = m_AssetLoader.InstantiateSync<MergeBusinessesView>("MergeBusinessView", m_BusinessesController.MergeBusinessParent)!;
        m_ChooseMergeBusinessWindow.Init(name => m_BusinessesController.GetCategoryDto(name).Object ?? new());
        m_MergeBusinessControllers.RemoveAll(merger => !TryInit(merger));
        foreach (var merger in m_MergeBusinessControllers) merger.CreatePanel(view.GetTransform());
        m_EventManager.Subscribe<OpenMergeBusinessesSignal>(this, () =>
        {
            foreach (var merger in m_MergeBusinessControllers) merger.AfterOpen();
            view.SetIsMaxBusinesses(m_BusinessesController.IsMaxCount, m_BusinessesController.Capacity,
                m_Offers.SellsPlaces ? "merge/more_places" : m_Offers.WillSellPlaces ? "merge/places_to_come" : "merge/make_room");
        });
        return OperationStatus.Done;
    }

    /// <summary>A merger whose configuration is missing is no reason to go without the others.</summary>
    private bool TryInit(IMergeBusinessController merger)
    {
        try
        {
            merger.Init(m_ChooseMergeBusinessWindow);
            return true;
        }
        catch (InvalidDataException e)
        {
            Log.Error(this, e.Message);
            m_BusinessesController.Forget(merger);
            return false;
        }
    }
}

/// <summary>All mergers, one below the other.</summary>
public sealed class MergeBusinessesView : Component
{
    private readonly Node m_PanelsParent, m_Count;
    private readonly Text m_TitleText, m_CountText;

    public MergeBusinessesView() => Kit.Column(76,
        Kit.Row(24,
            Kit.Paragraph(out m_TitleText, Look.Label, align: TextAlign.Left).Wide(0).Grow(),
            Kit.Text(out m_CountText, Look.Heading.In(Look.Gold)).As(out m_Count)),
        Kit.Column(52).Named("Mergers").As(out m_PanelsParent)).Attach(this);

    public Node GetTransform() => m_PanelsParent;

    /// <summary>`remedy`: key of the text that says what helps when all places are taken.</summary>
    public void SetIsMaxBusinesses(bool isMaxCount, int capacity, string remedy)
    {
        m_TitleText.Content = isMaxCount ? $"{LocalizeStub.Localize("limit_reached")} {LocalizeStub.Localize(remedy)}" : LocalizeStub.Localize("merger_head");
        m_TitleText.Color = isMaxCount ? Look.Gold : Look.Dim;
        m_CountText.Content = $"{capacity}/{capacity}";
        m_Count.SetActive(isMaxCount);
    }
}
