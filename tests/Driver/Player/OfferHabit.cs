namespace Driver;

/// He takes what is free when it is put before him.
public sealed class OfferHabit(SimulatedPlayer player) : Habit(player)
{
    private static readonly string[] s_popups = ["SpecialOfferPopup", "ExpansionWindow"];

    public override void Tend()
    {
        foreach (var popup in s_popups)
        {
            if (!Player.Sees(popup)) continue;
            Do("Buy", "Add");
            Player.CloseWindows();
        }
    }
}
