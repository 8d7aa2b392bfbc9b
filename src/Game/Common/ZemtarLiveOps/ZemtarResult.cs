namespace Common.ZemtarLiveOps;

public enum ZemtarReason { NotSet, Null, NotContain, ExceptionWhenDeserialize, NotJObject, AfterDeserializeNull, Success }

/// The answer for one live-ops entry, and why there is none.
public readonly record struct ZemtarResult<T>(T? Object, bool IsExist, ZemtarReason Reason);
