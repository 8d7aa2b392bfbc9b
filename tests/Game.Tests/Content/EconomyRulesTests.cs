using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

/// <summary>What must stay true when a number of the game changes. A rule holds for every configuration that has such members.</summary>
public sealed class EconomyRulesTests
{
    private static readonly string[] s_moneyMembers = ["price", "cost", "payment", "salary", "income", "profit"];
    /// <summary>Given away, or never asked for.</summary>
    private static readonly string[] s_free = ["BasketballClubDto", "ShopConfig"];
    /// <summary>Kept as 32-bit floats, which have about seven digits.</summary>
    private static readonly string[] s_floats = ["ClickerConfig", "RentalCarsDto", "BoatsDto", "JewelryResources"];

    private readonly List<string> m_faults = [];

    private static IEnumerable<(string Name, JToken Content)> All => ShippedContent.Configurations;

    [Fact]
    public void Nothing_costs_or_pays_nothing()
    {
        foreach (var (name, content) in All.Where(file => !s_free.Contains(file.Name)))
            foreach (var member in content.Members().Where(IsMoney))
                Check((double)member.Value > 0, $"{name}: {member.Path} is {member.Value}");
        NoFaults();
    }

    [Fact]
    public void Money_arrives_to_the_cent()
    {
        foreach (var (name, content) in All.Where(file => s_floats.Contains(file.Name)))
            foreach (var member in content.Members().Where(IsMoney))
                Check(
                    new BigInteger((float)member.Value * 100f) == new BigInteger((decimal)member.Value * 100m),
                    $"{name}: {member.Path} has more digits than are kept");

        // The regular payment is cut to whole cents a second, also with half as much again.
        foreach (var (name, content) in All)
            foreach (var member in content.Members().Where(member => member.Name is "start_profit"
                || member.Name is "profit" && member.Parent!["capitalization"] != null
                || member.Name is "income" && member.Parent!["lifetime"] != null))
                Check((decimal)member.Value % 72 == 0, $"{name}: {member.Path} is no multiple of 72");
        NoFaults();
    }

    [Fact]
    public void A_business_is_never_worth_more_than_was_paid_for_it()
    {
        var prices = ShippedContent.Configuration("BusinessesDto")?["businesses"]?.ToDictionary(
            business => (string)business["name"]!,
            business => (decimal)business["price"]!) ?? [];
        foreach (var (name, content) in All)
            foreach (var levels in content.Members()
                .Select(member => member.Value)
                .OfType<JArray>()
                .Where(list => (list.First as JObject)?["capitalization"] != null))
            {
                var paid = prices.GetValueOrDefault(name);
                foreach (var level in levels)
                {
                    Check((decimal)level["capitalization"]! == paid, $"{name}: {level.Path} is worth {level["capitalization"]}, and {paid} were paid");
                    Check((decimal)level["upgrade_time"]! > 0, $"{name}: {level.Path} takes no time");
                    Check(level.Next == null || Gain(level.Next) > Gain(level) / 2, $"{name}: the level after {level.Path} brings too little more");
                    paid += (decimal)level["upgrade_price"]!;
                }
            }

        foreach (var (name, content) in All)
            foreach (var price in content.Members().Where(member => member.Name == "upgrade_price" && member.Parent!.Next != null))
                Check((decimal)price.Value <= (decimal)price.Parent!.Next!["upgrade_price"]!, $"{name}: {price.Path} is more than the next level costs");
        foreach (var (name, content) in All)
            foreach (var member in content.Members().Where(member => member.Name is "sell_percent" or "sell_for_ads_percent" or "tax_percent"))
                Check((int)member.Value is > 0 and < 100, $"{name}: {member.Path} is {member.Value}");
        foreach (var (merge, business) in new[]
        {
            ("MergeMarketplaceConfig", "marketplace"),
            ("MergeVentureInvestorJson", "venture_investor"),
            ("MergeMarsColonizationConfig", "mars_colonization")
        })
            if (ShippedContent.Configuration(merge) is { } content)
                Check((decimal)content["price"]! == prices[business], $"{merge} has another price than {business}");
        // The rules give the jewelry house this value, whatever it costs.
        Check(prices.GetValueOrDefault("jewelry_house", 35_400) == 35_400, "the jewelry house is worth 35,400");
        NoFaults();

        static decimal Gain(JToken level) => (decimal)level["profit"]! - (decimal)(level.Previous ?? level)["profit"]!;
    }

    [Fact]
    public void A_vehicle_earns_more_than_it_costs()
    {
        foreach (var (name, content) in All)
            foreach (var lifetime in content.Members().Where(member => member.Name == "lifetime"))
            {
                var vehicle = lifetime.Parent!;
                Check((double)vehicle["income"]! * (double)lifetime.Value / 3600 > (double)vehicle["price"]!,
                    $"{name}: {vehicle["name"]} is worn out before it is paid back");
                Check((long)vehicle["durability"]! > 0, $"{name}: {vehicle["name"]} cannot drive");
                Check(vehicle.Parent!.Count(
                    other => (string)other["name"]! == (string)vehicle["name"]!) == 1, $"{name}: there are two called {vehicle["name"]}");
            }
        // The mergers ask for one of each.
        Check(ShippedContent.Configuration("BoatsDto")!["boats"]!.Select(boat => (string)boat["type"]!).Distinct().Order().SequenceEqual(
            Enumerable.Range(1, 5).Select(type => $"shipping/tip{type}")), "a type of ship is missing");
        NoFaults();
    }

