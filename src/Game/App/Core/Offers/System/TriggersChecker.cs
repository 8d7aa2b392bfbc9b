using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>Rules over what has happened decide when an offer comes.</summary>
public sealed class TriggersChecker(ITriggerController triggers)
{
    private const int DeepestRule = 100;

    /// <summary>Rules are read every second; what is wrong with them is said once.</summary>
    private readonly HashSet<string> m_Complaints = [];

    /// <summary>No rule always holds; one that cannot be read never does.</summary>
    public bool CheckOperands(OperandDto? rule) => rule == null || Holds(rule, 1);

    private bool Holds(OperandDto? rule, int depth)
    {
        if (rule == null) return false;
        if (depth > DeepestRule)
        {
            Complain("Use simpler rules in json");
            return false;
        }
        if (rule.Operands is not { } operands) return triggers.HasTrigger(rule.Key);
        if (operands.Length == 0) return false;
        if (rule.Key == "not" && operands.Length > 1) Complain("u have more than 1 operators for [not]. I've ignored others");
        return rule.Key switch
        {
            "and" => operands.All(operand => Holds(operand, depth + 1)),
            "or" => operands.Any(operand => Holds(operand, depth + 1)),
            "not" => !Holds(operands[0], depth + 1),
            _ => false,
        };
    }

    private void Complain(string text)
    {
        if (m_Complaints.Add(text)) Log.Error(null, text);
    }
}
