/*
 * Checks that saved files and preferences survive blocked disks, broken acts, damage and a second
 * running game. Each test works in a fresh temporary directory and breaks something there with
 * plain file calls. It then often opens a second DataFolder on the same path, which knows only
 * what is on the disk, as after a restart. This tells what was really saved from what the first
 * folder merely remembers.
 */
using Zorvanta.Platform.Storage;

namespace Zorvanta.Platform.Tests.Storage;

public class DataFolderTests
{
    readonly DataFolder folder = new(Directory.CreateTempSubdirectory("zorvanta-").FullName);

    [Fact]
    public void A_folder_that_takes_no_files_keeps_them_in_memory_and_writes_them_as_soon_as_it_does()
    {
        // A file now stands where the blocked folder needs a directory, so that folder can't be
        // made until the file is deleted.
        folder.Write("in the way", []);
        var blocked = new DataFolder(folder.PathOf("in the way/data"));
        blocked.Write("match", [1, 2]);
        blocked.Write("gone", [3]);
        blocked.Delete("gone");
        Assert.Equal([1, 2], blocked.Read("match")!);
        Assert.False(blocked.Exists("gone"));
        Assert.True(blocked.HasUnsavedFiles);

        folder.Delete("in the way");
        // With the obstacle gone, Finish brings to the disk what was kept in memory.
        blocked.Finish();
        Assert.False(blocked.HasUnsavedFiles);
        Assert.Equal([1, 2], new DataFolder(blocked.Path).Read("match")!);
    }

    [Fact]
    public void Half_written_files_are_gone_at_the_next_start()
    {
        File.WriteAllText(folder.PathOf("match.new"), "ha");
        // Without a copy there is no "kept.last", so "kept" must be the one file left once opening
        // the folder has cleared "match.new".
        folder.Write("kept", [1], hasCopy: false);
        Assert.Equal([folder.PathOf("kept")], Directory.GetFiles(new DataFolder(folder.Path).Path));
    }

    [Fact]
    public void An_act_reaches_the_disk_as_one_wherever_it_is_cut_off()
    {
        folder.Write("purse", [100]);
        folder.Write("old team", [1]);
        folder.Together(() =>
        {
            folder.Write("purse", [0]);
            folder.Write("league", [1]);
            folder.Delete("old team");
            // Within the act, reads already see the new state, while the disk keeps the old one
            // until the act ends.
            Assert.Equal([0], folder.Read("purse")!);
            Assert.False(folder.Exists("old team"));
            Assert.Equal([100], File.ReadAllBytes(folder.PathOf("purse")));
        });
        Assert.Equal([0], File.ReadAllBytes(folder.PathOf("purse")));

        // A directory in a file's place stops the second half of an act, as a kill would.
        Directory.CreateDirectory(folder.PathOf("cup"));
        folder.Together(() =>
        {
            folder.Write("purse", [50]);
            folder.Write("cup", [2]);
        });
        // Nothing counts as unsaved although "cup" could not be put in its place: the act itself
        // is on the disk and can be completed at the next start.
        Assert.False(folder.HasUnsavedFiles);
        // A later write must win over the unfinished act. Completing it at the next start brings
        // "cup" but must not set the purse back from 70 to 50.
        folder.Write("purse", [70]);
        Directory.Delete(folder.PathOf("cup"));
        var next = new DataFolder(folder.Path);
        Assert.Equal([70], next.Read("purse")!);
        Assert.Equal([2], next.Read("cup")!);
        // A further start must not carry out the act again.
        Assert.Equal([70], new DataFolder(folder.Path).Read("purse")!);
    }

    [Fact]
    public void An_act_that_fails_changes_neither_preferences_nor_files()
    {
        var store = new PreferenceStore(folder);
        store.Set("coins", 500);
        Assert.Throws<InvalidDataException>(() =>
            store.SaveTogether(() =>
            {
                store.Set("coins", 0);
                folder.Write("league", [1]);
                throw new InvalidDataException();
            })
        );
        // Saving after the failure shows that the store itself went back to 500; a remembered 0
        // would now reach the disk.
        store.Save();
        Assert.Equal((500, false), (new PreferenceStore(folder).Get("coins", -1), folder.Exists("league")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_cant_be_read_costs_nothing(bool hasCopy)
    {
        var store = new PreferenceStore(folder);
        store.Set("coins", 500);
        store.Save();
        File.WriteAllText(folder.PathOf("preferences.json"), "{ damaged");
        // Without the copy nothing readable is left, and the caller's default of 0 is the answer.
        if (!hasCopy)
            File.Delete(folder.PathOf("preferences.json.last"));

        store = new PreferenceStore(new(folder.Path));
        Assert.Equal(hasCopy ? 500 : 0, store.Get("coins", 0));
        store.Set("level", 1);
        store.Save();
        // The damaged file is set aside under a new name, so the save above does not overwrite it.
        Assert.Equal("{ damaged", File.ReadAllText(folder.PathOf("preferences.json.unreadable1")));
    }

    [Fact]
    public void A_file_that_another_program_holds_for_a_moment_is_waited_for()
    {
        folder.Write("match", [1]);
        var held = new FileStream(folder.PathOf("match"), FileMode.Open, FileAccess.Read, FileShare.None);
        // The file is released after 60 milliseconds from another thread, while the read below is
        // waiting for it.
        using var release = new Timer(_ => held.Dispose(), null, 60, Timeout.Infinite);
        // Without its copy the held file is the sole source, so the read can't avoid the wait.
        File.Delete(folder.PathOf("match.last"));
        Assert.Equal([1], new DataFolder(folder.Path).Read("match")!);
    }

    [Fact]
    public void The_game_goes_on_while_the_disk_writes_and_reads_what_it_wrote_last()
    {
        var behind = new DataFolder(folder.Path, writesBehind: true);
        for (int i = 0; i < 200; i++)
        {
            behind.Write("match", [(byte)i]);
            behind.Write($"match {i % 7}", [(byte)i]);
            // The write may not have reached the disk yet, but a read must return the newest
            // value.
            Assert.Equal([(byte)i], behind.Read("match")!);
        }
        // "match 3" was written many times before. The deletion must stay behind those writes, or
        // one of them would bring the file back.
        behind.Delete("match 3");
        behind.Finish();
        var next = new DataFolder(folder.Path);
        Assert.Equal([199], next.Read("match")!);
        Assert.Equal((false, true), (next.Exists("match 3"), next.Exists("match 4")));
    }

    [Fact]
    public void A_folder_has_one_game_at_a_time()
    {
        using (FolderClaim.Take(folder.Path))
            Assert.Null(FolderClaim.Take(folder.Path));
        using var next = FolderClaim.Take(folder.Path);
        Assert.NotNull(next);
    }

    [Fact]
    public async Task A_game_started_while_the_last_one_closes_gets_its_folder()
    {
        var last = FolderClaim.Take(folder.Path)!;
        // Take blocks while it waits, so it runs on another thread and leaves this one free to
        // release the first claim.
        var next = Task.Run(() => FolderClaim.Take(folder.Path, patience: 60));
        // The pause lets the second Take meet the claim while it is still held.
        await Task.Delay(150);
        last.Dispose();
        using var claim = await next;
        Assert.NotNull(claim);
    }
}