    [Fact]
    public void A_new_club_finds_sponsors_and_a_league_of_its_own()
    {
        static JToken[] List(string name, string member) => [.. ShippedContent.Configuration(name)![member]!];
        var (first, market, leagues) =
            (List("BasketballClubDto", "start_players"), List("BasketballClubPlayersDto", "players"), List("BasketballLeaguesDto", "leagues"));
        var mean = first.Average(player => (int)player["rating"]!);
        foreach (var player in first.Concat(market))
            Check((int)player["rating"]! < 100
                && first.Concat(market).Count(other => (int)other["id"]! == (int)player["id"]!) == 1, $"{player["name"]} is too good, or has another's number");
        // Else he would buy a club to sell its players.
        var price = (decimal)List("BusinessesDto", "businesses").First(business => (string)business["name"]! == "basketball_club")["price"]!;
        Check(first.Sum(player => (decimal)player["price"]!) < price / 2, "the first players are worth more than the club");
        Check(List("BasketballClubContractsDto", "contracts").Count(sponsor => (int)sponsor["min_rating"]! <= mean)
            >= (int)ShippedContent.Configuration("BasketballClubContractsDto")!["max_contracts_count"]!, "a new club finds too few sponsors");

        Check(List("BasketballClubsDto", "clubs").Distinct().Count() > 6, "there are too few rivals");
        for (var i = 0; i < leagues.Length; i++)
        {
            var league = leagues[i];
            decimal Prize(string place) => (decimal)league[place + "_place_prize"]!;
            Check((int)league["min_rating"]! == (i == 0 ? 50 : (int)leagues[i - 1]["max_rating"]!) && (int)league["max_rating"]! > (int)league["min_rating"]!,
                $"{league["name"]} leaves a gap");
            Check(i == 0 == (int)league["min_rating"]! <= mean, $"{league["name"]} is for others");
            // The sum of all prizes would be read as what the winner gets.
            Check((decimal)league["prize_fund"]! == Prize("1"), $"{league["name"]} promises another prize than the winner's");
            Check(
                ShippedContent.Configuration("BasketballExtraPoints")!["player_extra_points"]![(string)league["name"]!] != null,
                $"{league["name"]} has no extra points");
        }
        NoFaults();
    }

    [Fact]
    public void Raids_leave_room_between_them_and_a_heist_can_be_won_twice()
    {
        var (raids, heist) = (ShippedContent.Configuration("Raid Config")!, ShippedContent.Configuration("RaidConfigJson")!);
        Check((int)raids["raid_min_interval"]! is > 0 and var min && min <= (int)raids["raid_max_interval"]!, "raids have no time to come");
        Check((double)raids["min_fine_coefficient"]! <= (double)raids["max_fine_coefficient"]!, "the smallest fine is larger than the largest");
        var blocks = heist["rewards"]!.Select(reward => (int)reward["blocks"]!).ToArray();
        Check(blocks.Sum() == (int)heist["total_cells"]! && blocks.Sum() % 3 == 0, "the safes fill no rows of three");
        Check(blocks.Count(count => count >= (int)heist["required_for_win"]!) >= 2, "there is no second chance");
        Check(heist["rewards"]!.All(
            reward => (int)reward["min_percent"]! is > -100 and var least && least <= (int)reward["max_percent"]!), "a heist pays nothing");
        NoFaults();
    }

    /// <summary>Any number of them can be made at once.</summary>
    [Fact]
    public void No_jewel_outdoes_what_money_could_buy()
    {
        var prices = ShippedContent.Configuration("JewelryResources")!["resources"]!.ToDictionary(gem => (string)gem["key"]!, gem => (double)gem["price"]!);
        foreach (var jewel in ShippedContent.Configuration("jewelry_house")!["projects"]!)
        {
            var cost = ((JObject)jewel["resources"]!).Properties().Sum(need => prices[need.Name] * (double)need.Value);
            var (gain, hours) = ((double)jewel["profit"]! - cost, (double)jewel["time"]! / 3600);
            // Any number can be made at once, and one tap repeats ten: the more a tap sets going, the slower it must grow.
            var most = cost < 50_000 ? 2 * cost * hours : cost < 10_000_000 ? cost * hours : cost * hours * 0.15 / 24;
            Check(gain > 0 && gain < most, $"a {jewel["name"]} for {cost} gains {gain} in {hours} hours");
        }
        NoFaults();
    }

