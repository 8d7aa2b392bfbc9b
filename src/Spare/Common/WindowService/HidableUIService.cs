namespace Common.WindowService;

/// <summary>Takes a part of the screen away and brings it back.</summary>
public interface IHidableUIService
{
    void Hide(Node node);
    void Show(Node node);
}

public sealed class HidableUIService : IHidableUIService
{
    public void Hide(Node node) => node.SetActive(false);
    public void Show(Node node) => node.SetActive(true);
}
