namespace MasterFSM;

public interface IMethodInitLauncher
{
    void InvokeInitMethods(IControlEntity entity);
}

/// Starts one controller by itself, all steps in a row.
public sealed class ImplementMethodInitLauncher : IMethodInitLauncher
{
    public void InvokeInitMethods(IControlEntity entity)
    {
        entity.PreInit();
        entity.Initing();
        entity.PostInit();
    }
}