    [Fact]
    public void Every_clicker_level_pays_more_and_costs_more()
    {
        var levels = ShippedContent.Configuration("ClickerConfig")!["levels"]!.ToArray();
        for (var i = 0; i < levels.Length; i++)
        {
            var (level, before) = (levels[i], i == 0 ? null : levels[i - 1]);
            Check((int)level["level"]! == i + 1, $"level {i + 1} calls itself {level["level"]}");
            foreach (var kind in new[] { "payments", "ad_payments" })
            {
                var (least, most) = ((decimal)level[kind]!["min_payment"]!, (decimal)level[kind]!["max_payment"]!);
                Check(least % 0.25m == 0 && least < most && least > ((decimal?)before?[kind]!["min_payment"] ?? 0),
                    $"level {i + 1}: {kind} from {least} to {most}");
            }
            Check((decimal)level["ad_payments"]!["min_payment"]! > (decimal)level["payments"]!["min_payment"]!, $"level {i + 1}: the boost brings nothing");
            Check((decimal)level["upgrade_price"]! > ((decimal?)before?["upgrade_price"] ?? 0), $"level {i + 1} costs no more than the one before");
        }
        NoFaults();
    }

    /// <summary>Sums are filled in by the game; these words are not.</summary>
    [Fact]
    public void What_a_description_says_in_words_is_true()
    {
        var prices = ShippedContent.Configuration("JewelryResources")!["resources"]!.ToDictionary(gem => (string)gem["key"]!, gem => (decimal)gem["price"]!);
        var jewel = ShippedContent.Configuration("jewelry_house")!["projects"]!.Last!;
        Check((decimal)jewel["profit"]! - ((JObject)jewel["resources"]!).Properties().Sum(need => prices[need.Name] * (decimal)need.Value) >= 2_000_000,
            "the last piece of jewelry does not bring millions");
        Check((int)ShippedContent.Configuration("BasketballClubContractsDto")!["max_contracts_count"]! == 3, "a club has not three sponsors");
        Check((int)ShippedContent.Configuration("CinemaProjectsConfig")!["projects"]!.Last!["novice_time"]! <= 86400, "the last film takes more than a day");
        NoFaults();
    }

    /// <summary>A car says how long it stays: an hour for 100 km.</summary>
    [Fact]
    public void What_wears_out_says_when()
    {
        foreach (var car in ShippedContent.Configuration("RentalCarsDto")!["cars"]!)
            Check((int)car["durability"]! * 36 == (int)car["lifetime"]!, $"{car["name"]} drives {car["durability"]} km in {car["lifetime"]} seconds");
        Says("ships/lasts", $": {(int)ShippedContent.Configuration("BoatsDto")!["boats"]![0]!["lifetime"]! / 3600} ");
        NoFaults();
    }

    /// <summary>What is built on an estate raises its rent as it raises its price.</summary>
    [Fact]
    public void An_addition_to_an_estate_says_what_it_brings()
    {
        foreach (var upgrade in ShippedContent.Configuration("EstateDtoJson")!["upgrades"]!)
            Says((string)upgrade["description"]!, $" +{100 / (int)upgrade["coefficient"]!}%");
        NoFaults();
    }

    /// <summary>The first steps and a hint name the levels that bring more places.</summary>
    [Fact]
    public void More_places_come_on_the_level_that_was_named()
    {
        var choice = (int)ShippedContent.Configuration("ChoiceOfThreeOfferConfig")!["required_clicker_level"]!;
        var quests = ShippedContent.Configuration("QuestsConfig")!["quests"]!;
        var offers = ShippedContent.Configuration("OffersConfig")!["offers"]!;
        string TriggerOf(string offer) => (string)offers.Single(one => (string)one["offer_id"]! == offer)["triggers"]!["key"]!;
        int[] named = [.. quests.Where(quest => (string)quest["description"]! == "quest/places").Select(quest => (int)quest["target_value"]!)];
        Check(named is [var first, var second] && first == choice && TriggerOf("increase_by_10") == $"clicker_upgrade_to_level_{second}",
            $"the choice of three or the expansion comes on another level than {string.Join(" and ", named)}");
        Check(!named.Any(level => TriggerOf("simplicity_offer") == $"clicker_upgrade_to_level_{level}"), "the special offers come together with other ones");
        Says("tutor/places", $" {choice} ");
        Says("tutor/more_places", $" {named[^1]} ");
        NoFaults();
    }

    [Fact]
    public void Prizes_of_raids_climb_with_the_income_from_the_one_that_was_named()
    {
        var heist = ShippedContent.Configuration("RaidConfigJson")!;
        var from = (decimal)heist["min_income_threshold"]!;
        Check(from == (decimal)heist["default_income"]!, "prizes jump when the income reaches what was named");
        Says("info/RaidsAttack/3", $"$ {from.ToString("N0", CultureInfo.InvariantCulture).Replace(',', ' ')} ");
        NoFaults();
    }

    private void Says(string key, string what)
    {
        foreach (var text in ShippedContent.TextsOf(key)) Check(text.Contains(what, StringComparison.Ordinal), $"{key} does not say{what}: {text}");
    }

    private static bool IsMoney(JProperty member) => member.Value.Type is JTokenType.Integer or JTokenType.Float && s_moneyMembers.Any(member.Name.Contains);

    private void Check(bool isRight, string fault)
    {
        if (!isRight) m_faults.Add(fault);
    }

    private void NoFaults() => Assert.True(m_faults.Count == 0, string.Join("\n", m_faults));
}
