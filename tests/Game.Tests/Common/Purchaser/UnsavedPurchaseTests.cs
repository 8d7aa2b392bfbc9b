/*
 * Takes packs and offers while saving is blocked, then kills the game and looks at what the next
 * start finds. The rule is that goods and the record of taking them are saved together or lost
 * together. The constructor saves a known state first, so each test compares against something
 * that is really on the disk.
 */
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Offers;
using App.Core.Shop;
using App.Core.SkipIt;
using Common.Data;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

/// <summary>The disk has no room for what is bought.</summary>
public sealed class UnsavedPurchaseTests : IDisposable
{
    private const int PackOfTen = 103;

    private readonly GameDriver m_game = new();

    public UnsavedPurchaseTests()
    {
        m_game.Play();
        // The money comes first, since the loop below ends only if the upgrades can be paid for.
        m_game.Get<SoftCurrencyController>().Add(1_000_000_00);
        while (m_game.Get<ClickerController>().Level < 11) m_game.Get<ClickerController>().Upgrade();
        m_game.Pass(30);
        m_game.Get<IDataManager>().SaveByExit();
    }

    public void Dispose() => m_game.Dispose();

    private int Tickets => (int)m_game.Get<SkipItCurrencyController>().Value;
    /// <summary>
    /// Zero seconds to wait means that the pack can be taken now.
    /// </summary>
    private bool CanTakePack => m_game.Get<ProductsController>().GetSecondsToWait(PackOfTen) == 0;

    /// <summary>
    /// A write to the ".new" path fails while a folder has that name. Removing the folder makes
    /// saving possible again.
    /// </summary>
    private void SetFull(bool isFull)
    {
        foreach (var file in new[] { "Data60.json", "Data600.json", "DataQuit.json" })
        {
            // A folder in the place of the file to be written.
            var path = Path.Combine(m_game.Folder, "Data", file + ".new");
            if (isFull) Directory.CreateDirectory(path);
            else if (Directory.Exists(path)) Directory.Delete(path);
        }
    }

    private void TakePack()
    {
        m_game.Walk("Buy 10");
        m_game.Pass(2);
    }

    [Fact]
    public void A_pack_that_was_lost_with_the_program_can_be_taken_again()
    {
        var before = Tickets;
        SetFull(true);
        m_game.Walk("ShopButton");
        TakePack();
        Assert.Equal(before + 10, Tickets);
        // Killed while nothing could be written, so the next start may know only the earlier save.
        m_game.Kill();
        SetFull(false);
        m_game.Play();
        // Either outcome is fine; what must not happen is that the tickets are gone and the pack
        // still counts as taken.
        Assert.True(Tickets == before + 10 || CanTakePack);
    }

    /// <summary>Nobody gets rich from a full disk.</summary>
    [Fact]
    public void A_pack_that_is_saved_late_is_taken_once()
    {
        var before = Tickets;
        SetFull(true);
        m_game.Walk("ShopButton");
        TakePack();
        // The second attempt adds nothing, even though the first is not on the disk yet.
        TakePack();
        m_game.Press(Key.Escape);
        Assert.Equal(before + 10, Tickets);
        SetFull(false);
        // Gives the delayed save time to succeed before the kill. After that the tickets are there
        // and the pack is not free again.
        m_game.Pass(12);
        m_game.Kill();
        m_game.Play();
        Assert.Equal((before + 10, false), (Tickets, CanTakePack));
    }

    [Fact]
    public void An_offer_comes_whole_or_stays()
    {
        m_game.Bring("perfection_offer");
        m_game.Pass(2);
        // Puts the offer itself on the disk, so that it can be found after the kill.
        m_game.Get<IDataManager>().SaveByExit();
        var before = Tickets;
        SetFull(true);
        m_game.Get<OfferSystemController>().Offers.First(offer => offer.Key == "perfection_offer").Buy();
        m_game.Pass(2);
        m_game.Kill();
        SetFull(false);
        m_game.Play();
        // The offer holds 5 tickets; it may be marked as bought only if they arrived.
        Assert.True(Tickets == before + 5 || !m_game.Get<OfferSystemController>().Offers.First(offer => offer.Key == "perfection_offer").IsBought);
    }
}
