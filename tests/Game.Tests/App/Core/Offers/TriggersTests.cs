using App.Core.Offers;
using Common.Data;
using Common.ZemtarLiveOps.OfferSystem;
using Driver;
using Newtonsoft.Json;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public sealed class TriggersTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public void Dispose() => m_game.Dispose();

    [Theory]
    [InlineData("{'key':'a'}", true)]
    [InlineData("{'key':'A'}", false)]
    [InlineData("{'key':'a','operands':[]}", false)]
    [InlineData("{'key':'and','operands':[{'key':'a'},{'key':'b'}]}", false)]
    [InlineData("{'key':'or','operands':[{'key':'b'},{'key':'a'}]}", true)]
    [InlineData("{'key':'not','operands':[{'key':'b'},{'key':'a'}]}", true)]
    [InlineData("{'key':'and','operands':[]}", false)]
    [InlineData("{'key':'and','operands':[{'key':'a'},null]}", false)]
    [InlineData("{'key':'xor','operands':[{'key':'a'}]}", false)]
    public void A_rule_holds_by_what_has_happened(string rule, bool holds) => Assert.Equal(holds, Check(rule));

    [Fact]
    public void A_rule_too_deep_to_be_meant_is_refused()
    {
        Assert.False(Check(Nested(99)));
        Assert.DoesNotContain(m_game.Errors, error => error.Contains("simpler rules"));
        Assert.False(Check(Nested(100)));
        Assert.Contains(m_game.Errors, error => error.Contains("simpler rules"));

        static string Nested(int nots) => string.Concat(Enumerable.Repeat("{'key':'not','operands':[", nots)) + "{'key':'a'}" + string.Concat(Enumerable.Repeat("]}", nots));
    }

    [Fact]
    public void What_has_happened_is_told_once_and_remembered()
    {
        m_game.Play();
        var (events, updates) = (m_game.Get<IEventManager>(), 0);
        events.Subscribe<UpdateOffersSignal>(this, () => updates++);
        events.TriggerEvent<AddOfferTriggerSignal, string>("rain");
        events.TriggerEvent<AddOfferTriggerSignal, string>("rain");
        events.TriggerEvent<RemoveOfferTriggerSignal, string>("snow");
        events.TriggerEvent<AddOfferTriggerSignal, string>("sun");
        events.TriggerEvent<RemoveOfferTriggerSignal, string>("sun");
        Assert.Equal(3, updates);
        m_game.Get<IDataManager>().SaveByExit();
        m_game.Restart();
        m_game.Play();
        var triggers = m_game.Get<IDataManager>().GetData<OffersData>().Triggers;
        Assert.Contains("rain", triggers);
        Assert.DoesNotContain("sun", triggers);
    }

    private static bool Check(string rule)
    {
        var triggers = new TriggerController(new OffersData(), null!);
        triggers.AddTrigger("a");
        return new TriggersChecker(triggers).CheckOperands(JsonConvert.DeserializeObject<OperandDto>(rule, new JsonSerializerSettings { MaxDepth = 500 })!);
    }
}
