using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.SkipIt;
using App.Core.TopPush;
using App.Core.UI;

namespace App.Core.Cards;

/// <summary>The player's bank card, and those to be won: by breaks or tickets, by a balance, in an offer.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 991, typeof(ProxyWindowFeaturesController))]
public sealed class CardsController : Component, IControlEntity, ICardManager, IProfileNewAlertContainer
{
    /// <summary>Characters of the name on the card.</summary>
    public const int MaxCardNameLength = 21;
    private const string AdPlace = "card_skin";

    [Inject] private ICardHolder m_CardHolder = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private PaidShortcut m_Shortcut = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private SkipItCurrencyController m_SkipItCurrencyController = null!;
    [FastWindow("CardsShopWindow", onClosed: nameof(SeeAll))] private CardsShopWindow m_CardsShopWindow = null!;
    [FastWindow("RenameCardPopup")] private RenameCardPopup m_RenamePopup = null!;

    private readonly Dictionary<int, ICard> m_Cards = [];
    private readonly Dictionary<string, OfferCardDecorator> m_OfferCards = [];
    private CardsData m_Data = null!;
    private CardsDto m_Dto = new();
    private CardStateResolver m_StateResolver = null!;
    private NewAlertController m_NewAlertController = null!;
    private MainCardView m_MainCardView = null!;

    // ---- what others ask

    public Result<ICard> GetCardById(int cardId) => new(m_Cards.GetValueOrDefault(cardId), m_Cards.ContainsKey(cardId));
    public Result<ICard> GetOfferCardByName(string offerName) => new(m_OfferCards.GetValueOrDefault(offerName), m_OfferCards.ContainsKey(offerName));
    public string AlertName => CardsConstants.FeatureName;
    public bool GetNewAlertStatus() => m_NewAlertController.GetNewAlertStatuses();
    public void UpdateCardViews()
    {
        m_CardsShopWindow.UpdateView();
        m_CardsShopWindow.SetActiveOfferContainer(m_OfferCards.Values.Any(card => !card.GetCardData().IsHidden));
    }

