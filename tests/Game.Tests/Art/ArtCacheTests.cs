/*
 * Checks when ArtCache makes a thing and when it takes it from memory or from its folder. Ask
 * requests a word and counts in made how often the cache had to call the maker, so the tests tell
 * a stored thing from a new one by that number. A new ArtCache on the same folder stands for a new
 * start of the program.
 */
using Zorvanta.Game.Art;

namespace Zorvanta.Game.Tests.Art;

public sealed class ArtCacheTests : IDisposable
{
    static readonly ArtForm<string> form = new("word", "1", (writer, word) => writer.Write(word), reader => reader.ReadString());

    readonly string folder = Directory.CreateTempSubdirectory("zorvanta-art-").FullName;
    /// <summary>
    /// xUnit creates the class anew for each test, so the count starts at 0 and the folder empty.
    /// </summary>
    int made;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void What_was_made_in_one_start_is_read_in_the_next()
    {
        Assert.Equal("a cap", Ask(new ArtCache(folder), "cap"));
        Assert.Equal("a cap", Ask(new ArtCache(folder), "cap"));
        Assert.Equal(1, made);

        Assert.Equal("a hat", Ask(new ArtCache(folder), "hat"));
        Assert.Equal(2, made);
    }

    [Fact]
    public void Many_who_ask_at_once_wait_for_the_same_thing()
    {
        var cache = new ArtCache(folder);
        var things = new string[64];
        Parallel.For(0, things.Length, i => things[i] = Ask(cache, "cap"));

        Assert.Equal(1, made);
        // The same object, not just equal text: the maker builds a new string at each call.
        Assert.All(things, thing => Assert.Same(things[0], thing));
    }

    [Fact]
    public void A_picture_that_was_let_go_is_read_again_or_made_again_when_its_file_is_gone()
    {
        var picture = new ArtCache(folder).Get(PictureForm.OfGround, "dot", () =>
        {
            made++;
            // The last byte tells which making the pixels come from: 1 was read back from the
            // file, 2 was made after the file had gone.
            return new(1, 1, [1, 2, 3, (byte)made]);
        });
        GC.Collect();
        Assert.Equal([1, 2, 3, 1], picture.Pixels);

        File.Delete(Assert.Single(Directory.GetFiles(folder)));
        Assert.Equal([1, 2, 3, 2], picture.Pixels);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_broken_file_is_made_anew(int length)
    {
        Ask(new ArtCache(folder), "cap");
        using (var file = File.OpenWrite(Assert.Single(Directory.GetFiles(folder))))
            file.SetLength(length);

        Assert.Equal("a cap", Ask(new ArtCache(folder), "cap"));
        Assert.Equal(2, made);
        // The third request shows that the remade file was stored whole, since made stays at 2.
        Assert.Equal("a cap", Ask(new ArtCache(folder), "cap"));
        Assert.Equal(2, made);
    }

    [Fact]
    public void A_folder_that_cannot_be_written_only_costs_time()
    {
        // A file where the cache wants its folder keeps it from storing anything, so each new
        // cache makes the cap again.
        var file = Path.Combine(folder, "taken");
        File.WriteAllText(file, "");

        Assert.Equal("a cap", Ask(new ArtCache(file), "cap"));
        Assert.Equal("a cap", Ask(new ArtCache(file), "cap"));
        Assert.Equal(2, made);
    }

    [Fact]
    public void What_was_unused_the_longest_makes_room()
    {
        Ask(new ArtCache(folder), "cap");
        // Ages the cap's file, so that it is the one to go when room is short.
        File.SetLastWriteTimeUtc(Directory.GetFiles(folder)[0], DateTime.UtcNow.AddDays(-3));
        Ask(new ArtCache(folder), "hat");

        // Allows only the length of one file. The hat is still read, but the cap has gone and is
        // made a third time.
        var cache = new ArtCache(folder, new FileInfo(Directory.GetFiles(folder)[0]).Length);
        Ask(cache, "hat");
        Assert.Equal(2, made);
        Ask(cache, "cap");
        Assert.Equal(3, made);
    }

    [Fact]
    public void What_an_older_version_has_made_is_made_anew()
    {
        Ask(new ArtCache(folder), "cap");
        // This maker doesn't count. That made stays at 1 shows that version 1 is still stored
        // beside version 2.
        Assert.Equal("a new cap", new ArtCache(folder).Get(form with { Version = "2" }, "cap", static () => "a new cap"));
        Assert.Equal("a cap", Ask(new ArtCache(folder), "cap"));
        Assert.Equal(1, made);
    }

    string Ask(ArtCache cache, string thing) => cache.Get(form, thing, () =>
        {
            // Interlocked, because makers could run on several threads at once.
            Interlocked.Increment(ref made);
            return $"a {thing}";
        });
}
