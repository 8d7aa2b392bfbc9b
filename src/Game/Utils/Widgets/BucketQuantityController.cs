using Material.Icons;

namespace Utils;

/// <summary>Less and more, on both sides of a figure. Held, the buttons go on by themselves.</summary>
public sealed class BucketQuantityController : Component
{
    private readonly TouchButton m_MinusButton, m_PlusButton;

    public BucketQuantityController(Node figure, float side = Look.SmallestTap)
    {
        (m_MinusButton, m_PlusButton) = (new(MaterialIconKind.Minus, side), new(MaterialIconKind.Plus, side));
        Kit.Row(24,
            m_MinusButton.Node.Named("MinusButton"),
            figure.Grow(),
            m_PlusButton.Node.Named("PlusButton")).Attach(this);
    }

    public void AddMinusCallback(Action callback) => m_MinusButton.SetCallback(callback);
    public void AddPlusCallback(Action callback) => m_PlusButton.SetCallback(callback);
    public void SetMinusButtonInteractable(bool isInteractable) => m_MinusButton.SetInteractable(isInteractable);
    public void SetPlusButtonInteractable(bool isInteractable) => m_PlusButton.SetInteractable(isInteractable);
}
