using System.Reflection;

namespace Common.WindowService;

/// <summary>Stands before a controller in the start-up and makes the windows that it declares with `FastWindow` and `FastPopup`.</summary>
public sealed class ProxyWindowFeaturesController : IProxyEntity
{
    private readonly Dictionary<string, (FieldInfo Field, IWindowFacade Facade)> m_WindowMapKeyToFacade = [];
    private IControlEntity m_Controller = null!;
    private string m_Name = "";

    public void SetEntity(IControlEntity entity) => (m_Controller, m_Name) = (entity, entity.GetType().Name);
    public IControlEntity GetEntity() => m_Controller;
    public string GetEntityName() => m_Name;

    public OperationStatus PreInit()
    {
        var services = ApplicationContext.GetContext()!.GetBean<WindowFacadeServiceHolder>().WindowFacadeServices;
        foreach (var field in m_Controller.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            foreach (var service in services)
            {
                if (!service.PreInit(m_Controller, field, out var key, out var facade)) continue;
                if (m_WindowMapKeyToFacade.TryAdd(key, (field, facade))) break;
                Log.Error(null, $"u've already declared window with key: {key} in class {m_Controller.GetType()}");
            }
        return m_Controller.PreInit();
    }

    public OperationStatus Initing()
    {
        foreach (var (field, facade) in m_WindowMapKeyToFacade.Values) field.SetValue(m_Controller, facade.CreateWindow<IWindowGraphics>());
        return m_Controller.Initing();
    }

    public OperationStatus PostInit() => m_Controller.PostInit();
}
