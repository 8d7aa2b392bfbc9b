namespace Driver;

/// <summary>What the shop gives away he takes in his first minutes.</summary>
public sealed class ShopHabit(SimulatedPlayer player) : Habit(player)
{
    private const string Deed = "first packs of the shop";
    private const int Looked = 120;
    private static readonly int[] s_tickets = [10, 5, 2];

    public override void Tend()
    {
        if (!Player.IsCurious || Player.Played < Looked || Player.HasDone(Deed)) return;
        Do("ShopButton");
        foreach (var pack in s_tickets) Do($"Buy {pack}");
        Player.CloseWindows();
        Player.Note(Deed);
    }
}
