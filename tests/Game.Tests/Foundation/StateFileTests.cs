/*
 * Tests the encrypted state files through two savers, beach with psv.xml and wallet with myps.xml,
 * and through Fragile, a small state type that can fail while it is being written. The savers are
 * given no host, yet what they save turns up in host.Data, where the tests read the raw bytes or
 * put broken ones in their place. The host field therefore stands before the savers, as fields are
 * initialised in the order of their declaration.
 */
using System.Security.Cryptography;
using System.Text;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Foundation;

public sealed class StateFileTests
{
    readonly Host host = new(new());
    readonly PrefsStateSaver beach = new();
    readonly MyXMLPrefs wallet = new();

    [Fact]
    public void A_record_comes_back_with_every_field()
    {
        // The id holds markup characters, a letter beyond ASCII and a control character that XML
        // 1.0 does not allow. total_wins is left unset and has to come back as its default "0".
        beach.SaveMyPrefs(
            new()
            {
                deviceId = "Zoë's <laptop> & \u0001",
                total_coins = "-5",
                unlocked_stadiums = "2;2;",
            }
        );
        var read = beach.LoadMatchState()!;
        Assert.Equal(
            ("Zoë's <laptop> & \u0001", "-5", "2;2;", "0"),
            (read.deviceId, read.total_coins, read.unlocked_stadiums, read.total_wins)
        );
    }

    [Fact]
    public void The_file_is_the_plain_cipher_text_of_the_document()
    {
        wallet.SavePrefsTokens(7);
        // The key bytes serve as the initialisation vector as well. CBC takes one of 16 bytes and
        // UTF-16 spends two on a character, so ENCRYPT_KEY has to be eight characters long.
        using var aes = Aes.Create();
        aes.Key = Encoding.Unicode.GetBytes(GameData.ENCRYPT_KEY);
        string text = Encoding.UTF8.GetString(aes.DecryptCbc(host.Data.Read("myps.xml")!, aes.Key));
        Assert.StartsWith("<?xml version=\"1.0\" encoding=\"utf-8\"?><prefs_state", text);
        Assert.Contains("<prefs_tokens>7</prefs_tokens></prefs_state>", text);
    }

    [Fact]
    public void A_file_that_cannot_be_read_counts_as_none()
    {
        beach.SaveMyPrefs(new() { total_coins = "70" });
        byte[] whole = host.Data.Read("psv.xml")!;
        // In turn: an empty file, one cut at a block boundary, one whose length is no multiple of
        // 16, and three that decrypt well but hold an unclosed root, a foreign root and a document
        // type with an entity.
        foreach (
            byte[] broken in new[]
            {
                [],
                whole[..^16],
                whole[..^3],
                Enciphered("<prefs_state>"),
                Enciphered("<other/>"),
                Enciphered("<!DOCTYPE prefs_state [<!ENTITY x \"9\">]><prefs_state><total_coins>&x;</total_coins></prefs_state>"),
            }
        )
        {
            host.Data.Write("psv.xml", broken);
            Assert.Null(beach.LoadMatchState());
        }
    }

    [Fact]
    public void A_write_that_breaks_off_leaves_the_old_file()
    {
        // The first save has to succeed, because the second must fail over an existing file for
        // "kept" to prove anything.
        new Fragile { First = "kept" }.Save("fragile.xml");
        Assert.ThrowsAny<Exception>(() => new Fragile { First = "lost", Breaks = true }.Save("fragile.xml"));
        Assert.Equal("kept", Fragile.Load("fragile.xml")!.First);
    }

    [Fact]
    public void The_first_change_without_a_file_makes_a_fresh_one()
    {
        // The first 50 coins only create the record, which starts at "0". After that 0 + 50 - 80
        // gives -30, so the balance may fall below zero. Stadium ids are appended with a semicolon
        // after each.
        beach.AddCoins(50);
        Assert.Equal("0", beach.LoadMatchState()!.total_coins);
        beach.AddCoins(50);
        beach.DeductCoins(80);
        beach.UpdateStadiums(2);
        beach.UpdateStadiums(11);
        Assert.Equal((-30, "2;11;"), (beach.GetPrefsTotalCoins(), beach.GetPrefsUnlockedStadiums()));
    }

    [Fact]
    public void The_wallet_opens_with_the_first_tokens()
    {
        // Without tokens the count reads -1 and the used flag isn't kept. That -1 is no balance to
        // add to: AddTokens(2) leaves 2, not 1, and 2 - 3 gives the final -1.
        wallet.SetPrefsTokensUsed(1);
        Assert.Equal((-1, 0), (wallet.GetPrefsTokens(), wallet.IsPrefsTokensUsed()));
        wallet.AddTokens(2);
        wallet.SetPrefsTokensUsed(1);
        wallet.DeductTokens(3);
        Assert.Equal((-1, 1, host.Device.Identifier), (wallet.GetPrefsTokens(), wallet.IsPrefsTokensUsed(), wallet.GetPrefsDeviceId()));
    }

    /// <summary>
    /// Each unwanted character becomes one underscore, so the six in "../../" give six. The ë is
    /// replaced too: letters beyond ASCII don't count.
    /// </summary>
    [Theory]
    [InlineData("../../etc/passwd", "______etc_passwd")]
    [InlineData("Zoë 99", "Zo__99")]
    [InlineData("PAK_3_001", "PAK_3_001")]
    public void Names_in_paths_keep_letters_digits_and_underscores(string name, string safe) => Assert.Equal(safe, SafeName.Of(name));

    /// <summary>
    /// Encrypts just as the savers do, with the key as initialisation vector, so that a case fails
    /// on its XML and not on its decryption.
    /// </summary>
    static byte[] Enciphered(string text)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.Unicode.GetBytes(GameData.ENCRYPT_KEY);
        return aes.EncryptCbc(Encoding.UTF8.GetBytes(text), aes.Key);
    }

    /// <summary>Can break in the middle of being written.</summary>
    public sealed class Fragile : EncryptedStateFile<Fragile>
    {
        internal bool Breaks;
        public string First { get; set; } = "";
        public string Last
        {
            // The getter runs while the object is being written, so the exception falls into a
            // Save that has already begun.
            get => Breaks ? throw new IOException() : "";
            set => _ = value;
        }
    }
}
