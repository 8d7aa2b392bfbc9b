using Newtonsoft.Json;

namespace Common.ZemtarLiveOps.OfferSystem;

/// <summary>"OffersConfig": every offer, in the maker's order.</summary>
public sealed class OffersDto
{
    [JsonProperty("offers")] private OfferDto[]? m_Offers = null;
    public OfferDto[]? Offers => m_Offers;
}

public sealed class OfferDto
{
    [JsonProperty("is_enabled")] private bool m_IsEnabled = false;
    [JsonProperty("inapp")] private InappDto? m_InappDto = null;
    [JsonProperty("offer_id")] private string? m_OfferId = null;
    [JsonProperty("title_key")] private string? m_TitleKey = null;
    [JsonProperty("description_key")] private string? m_DescriptionKey = null;
    [JsonProperty("priority")] private int m_Priority = 0;
    [JsonProperty("duration")] private long m_Duration = 0;
    [JsonProperty("cooldown")] private long m_Cooldown = 0;
    [JsonProperty("icon_name")] private string? m_IconName = null;
    [JsonProperty("reward_text_key")] private string? m_RewardTextKey = null;
    [JsonProperty("cost")] private int m_Cost = 0;
    [JsonProperty("discount")] private int m_Discount = 0;
    [JsonProperty("original_cost")] private int m_OriginalCost = 0;
    [JsonProperty("rewards")] private RewardDto[]? m_Rewards = null;
    [JsonProperty("triggers")] private OperandDto? m_OperandDto = null;

    public bool IsEnabled => m_IsEnabled;
    public InappDto? InappDto => m_InappDto;
    public string? OfferId => m_OfferId;
    public string? TitleKey => m_TitleKey;
    public string? DescriptionKey => m_DescriptionKey;
    public int Priority => m_Priority;
    /// <summary>Seconds on sale.</summary>
    public long Duration => m_Duration;
    /// <summary>Seconds before it may come again.</summary>
    public long Cooldown => m_Cooldown;
    public string? IconName => m_IconName;
    public string? RewardTextKey => m_RewardTextKey;
    /// <summary>The id of a price in "MoneyRefs".</summary>
    public int Cost => m_Cost;
    public int Discount => m_Discount;
    public int OriginalCost => m_OriginalCost;
    public RewardDto[]? Rewards => m_Rewards;
    public OperandDto? OperandDto => m_OperandDto;
}

/// <summary>The store's product; with its type it makes the product's key.</summary>
public sealed class InappDto
{
    [JsonProperty("id")] private int m_Id = 0;
    [JsonProperty("type")] private string m_Type = "";

    public int Id => m_Id;
    public string Type => m_Type;
}

/// <summary>One thing that a purchase gives.</summary>
public interface IRewardModel
{
    string Item { get; }
    int Count { get; }
    string Info { get; }
}

public sealed class RewardDto : IRewardModel
{
    [JsonProperty("item")] private string m_Item = "";
    [JsonProperty("info")] private string m_Info = "";
    [JsonProperty("count")] private int m_Count = 0;

    public string Item => m_Item;
    public string Info => m_Info;
    public int Count => m_Count;
}

/// <summary>The rule by which an offer comes: the name of a trigger, or "and", "or" or "not" over its operands.</summary>
public sealed class OperandDto
{
    [JsonProperty("key")] private string m_Key = "";
    [JsonProperty("operands")] private OperandDto[]? m_Operands = null;

    public string Key => m_Key;
    /// <summary>None, not an empty list, on a trigger.</summary>
    public OperandDto[]? Operands => m_Operands;
}
