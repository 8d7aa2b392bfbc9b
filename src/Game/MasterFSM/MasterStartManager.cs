using System.Reflection;
using System.Text;

namespace MasterFSM;

/// <summary>Finds the controllers of all loaded scenes and places them into the stages that their classes name.</summary>
public sealed class MasterStartManager
{
    private readonly OrderedDictionary<string, IControlEntity> m_ControlEntitiesMap = [];

    /// <summary>The new scene's controllers come before those that survived an earlier one: of two of one class the first is taken.</summary>
    public void Init()
    {
        m_ControlEntitiesMap.Clear();
        foreach (var entity in Runtime.Current.Scenes.FindAll<IControlEntity>())
        {
            var key = entity.GetType().FullName!;
            if (!m_ControlEntitiesMap.TryAdd(key, entity)) Log.Error(null, $"controlEntity with name {key} already exists in context");
        }
    }

    public void SetByAttributes(IMachine machine)
    {
        foreach (var (name, entity) in m_ControlEntitiesMap) Place(machine, name, entity);
        machine.SortControllersOnEachStage();
    }

    private static void Place(IMachine machine, string name, IControlEntity entity)
    {
        var type = entity.GetType();
        var declared = type.GetCustomAttributes<StageAttribute>(false).ToArray();
        if (declared.Length == 0)
        {
            Log.Error(null, $"controllEntity: {name} marked as UNSTAGED. Is it really what you want?");
            machine.GetLastStage().AddControlEntity(entity, int.MaxValue);
            return;
        }
        foreach (var place in declared)
        {
            if (machine.GetStage(place.GetName()) is not { } stage) continue;
            if (place.GetProxy() is { } proxyType && Activator.CreateInstance(proxyType) is IProxyEntity proxy)
            {
                proxy.SetEntity(entity);
                entity = proxy;
            }
            if (place.GetOrder() == int.MaxValue) Log.Error(null, $"for controlEntity: {name} order set to Int32.MaxValue, are u sure about it?");
            stage.AddControlEntity(entity, place.GetOrder());
            return;
        }
        if (!type.IsDefined(typeof(IgnoreOtherStagesAttribute), false))
            Log.Error(null, $"for controlEntity: {name} couldn't be found stage. Check it please!");
    }

    public IControlEntity? GetControlEntity(string key)
    {
        if (m_ControlEntitiesMap.TryGetValue(key, out var entity)) return entity;
        Log.Error(null, $"entity with name: {key} does not exist in context!");
        return null;
    }

    public IControlEntity? GetControlEntityByName(string name)
    {
        if (m_ControlEntitiesMap.TryGetValue(name, out var entity)) return entity;
        Log.Error(null, $"ControlEntity with name {name} doesnt exists in context");
        return null;
    }

    public IReadOnlyList<IControlEntity> GetControlEntities() => m_ControlEntitiesMap.Values.ToArray();

    /// <summary>The start-up as a table: each stage, and its controllers with their order.</summary>
    public static string GetStagesTree(IMachine machine)
    {
        var tree = new StringBuilder();
        foreach (var stage in machine.GetStages())
        {
            tree.Append($"\n{stage.GetName()}:");
            foreach (var (order, entity) in stage.GetControlEntitiesWithOrder())
                tree.Append($"\n    {(entity as IProxyEntity)?.GetEntityName() ?? entity.GetType().Name} {order}");
        }
        return tree.ToString();
    }
}
