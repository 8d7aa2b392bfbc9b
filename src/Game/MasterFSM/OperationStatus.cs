namespace MasterFSM;

/// <summary>What a controller answers to a step of the start-up.</summary>
public readonly record struct OperationStatus(bool IsSuccess, bool IsAsync, bool MustBeRestarted)
{
    public static OperationStatus Done { get; } = new(Operation.Success, Operation.NotAsync, false);
}

/// <summary>Names for the values of an `OperationStatus`.</summary>
public static class Operation
{
    public static readonly bool Success = true;
    public static readonly bool Failed = false;
    public static readonly bool Async = true;
    public static readonly bool NotAsync = false;
}
