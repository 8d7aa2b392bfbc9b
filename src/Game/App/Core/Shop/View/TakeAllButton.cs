using System.Collections;

namespace App.Core.Shop;

/// <summary>As long as several packs are given away, this one button takes them all, and stands in place of theirs. So does a tap on the card of one.</summary>
public sealed class TakeAllButton : Component
{
    private const double SecondsForOne = 2, SecondsBetween = 0.3;

    private readonly IReadOnlyList<ProductButton> m_Packs;
    private readonly string m_Table, m_TextKey;
    private readonly Text m_Text;
    private TaskHandle? m_Taking;

    /// <summary>The text says how much is in all of them.</summary>
    public TakeAllButton(IReadOnlyList<ProductButton> packs, string table, string textKey)
    {
        (m_Packs, m_Table, m_TextKey) = (packs, table, textKey);
        Kit.Button(out var button, out m_Text, ButtonStyle.Reward).Named("Take all").Hidden().Attach(this);
        button.OnClick.Set(() => TryTakeFree());
        foreach (var pack in packs) pack.Card?.OnClick.Set(() => TryTakeFree());
    }

    public bool TryTakeFree()
    {
        if (!Free.Any()) return false;
        if (m_Taking is not { IsFinished: false }) m_Taking = StartTask(TakeAll());
        return true;
    }

    private IEnumerable<ProductButton> Free => m_Packs.Where(pack => pack.IsFree);

    /// <summary>Its owner calls it each second, and when something was taken.</summary>
    public void Refresh()
    {
        var isGift = Free.Count() > 1;
        Node.SetActive(isGift && m_Taking is not { IsFinished: false });
        m_Text.Content = TranslationManager.Format(m_TextKey, m_Table, Free.Sum(pack => pack.Amount));
        foreach (var pack in m_Packs) pack.Node.SetActive(!isGift || !pack.IsFree);
    }

    /// <summary>The store sells one after the other.</summary>
    private IEnumerator TakeAll()
    {
        Node.SetActive(false);
        foreach (var pack in Free.ToArray())
        {
            pack.Buy();
            var end = Runtime.RealSinceStart + SecondsForOne;
            yield return Wait.Until(() => !pack.IsFree || Runtime.RealSinceStart >= end);
            yield return Wait.RealSeconds(SecondsBetween);
        }
    }
}
