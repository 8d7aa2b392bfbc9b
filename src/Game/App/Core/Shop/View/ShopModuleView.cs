using System.Collections;
using App.Core.SecondNotifier;

namespace App.Core.Shop;

/// <summary>The packs of one kind of product, side by side. As long as several are given away, one tap takes them all.</summary>
public sealed class ShopModuleView : Component
{
    private const double SecondsForOne = 2, SecondsBetween = 0.3;

    private readonly Text m_AllText;
    private readonly Button m_All;
    private TaskHandle? m_Taking;

    public ShopModuleView(string productType, Node heading, params ShopLotView[] lots)
    {
        (ProductType, Lots) = (productType, lots);
        Kit.Column(28,
            heading,
            Kit.Row(28, [.. lots.Select(lot => lot.Node)]),
            Kit.Button(out m_All, out m_AllText, ButtonStyle.Reward).Named("Take all").Hidden()).Named(productType).Attach(this);
        m_All.OnClick.Set(() => m_Taking = StartTask(TakeAll()));
    }

    public string ProductType { get; }
    public IReadOnlyList<ShopLotView> Lots { get; }

    private IEnumerable<ShopLotView> Free => Lots.Where(lot => lot.IsFree);

    protected override void OnStarted() => EventManagerWithContextClean.Listen<SecondPassedSignal>(this, Refresh);
    protected override void OnEnabled() => Refresh();
    protected override void OnDestroyed() => EventManagerWithContextClean.StopListen<SecondPassedSignal>(this);

    public void Refresh()
    {
        var isGift = Free.Count() > 1;
        m_All.Node.SetActive(isGift && m_Taking is not { IsFinished: false });
        foreach (var lot in Lots) lot.HasPrice = !isGift || !lot.IsFree;
        m_AllText.Content = TranslationManager.Format("shop/take_all", "shop", Free.Sum(lot => lot.Amount));
    }

    /// <summary>The store sells one after the other.</summary>
    private IEnumerator TakeAll()
    {
        m_All.Node.SetActive(false);
        foreach (var lot in Free.ToArray())
        {
            lot.Take();
            var end = Runtime.RealSinceStart + SecondsForOne;
            yield return Wait.Until(() => !lot.IsFree || Runtime.RealSinceStart >= end);
            yield return Wait.RealSeconds(SecondsBetween);
        }
    }
}
