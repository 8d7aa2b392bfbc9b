namespace MasterFSM;

public interface IMethodInitLauncher
{
    void InvokeInitMethods(IControlEntity entity);
}

/// <summary>Starts one controller by itself, all steps in a row.</summary>
public sealed class ImplementMethodInitLauncher : IMethodInitLauncher
{
    public void InvokeInitMethods(IControlEntity entity)
    {
        entity.PreInit();
        entity.Initing();
        entity.PostInit();
    }
}
