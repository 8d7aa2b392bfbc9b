using Xunit;

namespace Game.Tests;

public class MainDataManagerTests
{
    [Fact]
    public void A_new_player_gets_the_first_values_and_keeps_what_he_earns()
    {
        using var game = new SavedGame();
        game.Start();
        Assert.Equal(5, game.Purse.Money);

        game.Purse.Money = 70;
        game.Play(61);
        game.Purse.Money = 80;
        game.Start();

        Assert.Equal(70, game.Purse.Money);
        Assert.Empty(game.Run.Errors);
    }

    [Fact]
    public void Every_tenth_save_goes_to_a_second_file_too()
    {
        using var game = new SavedGame();
        game.Play(599);
        Assert.False(File.Exists(game.PathOf("Data600.json")));
        game.Play(3);
        Assert.True(File.Exists(game.PathOf("Data600.json")));
    }

    [Fact]
    public void A_kill_during_a_write_loses_only_what_came_after_the_last_save()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        File.WriteAllText(game.PathOf("DataQuit.json.new"), File.ReadAllText(game.PathOf("DataQuit.json"))[..40]);

        game.Start();
        Assert.Equal(70, game.Purse.Money);
        game.Purse.Money = 80;
        game.Store.SaveByExit();
        game.Start();
        Assert.Equal(80, game.Purse.Money);
    }

    [Fact]
    public void A_full_disk_leaves_the_older_saves_and_they_stay_the_newest()
    {
        if (!OperatingSystem.IsLinux()) Assert.Skip("needs a device that is always full");
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        game.Purse.Money = 80;
        game.Play(61);

        game.Purse.Money = 90;
        foreach (var file in new[] { "DataQuit.json", "Data60.json" })
            File.CreateSymbolicLink(game.PathOf(file + ".new"), "/dev/full");
        game.Store.SaveByExit();
        Assert.NotEmpty(game.Run.Errors);

        game.Start();
        Assert.Equal(80, game.Purse.Money);
        Assert.Empty(game.Run.Errors);
    }

    /// <summary>Money that was spent does not come back, and what was bought is not lost without its money.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_torn_file_or_record_gives_way_to_the_whole_next_file(bool isRecordTorn)
    {
        using var game = new SavedGame(money: 70);
        game.Shops.Names = ["Bakery"];
        game.Store.SaveByExit();
        game.Purse.Money = 10;
        game.Shops.Names = ["Bakery", "Mill"];
        game.Play(61);
        if (isRecordTorn) Damage(game, "Data60.json", "Mill");
        else File.WriteAllText(game.PathOf("Data60.json"), File.ReadAllText(game.PathOf("Data60.json"))[..^40]);

        game.Start();

        Assert.Equal(70, game.Purse.Money);
        Assert.Equal(["Bakery"], game.Shops.Names);
    }

    /// <summary>The next file may be weeks old.</summary>
    [Fact]
    public void A_value_that_this_version_cannot_read_costs_nothing_else()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        game.Shops.Names = ["Bakery"];
        game.Play(61);
        var text = File.ReadAllText(game.PathOf("Data60.json"));
        File.WriteAllText(game.PathOf("Data60.json"), text.Replace("70", "{}"));

        game.Start();

        Assert.Equal(0, game.Purse.Money);
        Assert.Equal(["Bakery"], game.Shops.Names);
        Assert.Contains("{}", File.ReadAllText(Assert.Single(game.FilesLike("*.damaged*"))));
    }

    /// <summary>Where the disk has lost a part of a file, it never comes back: the game goes on with the next one.</summary>
    [Theory, InlineData("Data60.json"), InlineData("History.json")]
    public void What_the_disk_has_lost_costs_only_its_file(string file)
    {
        if (!OperatingSystem.IsLinux()) Assert.Skip("needs a file that fails as a broken sector does");
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        File.Delete(game.PathOf(file));
        File.CreateSymbolicLink(game.PathOf(file), "/proc/self/mem");

        game.Start();
        Assert.Equal(70, game.Purse.Money);
        game.Purse.Money = 80;
        game.Store.SaveByExit();
        game.Start();
        Assert.Equal(80, game.Purse.Money);
        Assert.Empty(game.Run.Errors);
    }

    [Fact]
    public void All_is_saved_only_when_the_receipts_are_too()
    {
        if (!OperatingSystem.IsLinux()) Assert.Skip("needs a device that is always full");
        using var game = new SavedGame();
        File.CreateSymbolicLink(game.PathOf("../preferences.json.new"), "/dev/full");
        game.Run.Game.Preferences.SetString("receipt", "ship");
        game.Store.SaveByExit();
        Assert.False(game.Store.IsSaved);

        game.Store.SaveByExit();
        Assert.True(game.Store.IsSaved);
        game.Start();
        Assert.Equal("ship", game.Run.Game.Preferences.GetString("receipt"));
    }

    [Fact]
    public void After_a_short_visit_one_damaged_file_costs_nothing()
    {
        using var game = new SavedGame(money: 70);
        game.Play(700);
        for (var day = 1; day <= 10; day++)
        {
            game.Start(clockMoves: TimeSpan.FromDays(1));
            game.Play(45);
            game.Purse.Money += 10;
            game.Shops.Names.Add($"Shop {day}");
            game.Store.SaveByExit();
        }
        foreach (var damage in new Action<string>[] { File.Delete, path => File.WriteAllText(path, ""), path => File.WriteAllText(path, File.ReadAllText(path)[..200]) })
        {
            var newest = game.FilesLike("Data*.json").MaxBy(File.GetLastWriteTimeUtc)!;
            damage(newest);
            game.Start();
            Assert.Equal(170, game.Purse.Money);
            Assert.Equal(10, game.Shops.Names.Count);
            game.Store.SaveByExit();
        }
    }

    [Fact]
    public void Files_that_are_all_damaged_are_set_aside_and_not_overwritten()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        game.Play(61);
        foreach (var file in new[] { "DataQuit.json", "Data60.json" }) File.WriteAllText(game.PathOf(file), "{ torn " + file);

        game.Start();
        Assert.Equal(5, game.Purse.Money);
        game.Purse.Money = 6;
        game.Store.SaveByExit();
        game.Play(200);

        Assert.Equal("{ torn DataQuit.json", File.ReadAllText(Assert.Single(game.FilesLike("DataQuit.json.damaged*"))));
        Assert.Equal("{ torn Data60.json", File.ReadAllText(Assert.Single(game.FilesLike("Data60.json.damaged*"))));
        game.Start();
        Assert.Equal(6, game.Purse.Money);
    }

    [Fact]
    public void A_damaged_file_stays_until_there_is_a_copy_of_it()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        var file = game.PathOf("Data60.json");
        File.WriteAllText(file, "{ torn");
        File.SetLastWriteTimeUtc(file, new DateTime(2026, 3, 1, 0, 0, 0, DateTimeKind.Utc));
        var inTheWay = Directory.CreateDirectory(file + ".damaged-20260301-000000");
        game.Start();

        game.Store.SaveByExit();
        Assert.Equal("{ torn", File.ReadAllText(file));
        Assert.False(game.Store.IsSaved);

        inTheWay.Delete();
        game.Store.SaveByExit();
        Assert.Equal("{ torn", File.ReadAllText(inTheWay.FullName));
        Assert.True(game.Store.IsSaved);
    }

    [Fact]
    public void A_backup_that_is_put_back_while_the_game_runs_is_set_aside_once()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        var (file, backup) = (game.PathOf("DataQuit.json"), File.ReadAllText(game.PathOf("DataQuit.json")));
        game.Purse.Money = 80;
        game.Store.SaveByExit();
        Assert.Empty(game.FilesLike("*.damaged*"));

        for (var time = 0; time < 2; time++)
        {
            File.WriteAllText(file, backup);
            File.SetLastWriteTimeUtc(file, new DateTime(2026, 3, 1 + time, 0, 0, 0, DateTimeKind.Utc));
            game.Store.SaveByExit();
        }

        Assert.Equal(backup, File.ReadAllText(Assert.Single(game.FilesLike("*.damaged*"))));
        game.Start();
        Assert.Equal(80, game.Purse.Money);
    }

    [Fact]
    public void A_second_save_of_the_same_writes_only_what_is_no_longer_there()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        File.Delete(game.PathOf("Data60.json"));
        var before = File.GetLastWriteTimeUtc(game.PathOf("DataQuit.json"));

        game.Store.SaveByExit();
        Assert.Equal(before, File.GetLastWriteTimeUtc(game.PathOf("DataQuit.json")));
        Assert.True(File.Exists(game.PathOf("Data60.json")));

        game.Purse.Money = 80;
        game.Store.SaveByExit();
        Assert.NotEqual(before, File.GetLastWriteTimeUtc(game.PathOf("DataQuit.json")));
    }

    [Fact]
    public void A_start_waits_for_a_file_that_another_program_holds()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        var held = new FileStream(game.PathOf("Data60.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        using var release = new Timer(_ => held.Dispose(), null, 500, Timeout.Infinite);

        game.Start();

        Assert.Equal(70, game.Purse.Money);
        Assert.Empty(game.Run.Errors);
    }

    [Fact]
    public void One_record_that_nobody_can_read_does_not_take_the_others_with_it()
    {
        using var game = new SavedGame(money: 70);
        game.Shops.Names = ["Mill"];
        game.Store.SaveByExit();
        foreach (var file in new[] { "DataQuit.json", "Data60.json" }) Damage(game, file, "Mill");

        // It is set aside at once, and only once: this run may end before it saves.
        game.Start();
        game.Start();

        Assert.Equal(70, game.Purse.Money);
        Assert.Empty(game.Shops.Names);
        Assert.Contains("Mill", File.ReadAllText(Assert.Single(game.FilesLike("DataQuit.json.damaged*"))));
    }

    [Fact]
    public void A_record_that_cannot_be_written_keeps_its_last_good_text()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        game.Start();
        game.Purse.Money = 80;
        game.Purse.Odd = new Action(() => { });
        game.Shops.Names = ["Mill"];
        game.Shops.Owner = () => throw new InvalidOperationException("no shops today");
        game.Play(121);

        game.Start();

        Assert.Equal(70, game.Purse.Money);
        Assert.Equal(["Mill"], game.Shops.Names);
    }

    [Fact]
    public void Records_come_and_go_with_the_versions_of_the_game()
    {
        using var game = new SavedGame(money: 70);
        game.Shops.Names = ["Mill"];
        game.Store.SaveByExit();
        game.Start(records: () => [new PurseData()]);
        Assert.Equal(70, game.Purse.Money);
        Assert.False(game.Store.GetData("ShopsData").IsExist);

        game.Purse.Money = 80;
        game.Store.SaveByExit();
        game.Start();
        Assert.Equal(80, game.Purse.Money);
        Assert.Equal(["Mill"], game.Shops.Names);
    }

    [Fact]
    public void A_computer_clock_that_was_set_back_does_not_bring_old_saves_back()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        game.Start(clockMoves: TimeSpan.FromDays(-400));
        game.Purse.Money = 80;
        game.Play(61);

        game.Start();

        Assert.Equal(80, game.Purse.Money);
    }

    [Fact]
    public void A_moved_folder_follows_its_own_files()
    {
        using var old = new SavedGame(money: 70);
        old.Store.SaveByExit();
        using var game = new SavedGame(money: 1);
        foreach (var file in old.FilesLike("*")) File.Copy(file, game.PathOf(Path.GetFileName(file)), true);
        old.Purse.Money = 99;
        old.Store.SaveByExit();

        game.Start();

        Assert.Equal(70, game.Purse.Money);
    }

    [Fact]
    public void A_folder_from_a_computer_with_other_paths_begins_with_its_newest_file()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        game.Purse.Money = 80;
        game.Play(61);
        var history = File.ReadAllText(game.PathOf("History.json"));
        File.WriteAllText(game.PathOf("History.json"), history.Replace(game.PathOf(""), @"C:\\Games\\Quorvi\\Data\\"));

        game.Start();

        Assert.Equal(80, game.Purse.Money);
    }

    [Fact]
    public void Without_a_history_the_file_written_last_counts()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        game.Purse.Money = 80;
        game.Play(61);
        File.Delete(game.PathOf("History.json"));
        File.SetLastWriteTimeUtc(game.PathOf("DataQuit.json"), DateTime.UtcNow.AddHours(-4));

        game.Start();

        Assert.Equal(80, game.Purse.Money);
    }

    [Fact]
    public void A_damaged_file_that_was_taken_away_meanwhile_is_written_again()
    {
        using var game = new SavedGame(money: 70);
        game.Store.SaveByExit();
        File.WriteAllText(game.PathOf("DataQuit.json"), "{ torn");
        game.Start();
        File.Delete(game.PathOf("DataQuit.json"));
        game.Purse.Money = 6;
        game.Store.SaveByExit();

        game.Start();

        Assert.Equal(6, game.Purse.Money);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_progress_reset_takes_nothing_in_from_the_scene_that_is_being_left(bool closed)
    {
        using var game = new SavedGame(money: 70);
        game.Run.Game.Scenes.Define("CoreScene", () => []);
        game.Shops.Owner = () => ["Bakery"];
        game.Store.SaveByExit();

        game.Store.ResetAllData();
        // The old scene still earns, and saves on its way out.
        game.Purse.Money += 1000;
        game.Store.SaveByExit();
        game.Purse.Money += 1000;
        if (closed) game.Start();
        else
        {
            game.Run.Game.Scenes.Load("CoreScene");
            game.Play(1);
            game.Shops.Owner = null;
        }

        Assert.Equal(0, game.Purse.Money);
        Assert.Empty(game.Shops.Names);
        game.Purse.Money = 3;
        game.Store.SaveByExit();
        game.Start();
        Assert.Equal(3, game.Purse.Money);
    }

    private static void Damage(SavedGame game, string file, string what)
    {
        var text = File.ReadAllText(game.PathOf(file));
        // A quote less inside the record's own text; the file around it stays well-formed.
        var place = text.IndexOf(what, StringComparison.Ordinal);
        File.WriteAllText(game.PathOf(file), text.Remove(place + what.Length, 2));
    }
}
