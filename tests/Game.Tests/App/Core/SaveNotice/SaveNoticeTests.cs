/*
 * Checks what the player sees and keeps when progress cannot be written. BlockDisk makes saving
 * fail and FreeDisk makes it possible again, while the game itself runs on with its progress in
 * memory.
 */
using App.Core.Currency;
using Driver;
using Xunit;

namespace Game.Tests;

public sealed class SaveNoticeTests : IDisposable
{
    private const string Notice = "Your progress is not being saved. Is the disk full?";

    private readonly GameDriver m_game = new();
    private string Data => Path.Combine(m_game.Folder, "Data");

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_notice_stays_until_a_save_succeeds()
    {
        m_game.Play();
        BlockDisk();
        // Just over a minute, so that a regular save falls due and fails.
        m_game.Pass(61);
        Assert.True(m_game.Shows(Notice));
        m_game.Pass(120);
        Assert.True(m_game.Shows(Notice));

        FreeDisk();
        // After a failure the game tries again within 11 seconds and does not wait out another
        // minute.
        m_game.Pass(11);
        Assert.False(m_game.Shows(Notice));
    }

    [Fact]
    public void A_save_that_failed_on_the_way_out_is_tried_again_soon_after_the_return()
    {
        m_game.Play();
        BlockDisk();
        // Leaving the game saves as well, so a single second away is enough to fail.
        m_game.Away(1);
        Assert.True(m_game.Until(() => m_game.Shows(Notice), 2));

        FreeDisk();
        m_game.Pass(11);
        Assert.False(m_game.Shows(Notice));
    }

    [Fact]
    public void The_game_does_not_end_with_an_unsaved_progress_unless_the_player_wants_it()
    {
        m_game.Play();
        BlockDisk();
        m_game.Get<SoftCurrencyController>().Add(70);
        var questions = 0;
        // Answering true lets the game try again. The first retry fails and brings a second
        // question; the disk is freed before that answer, so the next try succeeds and the 70 are
        // kept.
        m_game.Host.OnAsk = _ =>
        {
            if (++questions == 2) FreeDisk();
            return true;
        };
        m_game.Restart();
        m_game.Play();

        Assert.Equal((2, 70), (questions, (int)m_game.Money()));
    }

    /// <summary>A file stands where the folder should be.</summary>
    private void BlockDisk()
    {
        // The folder has to go first, with all saves in it, since a file cannot take the name of
        // an existing folder.
        if (Directory.Exists(Data)) Directory.Delete(Data, true);
        File.WriteAllText(Data, "");
    }

    /// <summary>
    /// Removes only the file in the way; the folder is made again by the game's next save.
    /// </summary>
    private void FreeDisk() => File.Delete(Data);
}