    // ---- start

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<SpriteAtlas>(CardsConstants.AtlasKey);
        foreach (var view in new[] { nameof(OfferCardView), nameof(AdsCardView), nameof(ProgressCardView) })
            m_AssetLoader.RequestToLoadAddressableAsset<Template>(view);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadConfig<CardsDto>(CardsConstants.CardsConfigKey, out var dto)) m_Dto = dto;
        LoadData();
        InitProgress();
        m_StateResolver = new CardStateResolver(m_Data);
        foreach (var card in GetCards()) m_Cards[card.GetID()] = card;
        // An offer shows its card while it runs.
        foreach (var card in m_OfferCards.Values.Where(card => !card.GetCardData().IsAvailable)) card.GetCardData().Hide();
        InitViews();
        CreateNewAlertController();
        OnSoftCurrencyChanged(m_SoftCurrencyController.Value);
        OnSkipItCurrencyChanged(m_SkipItCurrencyController.Value);

        m_EventManager.Subscribe<OpenCardsListSignal>(this, OpenCardsList);
        m_EventManager.Subscribe<OpenRenameCardPopupSignal>(this, OpenRenamePopup);
        m_EventManager.Subscribe<UseCardAsMainSignal, ICard>(this, UseCardAsMain);
        m_EventManager.Subscribe<RewardCardButtonSignal, ICard>(this, OnRewardCardClick);
        m_EventManager.Subscribe<UnlockCardSignal, int>(this, UnlockCard);
        m_EventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, OnSoftCurrencyChanged);
        m_EventManager.Subscribe<ChangeSkipItCurrencySignal, BigInteger>(this, OnSkipItCurrencyChanged);
        return OperationStatus.Done;
    }

    private void LoadData()
    {
        m_Data = m_DataManager.GetData<CardsData>();
        if (m_Data.WasCreatedJustNow) (m_Data.WasCreatedJustNow, m_Data.CurrentCard) = (false, m_Dto.CurrentCardIndex);
        foreach (var card in m_Dto.Cards) m_Data.Cards.TryAdd(card.Id, new CardData());
    }

    /// <summary>Opens what was bought, and counts what each card still asks for.</summary>
    private void InitProgress()
    {
        foreach (var card in m_Dto.Cards)
        {
            var saved = m_Data.Cards[card.Id];
            saved.IsAvailable |= saved.IsPurchased;
            if (!saved.IsAvailable && card.RewardModule != null)
                m_Data.RewardCountMap[card.Id] = Math.Min(m_Data.RewardCountMap.GetValueOrDefault(card.Id, int.MaxValue), card.RewardModule.AdAmount);
        }
    }

    /// <summary>Cards in the order of the list: of offers, for breaks, for a balance.</summary>
    private ICard[] GetCards()
    {
        var atlas = m_AssetLoader.LoadSync<SpriteAtlas>(CardsConstants.AtlasKey).Object;
        return [.. m_Dto.Cards.Select(Make)
            .OfType<ICard>()
            .OrderBy(card => card switch { OfferCardDecorator => 0, AdsCardDecorator => 1, _ => 2 })
            .ThenBy(card => card.GetID())];

        ICard? Make(CardDto dto)
        {
            var (data, sprite) = (m_Data.Cards[dto.Id], atlas?.GetSprite(dto.Icon));
            if (dto.RewardModule != null) return new AdsCardDecorator(dto, data, sprite);
            if (dto.ProgressModule != null) return new ProgressCardDecorator(dto, data, sprite);
            return dto.OfferModule == null ? null : m_OfferCards[dto.OfferModule.OfferName] = new OfferCardDecorator(dto, data, sprite);
        }
    }

    private void InitViews()
    {
        m_MainCardView = m_CardHolder.PlayerCard;
        UpdateMainCard();
        m_RenamePopup.Init(OnNameSelected);
        CreateCards();
    }

    /// <summary>A view for each card in the list.</summary>
    private void CreateCards()
    {
        var factory = new CardsViewFactory(m_AssetLoader, m_CardsShopWindow.OfferCardsParent, m_CardsShopWindow.SimpleCardsParent, m_StateResolver);
        var views = new Dictionary<int, ICardView>();
        foreach (var card in m_Cards.Values)
        {
            if (factory.CreateCardView(card, m_Data.RewardCountMap) is not { IsExist: true } made) continue;
            card.SetCardView(made.Object);
            views[card.GetID()] = made.Object;
        }
        m_CardsShopWindow.AddCardMaps(views);
        UpdateCardViews();
    }

    private void CreateNewAlertController()
    {
        var alerts = new Dictionary<string, INewAlertDataController>();
        foreach (var card in m_Cards.Values.Where(card => card.GetID() != m_Dto.CurrentCardIndex))
        {
            INewAlertCondition? condition = card switch
            {
                ProgressCardDecorator progress => new NewAlertSoftCurrencyCondition(m_SoftCurrencyController, progress.GetTargetBalance()),
                OfferCardDecorator => new NewAlertBoolCondition(new NewAlertBoolConditionContainer()),
                _ => null,
            };
            if (condition == null || card.GetCardView() is not { } view) continue;
            var alert = new NewAlertDataController(card.GetCardData().NewAlertData ??= new NewAlertData(), condition, 1);
            alert.AddBadges([view.AlertBadge]);
            alerts[$"{card.GetID()}"] = alert;
        }
        m_NewAlertController = new NewAlertController(alerts);
        m_NewAlertController.Init();
    }

    // ---- the player's own card

    private void UpdateMainCard()
    {
        // The first card stands in for one that the game does not know.
        if ((m_Cards.GetValueOrDefault(m_Data.CurrentCard) ?? m_Cards.GetValueOrDefault(m_Dto.CurrentCardIndex)) is not { } card) return;
        m_MainCardView.SetCard(card);
        m_MainCardView.PlayerName = m_Data.CardName == "" ? card.GetCardType() : m_Data.CardName;
    }

    private void UseCardAsMain(ICard card)
    {
        m_Data.CurrentCard = card.GetID();
        UpdateMainCard();
        UpdateCardViews();
        m_NewAlertController.SetAlertStatusOnClick($"{card.GetID()}");
        m_EventManager.TriggerEvent<UpdateProfileNewAlertStatusSignal>();
    }

    private void OpenRenamePopup()
    {
        m_RenamePopup.UpdateCardName(m_Data.CardName);
        m_RenamePopup.Open();
    }

    private void OnNameSelected(string name)
    {
        m_RenamePopup.Close();
        if (name.Length > MaxCardNameLength) return;
        m_Data.CardName = name;
        UpdateMainCard();
    }

    // ---- the list

    private void OpenCardsList()
    {
        m_CardsShopWindow.Open();
        m_EventManager.TriggerEvent<UpdateProfileNewAlertStatusSignal>();
    }

    private void SeeAll()
    {
        foreach (var id in m_Cards.Keys) m_NewAlertController.SetAlertStatusOnClick($"{id}");
        m_EventManager.TriggerEvent<UpdateProfileNewAlertStatusSignal>();
    }

    // ---- winning cards

    private void OnRewardCardClick(ICard card)
    {
        if (card is AdsCardDecorator rewarded && m_StateResolver.GetState(card) == CardStates.Locked)
            m_Shortcut.Take(
                AdPlace,
                $"card_{rewarded.GetAmount()}",
                new(card.GetSprite(), TranslationManager.TranslateRaw("card/head", CardsConstants.LocalizationKey)),
                () => OpenRewardCard(card));
    }

    private void OpenRewardCard(ICard card)
    {
        // A video may end after the card was won.
        if (card.GetCardData().IsAvailable) return;
        var left = m_Data.RewardCountMap[card.GetID()] = m_Data.RewardCountMap.GetValueOrDefault(card.GetID()) - 1;
        if (left <= 0) UnlockCard(card.GetID());
        else UpdateCardViews();
    }

    private void OnSoftCurrencyChanged(BigInteger balance)
    {
        ICard? last = null;
        foreach (var card in m_Cards.Values.OfType<ProgressCardDecorator>())
        {
            if (card.GetCardData().IsAvailable || balance < card.GetTargetBalance()) continue;
            UnlockCard(card.GetID());
            last = card;
        }
        if (last != null)
            m_EventManager.TriggerEvent<ShowTopPushPanelSignal, TopPushPanelConfig>(
                new TopPushPanelConfig(TranslationManager.TranslateRaw("card/head", CardsConstants.LocalizationKey),
                TranslationManager.Format("card/available", CardsConstants.LocalizationKey, last.GetCardType()),
                AssetCatalog.Picture(CardsConstants.PushIconKey), OpenCardsList).SetDescriptionColor(Look.Green));
    }

    private void UnlockCard(int id)
    {
        if (!m_Data.Cards.TryGetValue(id, out var data)) return;
        (data.IsAvailable, data.IsHidden) = (true, false);
        if (m_Cards.GetValueOrDefault(id) is OfferCardDecorator)
        {
            data.IsPurchased = true;
            if (m_NewAlertController.GetNewAlertDataController($"{id}") is { IsExist: true, Object.Condition: NewAlertBoolCondition condition })
                condition.Container.SetConditionStatus(true);
            m_EventManager.TriggerEvent<UpdateProfileNewAlertStatusSignal>();
        }
        UpdateCardViews();
        if (m_Cards.GetValueOrDefault(id)?.GetCardView() is CardView { Node.ActiveInHierarchy: true } view) Celebration.Large(view.Node);
    }

    private void OnSkipItCurrencyChanged(BigInteger count) => m_CardsShopWindow.UpdateSkipItStatus(count > 0);
}
