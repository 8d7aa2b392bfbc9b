namespace Driver;

/// <summary>What the shop gives away he takes in his first minutes.</summary>
public sealed class ShopHabit(SimulatedPlayer player) : Habit(player)
{
    private const string Deed = "first packs of the shop";
    private const int Looked = 120;

    public override void Tend()
    {
        if (!Player.IsCurious || Player.Played < Looked || Player.HasDone(Deed)) return;
        Do("ShopButton");
        // Somebody may have played here before.
        if (Player.Sees("Buy 10")) Do("Buy 10");
        Player.Wait(2);
        Player.CloseWindows();
        Player.Note(Deed);
    }
}
