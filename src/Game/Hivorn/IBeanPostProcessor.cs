namespace Hivorn;

/// <summary>Sees every bean before and after its init method, and answers with the object to keep.</summary>
public interface IBeanPostProcessor
{
    object PostProcessBeforeInitialization(object bean, string beanName);
    object PostProcessAfterInitialization(object bean, string beanName);
}

/// <summary>Lower runs first; without it a post-processor counts as 0.</summary>
public interface IOrdered
{
    int Order { get; }
}
