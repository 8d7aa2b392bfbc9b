using System.Reflection;
using App.Core.InfoScreen;
using App.Core.Windows;
using Common.Config;
using Common.EventManager;
using Common.Serialization.Json;
using Common.Sound;
using Common.WindowService;
using Engine;
using Engine.Tests;
using MasterFSM;
using Newtonsoft.Json;
using OrvexPlugins.Localization;
using ResourceManager;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

/// <summary>Whatever the code or a configuration calls by name is shipped.</summary>
public sealed class NamedContentTests : IDisposable
{
    /// <summary>Members of configurations that hold names, whichever feature they belong to.</summary>
    private static readonly string[] s_textMembers =
        ["title", "text", "description", "display_name", "create_business_description", "final_title", "final_description"];
    private static readonly string[] s_pictureMembers = ["icon", "icon_name", "sprite_name"];
    /// <summary>The names of places are the same in every language.</summary>
    private const string Places = "EstateDtoJson";

    private static readonly Assembly s_game = typeof(AssetLoader).Assembly;
    private static readonly Lazy<ConstantCalls> s_calls = new(() => new ConstantCalls(s_game, method => method.DeclaringType == typeof(StringKeyEvaluator)));

    private readonly TestRun m_run = new();
    private readonly List<string> m_faults = [];

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void Every_text_is_there()
    {
        var texts = ShippedContent.Texts.ToHashSet();
        var keys = texts.Select(text => text.Key).ToHashSet();

        foreach (var call in s_calls.Value.To(
            method => method.DeclaringType == typeof(TranslationManager) || method.DeclaringType == typeof(LocalizedString),
            "tag",
            "key"))
            if (call.Texts is not ["", ""]) Check(texts.Contains((call.Texts[0], call.Texts[1])), call, "text");
        foreach (var call in s_calls.Value.To(method => method.Name == nameof(LocalizeStub.Localize) && method.DeclaringType == typeof(LocalizeStub), "key"))
            Check(keys.Contains(call.Texts[0]), call, "text");
        CheckMembers(s_textMembers, keys.Contains, "text");
        NoFaults();
    }

    [Fact]
    public void Every_picture_template_and_sound_is_there()
    {
        foreach (var call in s_calls.Value.To(
            method => method.DeclaringType == typeof(AssetLoader) && method is { IsPublic: true, IsGenericMethod: true },
            "key"))
        {
            var type = call.Target.Name.StartsWith("Instantiate", StringComparison.Ordinal) ? typeof(Template) : call.Target.GetGenericArguments()[0];
            if (!type.IsGenericParameter) Check(Exists(type, call.Texts[0]), call, type.Name);
        }
        foreach (var call in s_calls.Value.To(method => method.Name == nameof(AssetCatalog.Picture) && method.DeclaringType == typeof(AssetCatalog), "address"))
            Check(Exists(typeof(Sprite), call.Texts[0]), call, "picture");
        foreach (var call in Raised<PlaySoundSignal>()) Check(Exists(typeof(Sound), call.Texts[0]), call, "sound");
        var screens = ShippedContent.Configuration("InfoScreensConfig")!["descriptions"]!;
        foreach (var call in Raised<ShowInfoScreenSignal>()) Check(screens[call.Texts[0]] != null, call, "explanation");
        CheckMembers(s_pictureMembers, name => Exists(typeof(Sprite), name), "picture");
        NoFaults();
    }

