namespace App.Core.Windows;

/// <summary>Observers, told in the order they came; each is there once. One that fails is logged, and the next one is told.</summary>
public class EventProducer<T> where T : class
{
    private readonly List<T> m_Observers = [];

    public int ObserversCount => m_Observers.Count;

    public void Attach(T observer)
    {
        if (!m_Observers.Contains(observer)) m_Observers.Add(observer);
    }

    public void Detach(T observer) => m_Observers.Remove(observer);

    public void NotifyAll(Action<T> notification)
    {
        foreach (var observer in m_Observers.ToArray())
            try { notification(observer); }
            catch (Exception e) { Log.Exception(observer, e); }
    }
}
