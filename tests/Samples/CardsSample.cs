using Common.Spawner;
using Common.Utils;
using Engine;
using Utils;

namespace Samples;

/// <summary>Nine cards on a table.</summary>
public sealed class CardsSample() : Sample("Cards come out of a pool and go back there. What the player will choose can be handed around before he has chosen.")
{
    protected override void OnCreated()
    {
        var deck = Enumerable.Range(1, 9).ToList();
        CollectionUtils.Shuffle(deck);
        var table = new int[3, 3];
        foreach (var (place, number) in deck.Index()) table[place / 3, place % 3] = number;
        Say($"the upper row is {string.Join(", ", table.GetRow(0))}, the left column {string.Join(", ", table.GetColumn(0))}");

        var room = Stage.Add(Kit.Row(20).Fills());
        var pool = new Pool<Card>(() => new Card(), room, capacity: 2);
        var choice = new Wait<Pair<string, int>?>(null, false, chosen => Say($"{chosen!.Key} has taken {chosen.Value}"));
        foreach (var number in table.GetRow(0))
        {
            var card = pool.GetNext();
            card.Show(number);
            card.ReturnInPool = () => pool.Return(card);
            card.Node.AddClickCallback(() => Take(card));
        }
        Say($"three cards are on the table, {pool.Count} rest");
        CallLater(() => Take(room.GetInChildren<Card>(includeInactive: false)!), 2);

        void Take(Card card)
        {
            if (choice.IsCompleted) return;
            choice.Complete(new("Ada", card.Number));
            // Whoever destroys it need not know where it came from.
            ObjectDestroyer.Destroy(card.Node);
            Say($"{pool.Count} rests");
        }
    }

    private sealed class Card : Component, IPoolReturner
    {
        private readonly Text m_text;

        public Card() => Kit.Frame(Look.CardFill, 20, catchesTaps: true)
            .Sized(200, 300)
            .Holding(Kit.Text(out m_text, Look.Title, align: TextAlign.Center).Fills())
            .Attach(this);

        public Action? ReturnInPool { get; set; }
        public int Number { get; private set; }
        public void Show(int number) => m_text.Content = $"{Number = number}";
    }
}