    [Fact]
    public void Every_window_that_is_opened_is_declared_and_has_a_template_of_its_class()
    {
        var declared = s_calls.Value.To(method => method.Name is nameof(IWindowsManager.Declare), "windowKey").Select(call => call.Texts[0])
            .Concat(s_calls.Value.To(method => method.Name is nameof(WindowCreator.CreateWindow), "key").Select(call => call.Texts[0])).ToHashSet();
        foreach (var field in s_game.GetTypes()
            .SelectMany(type => type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)))
        {
            if (field.GetCustomAttribute<FastWindowBaseAttribute>() is not { } window) continue;
            declared.Add(window.Key);
            if (field.DeclaringType!.GetCustomAttributes<StageAttribute>(false).Any(stage => stage.GetProxy() != typeof(ProxyWindowFeaturesController)))
                m_faults.Add($"{field.DeclaringType}: its Stage does not name what makes its windows");
            var view = AssetCatalog.Current.Load<Template>(window.Key)?.Clone(new Node());
            if (view?.Get<IWindowGraphics>() is not { } made || !field.FieldType.IsInstanceOfType(made))
                m_faults.Add($"{field.DeclaringType}: {window.Key} is no {field.FieldType.Name}");
        }
        foreach (var call in s_calls.Value.To(
            method => method.DeclaringType == typeof(IWindowsManager) && method.Name is nameof(IWindowsManager.Open) or nameof(IWindowsManager.AddHiddenWindow),
            "windowKey"))
            Check(declared.Contains(call.Texts[0]), call, "window");
        NoFaults();
    }

    /// <summary>A member that no record knows is misspelled, and silently does nothing.</summary>
    [Fact]
    public void Every_configuration_is_there_and_has_only_members_that_are_read()
    {
        var rules = new JsonSettings().GetStandardSettings();
        rules.MissingMemberHandling = MissingMemberHandling.Error;
        foreach (var call in s_calls.Value.To(method => method.DeclaringType == typeof(ConfigLoader) && method.IsGenericMethod, "key"))
        {
            var type = call.Target.GetGenericArguments()[0];
            var content = ShippedContent.Configuration(call.Texts[0]);
            Check(content != null, call, "configuration");
            if (content == null || type.IsGenericParameter) continue;
            try { Assert.NotNull(JsonConvert.DeserializeObject(content.ToString(), type, rules)); }
            catch (JsonException e) { m_faults.Add($"{call.Texts[0]} is no {type.Name}: {e.Message}"); }
        }

        CheckMembers(["names_config"],
            name => ShippedContent.Configuration(name)?["names"] is { } names && names.Distinct().Count() == names.Count(),
            "list of different names");
        var categories = ShippedContent.Configuration("BusinessCategoriesDto")!["categories"]!.Select(category => (string)category["name"]!).ToHashSet();
        foreach (var business in ShippedContent.Configuration("BusinessesDto")!["businesses"]!)
            if (!categories.Contains((string)business["category"]!)) m_faults.Add($"{business["name"]} is of no category");
        NoFaults();
    }

    private static IEnumerable<ConstantCall> Raised<TSignal>() => s_calls.Value.To(
        method => method is { IsGenericMethod: true, Name: nameof(IEventManager.TriggerEvent) or nameof(EventManagerWithContextClean.Trigger) }
                  && method.GetGenericArguments() is [var signal, _] && signal == typeof(TSignal), "arg");

    private static bool Exists(Type type, string address) =>
        typeof(AssetCatalog).GetMethod(nameof(AssetCatalog.Load))!.MakeGenericMethod(type).Invoke(AssetCatalog.Current, [address]) != null;

    private void CheckMembers(string[] members, Func<string, bool> exists, string kind)
    {
        var named = from file in ShippedContent.Configurations
                    from member in file.Content.Members()
                    where members.Contains(member.Name)
                        && (file.Name, member.Name) != (Places, "display_name")
                        && member.Value.Type == Newtonsoft.Json.Linq.JTokenType.String
                    select (file.Name, Value: (string)member.Value!);
        foreach (var (file, name) in named)
            if (!exists(name)) m_faults.Add($"{file}: there is no {kind} {name}");
    }

    private void Check(bool exists, ConstantCall call, string kind)
    {
        if (!exists) m_faults.Add($"{call.Caller.DeclaringType}: there is no {kind} {string.Join("/", call.Texts)}");
    }

    private void NoFaults()
    {
        m_faults.AddRange(m_run.Errors);
        Assert.True(m_faults.Count == 0, string.Join("\n", m_faults.Distinct()));
    }
}
