using Driver;

/// <summary>When the player met each thing for the first time, and how long nothing new had come by then.</summary>
internal static class Firsts
{
    public static void Tell(SimulatedPlayer player)
    {
        Console.WriteLine("New things, and the minutes since the one before");
        var last = 0.0;
        foreach (var deed in player.Deeds.Select(deed => deed with { What = Name(deed.What) }).Where(deed => deed.What != "").DistinctBy(deed => deed.What))
        {
            Console.WriteLine($"  {TimeSpan.FromSeconds(deed.At):mm\\:ss}  {(deed.At - last) / 60,5:0.0}  {deed.What}");
            last = deed.At;
        }
        var silence = (player.Played - last) / 60;
        Console.WriteLine($"         {silence,5:0.0}  until the end\n");

        string Name(string deed) => deed.Split(' ') switch
        {
            ["level", _, "opens", ..] or ["business", ..] or ["first", ..] or ["heist"] => deed,
            ["estate", .., var country] => $"a home in {country}",
            ["building", ..] => "something built on it",
            ["selling", "jewels"] => "a jewel sold",
            ["a", "car", ..] => deed,
            ["a", ..] => "a jewel begun",
            ["place", _, "for", "the", "CarRental"] => "one more place for it",
            [_, _, "for", "the", "CarRental"] => "a car to let",
            ["Diamonds" or "Gold", ..] => "ore for the mine",
            ["offer", var offer] => offer is "income" or "autoclicker" or "instant_income" ? $"break for {offer}" : "",
            _ => "",
        };
    }
}
