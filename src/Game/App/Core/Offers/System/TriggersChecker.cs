using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// Finds out whether an offer's rule holds.
public sealed class TriggersChecker(ITriggerController triggers)
{
    private const int DeepestRule = 100;

    public bool CheckOperands(OperandDto operandDto) => Check(operandDto, 1);

    private bool Check(OperandDto? rule, int depth)
    {
        if (depth > DeepestRule)
        {
            Log.Error(null, "Use simpler rules in json");
            return false;
        }
        if (rule?.Operands is not { } operands) return rule?.Key is { } trigger && triggers.HasTrigger(trigger);
        if (rule.Key is not ("and" or "or" or "not") || operands.Length == 0) return false;
        if (rule.Key == "not")
        {
            if (operands.Length > 1) Log.Error(null, "u have more than 1 operators for [not]. I've ignored others");
            return !Check(operands[0], depth + 1);
        }
        return rule.Key == "and" ? Array.TrueForAll(operands, operand => Check(operand, depth + 1)) : Array.Exists(operands, operand => Check(operand, depth + 1));
    }
}
