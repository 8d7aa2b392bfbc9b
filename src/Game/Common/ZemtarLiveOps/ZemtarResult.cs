namespace Common.ZemtarLiveOps;

public enum ZemtarReason { NotSet, Null, NotContain, ExceptionWhenDeserialize, NotJObject, AfterDeserializeNull, Success }

/// <summary>The answer for one live-ops entry, and why there is none.</summary>
public readonly record struct ZemtarResult<T>(T? Object, bool IsExist, ZemtarReason Reason);
