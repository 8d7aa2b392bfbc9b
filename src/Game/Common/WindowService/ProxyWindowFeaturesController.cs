using System.Reflection;
using App.Core.UI;
using Core.Canvases;

namespace Common.WindowService;

/// <summary>Stands before a controller in the start-up and makes the windows that it declares with `FastWindow` and `FastPopup`.</summary>
public sealed class ProxyWindowFeaturesController : IProxyEntity
{
    private readonly Dictionary<string, (FieldInfo Field, FastWindowBaseAttribute Window)> m_Windows = [];
    private IControlEntity m_Controller = null!;

    private static T Bean<T>() => ApplicationContext.GetContext()!.GetBean<T>();

    public void SetEntity(IControlEntity entity) => m_Controller = entity;
    public IControlEntity GetEntity() => m_Controller;
    public string GetEntityName() => m_Controller.GetType().Name;

    public OperationStatus PreInit()
    {
        foreach (var (field, window) in ProxyFieldAttribute.Find<FastWindowBaseAttribute>(m_Controller.GetType()))
            if (m_Windows.TryAdd(window.Key, (field, window))) Bean<AssetLoader>().RequestToLoadAddressableAsset<Template>(window.Key);
            else Log.Error(null, $"u've already declared window with key: {window.Key} in class {m_Controller.GetType()}");
        return m_Controller.PreInit();
    }

    public OperationStatus Initing()
    {
        foreach (var (field, window) in m_Windows.Values) field.SetValue(m_Controller, CreateWindow(window, OnClosed(field.DeclaringType!, window.OnClosed)));
        return m_Controller.Initing();
    }

    public OperationStatus PostInit() => m_Controller.PostInit();

    private IWindowGraphics? CreateWindow(FastWindowBaseAttribute window, Action? onClosed)
    {
        var parent = window.Parent == null
            ? Bean<PopupCanvas>().GetTransform()
            : ((Component)ApplicationContext.GetContext()!.GetBean(BeanNames.Of(window.Parent))).Node.GetInChildren<SafeArea>()!.Node;
        var view = Bean<AssetLoader>().InstantiateSync<IWindowGraphics>(window.Key, parent);
        if (view == null)
        {
            Log.Error(null, $"please add {window.Key}: a window class of that name without constructor arguments, or a template");
            return null;
        }
        var manager = Bean<IWindowsManager>();
        manager.Unregister(window.Key);
        var builder = manager.Declare(window.Key).AddStatementObserver(WindowsHelper.BuildStatesObserver().AddOnClosed(onClosed).Submit());
        if (window is FastPopupAttribute popup) builder.SetIsPopup(true).SetPopIsAllowed(popup.CloseOnFadeClick);
        else if (window is FastWindowAttribute full) builder.SetRemainVisibleWhenOverlaid(full.IsRemainVisibleOverlaid).SetPopIsAllowed(full.ClosesOnBack);
        builder.Submit(view);
        return view;
    }

    private Action? OnClosed(Type type, string? method) => string.IsNullOrEmpty(method) ? null
        : type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])?.CreateDelegate<Action>(m_Controller);
}
