using Common.DateHelper;

namespace Core;

/// <summary>The window manager and what it stands on.</summary>
[Configurator]
public sealed class MainConfigurator
{
    private readonly ILogger m_EngineLogger = new EngineLogger();
    private readonly IDateConverter m_DateConverter = new DateConverter();
    private readonly IWindowsManager m_WindowsManager;

    public MainConfigurator() => m_WindowsManager =
        new ExampleWindowManagerFactory(m_EngineLogger.WithPrefix("[Window Manager]: "), new AudioService()).CreateWindowManager();

    [Bean] public IWindowsManager GetWindowsManager() => m_WindowsManager;
    [Bean] public ILogger GetLogger() => m_EngineLogger;
    [Bean] public IDateConverter GetDateConverter() => m_DateConverter;
}
