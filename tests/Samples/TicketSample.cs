using App.Core.SkipIt;
using Common.Advertisement;
using Engine;
using ResourceManager;

namespace Samples;

/// <summary>A baker who wants to know whether one of his few tickets may pay.</summary>
public sealed class TicketSample() : GameSample("What costs a ticket can ask first. Whoever closes the question has not answered it.")
{
    protected override void OnCreated()
    {
        var question = new SkipItUsePanel();
        Node.Add(question.Node);
        Ask();
        CallLater(() => Press("Yes"), 1);
        CallLater(Ask, 2);
        CallLater(() => Press("No"), 3);
        CallLater(Ask, 4);
        CallLater(() => Press("Close"), 5);

        void Ask() => question.ShowPanel(
            new Prize(AssetCatalog.Picture("rocket"), "A faster oven"),
            isWanted => Say(isWanted ? "a ticket, please" : "not now"));
        void Press(string button) => question.Node.GetAllInChildren<Button>().First(found => found.Name == button).Press();
    }
}
