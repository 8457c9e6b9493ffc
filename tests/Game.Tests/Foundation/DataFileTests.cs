/*
 * Checks how EncryptedDataFile chooses between the document shipped with the game and the
 * enciphered copy in the player's data folder. Ship writes the shipped document and settings and
 * opens a host on them; LoadXMLFromAssest then makes or reads the local copy, Save changes it, and
 * Read by itself makes none. Handing the old data path to Ship plays a new release over a player's
 * existing files.
 */
using System.Text;
using System.Xml;
using SkiaSharp;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class DataFileTests : IDisposable
{
    const string Plain = "<shots><group type=\"fast\">6 &amp; out</group></shots>";

    readonly string assets = Directory.CreateTempSubdirectory("assets-").FullName;
    readonly XmlDocument document = new();
    Host host;

    public DataFileTests() => host = Ship(Plain);

    public void Dispose() => Directory.Delete(assets, recursive: true);

    [Fact]
    public void A_plain_document_becomes_an_enciphered_local_copy_that_reads_the_same()
    {
        Assert.True(File("shots").Read(document));
        Assert.False(host.Data.Exists("shots"));
        Assert.True(File("shots").LoadXMLFromAssest(document));
        Assert.Equal("6 & out", document.SelectSingleNode("/shots/group[@type='fast']")!.InnerText);

        string local = Encoding.UTF8.GetString(host.Data.Read("shots")!);
        Assert.DoesNotContain("group", local);
        foreach (string part in new[] { "xmlenc#Element", "xmlenc#aes256-cbc", "xmlenc#kw-tripledes", ">cOPMWkg</" })
            Assert.Contains(part, local);

        // This load finds the local copy, so equal XML shows that nothing is lost in enciphering
        // and deciphering.
        var again = new XmlDocument();
        Assert.True(File("shots").LoadXMLFromAssest(again));
        Assert.Equal(document.OuterXml, again.OuterXml);
    }

    [Fact]
    public void The_local_copy_is_read_until_the_game_ships_a_newer_document()
    {
        File("shots").LoadXMLFromAssest(document);
        document.DocumentElement!.SetAttribute("mine", "1");
        File("shots").Save(document);
        File("shots").LoadXMLFromAssest(document);
        Assert.Equal("1", document.DocumentElement!.GetAttribute("mine"));

        host = Ship("<shots>new</shots>", host.Data.Path);
        // When the shipped document is newer the callback gets the local one and the shipped one,
        // and what it copies over ends up in the result.
        File("shots")
            .LoadXMLFromAssest(document, (old, fresh) =>
                fresh.DocumentElement!.SetAttribute("old", old.DocumentElement!.GetAttribute("mine"))
            );
        Assert.Equal(("new", "1"), (document.DocumentElement!.InnerText, document.DocumentElement.GetAttribute("old")));
    }

    [Fact]
    public void A_copy_that_was_read_before_is_read_anew_when_it_has_changed()
    {
        using var window = new SKBitmap(8, 8);
        host = new Host(new() { AssetPath = assets, Painter = new PicturePainter(window) });
        File("shots").LoadXMLFromAssest(document);
        byte[] before = host.Data.Read("shots")!;
        document.DocumentElement!.SetAttribute("mine", "1");
        File("shots").Save(document);
        File("shots").LoadXMLFromAssest(document);
        Assert.Equal("1", document.DocumentElement!.GetAttribute("mine"));

        // Puts the earlier bytes back without going through Save. The attribute must be gone
        // again, for which GetAttribute gives an empty string.
        host.Data.Write("shots", before);
        File("shots").LoadXMLFromAssest(document);
        Assert.Equal(("6 & out", ""), (document.InnerText, document.DocumentElement!.GetAttribute("mine")));
    }

    [Fact]
    public void A_broken_local_copy_makes_way_for_the_shipped_document()
    {
        File("shots").LoadXMLFromAssest(document);
        string local = Encoding.UTF8.GetString(host.Data.Read("shots")!);
        // Tries an empty file, one cut short by 40 characters, one with a name changed and an
        // unenciphered one with an entity. Each has to be passed over, or the text would not be
        // that of the shipped document.
        foreach (
            string broken in new[]
            {
                "",
                local[..^40],
                local.Replace("cOPMWkg", "another"),
                "<!DOCTYPE shots [<!ENTITY x \"9\">]><shots>&x;</shots>",
            }
        )
        {
            host.Data.Write("shots", Encoding.UTF8.GetBytes(broken));
            Assert.True(File("shots").LoadXMLFromAssest(document));
            Assert.Equal("6 & out", document.InnerText);
        }
    }

    [Fact]
    public void No_flipped_bit_in_a_local_copy_changes_what_is_read()
    {
        File("shots").LoadXMLFromAssest(document);
        string sound = document.OuterXml;
        byte[] local = host.Data.Read("shots")!;
        for (int at = 0; at < local.Length; at++)
        {
            byte[] damaged = [.. local];
            // Flips one bit in each byte, moving along from byte to byte: byte 10 gets bit 2,
            // which is mask 4.
            damaged[at] ^= (byte)(1 << at % 8);
            System.IO.File.WriteAllBytes(host.Data.PathOf("shots"), damaged);
            Assert.True(File("shots").Read(document));
            // A damaged copy may still be read rightly or be given up for the shipped document,
            // but nothing in between.
            Assert.Contains(document.OuterXml, (string[])[sound, Plain]);
        }
    }

    [Theory]
    [InlineData("short")]
    [InlineData("another8")]
    public void The_players_own_key_leaves_the_shipped_documents_readable(string key)
    {
        File("shots").LoadXMLFromAssest(document);
        // The copy enciphered under the shipped settings becomes a shipped document itself.
        System.IO.File.Move(host.Data.PathOf("shots"), Path.Combine(assets, "sealed"));
        // The player's settings have to be in the data folder before Ship opens a host on it.
        host.Data.Write("settings.json", Encoding.UTF8.GetBytes($$"""{ "encryptKey": "{{key}}" }"""));
        host = Ship(Plain, host.Data.Path);
        Assert.True(File("sealed").LoadXMLFromAssest(document));
        Assert.True(File("sealed").Read(document));
        Assert.Equal("6 & out", document.InnerText);
    }

    [Fact]
    public void Without_any_document_the_reader_says_so()
    {
        Assert.False(File("none").LoadXMLFromAssest(document));
        Assert.Null(document.DocumentElement);
        Assert.False(host.Data.Exists("none"));
    }

    /// <summary>
    /// Hides System.IO.File within this class, which is why the file calls are written out in full.
    /// </summary>
    static EncryptedDataFile File(string name) => new(name);

    Host Ship(string content, string? data = null)
    {
        System.IO.File.WriteAllText(Path.Combine(assets, "shots.xml"), content);
        System.IO.File.WriteAllText(Path.Combine(assets, "settings.json"), "{\"encryptKey\":\"12345678\"}");
        return new(new() { AssetPath = assets, DataPath = data });
    }
}
