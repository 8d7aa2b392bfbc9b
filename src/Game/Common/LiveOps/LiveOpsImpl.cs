using Newtonsoft.Json.Linq;

namespace OrvexPlugins.LiveOps;

/// <summary>One feature's parameters.</summary>
public interface ILiveOpsImpl
{
    string ImplKey { get; }
    /// <summary>False when the entry is nothing for this feature.</summary>
    bool UpdateParameters(JToken entry);
    void SetDefaultParameters();
}

/// <summary>What a feature wants: the key of its parameters, who hears of new ones, and what holds while there are none.</summary>
public sealed record LiveOpsNode<T>(string ImplKey, Func<T> CreateDefaultFunc, Action<T>? OnUpdate = null) where T : class;

public sealed class LiveOpsImpl<T>(LiveOpsNode<T> node) : ILiveOpsImpl where T : class
{
    private T m_CachedData = node.CreateDefaultFunc();

    public event Action<T>? OnUpdated = node.OnUpdate;

    public string ImplKey => node.ImplKey;

    /// <summary>The parameters as they were when the feature registered; later ones come with `OnUpdated`.</summary>
    public T Get() => m_CachedData;
    public void SetData(T data) => m_CachedData = data;
    public void SetDefaultParameters() => OnUpdated?.Invoke(node.CreateDefaultFunc());

    public bool UpdateParameters(JToken entry)
    {
        if (Read(entry) is not { } parameters) return false;
        OnUpdated?.Invoke(parameters);
        return true;
    }

    /// <summary>Records come from JSON objects; a text only as exactly what it is.</summary>
    public T? Read(JToken entry)
    {
        try { return entry is JObject ? entry.ToObject<T>() : (entry as JValue)?.Value as T; }
        catch (Exception e)
        {
            Log.Error(null, $"Can't deserialize parameter '{e.Message}'");
            return null;
        }
    }
}

/// <summary>Collects what a feature wants, then registers it.</summary>
public sealed class LiveOpsImplBuilder<T>(LiveOpsNode<T> node, ILiveOpsPresenter presenter) where T : class
{
    public LiveOpsImplBuilder<T> OnChanged(Action<T> onUpdate) => new(node with { OnUpdate = onUpdate }, presenter);
    public LiveOpsImplBuilder<T> OnCreateDefault(Func<T> createDefaultFunc) => new(node with { CreateDefaultFunc = createDefaultFunc }, presenter);
    public LiveOpsImpl<T> Submit() => presenter.SubmitImpl(node);
}
