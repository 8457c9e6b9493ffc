using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>
/// One of the game's own documents, such as the squads. An enciphered copy in the player's data folder contains his changes, and is read
/// first.
/// </summary>
/// <param name="name">The same for the asset and the local copy, without an ending.</param>
sealed partial class EncryptedDataFile(string name)
{
    /// <summary>An attribute of a local copy's root: the checksum of the shipped document from which it was made.</summary>
    const string Edition = "edition";

    // The enciphered element of a local copy has its own checksum as its id.
    const string Id = "Id";
    const string ChecksumMark = "sha256-";

    static readonly Dictionary<(string Edition, string Key), (byte[] Plain, byte[] Local)> firstCopies = [];

    // The deciphered local copies by name. Deciphering takes long, and one scene after another reads the same files.
    static readonly ConcurrentDictionary<string, (byte[] Fingerprint, byte[] Plain)> deciphered = [];

    public string getPath() => Host.Current.Data.PathOf(name);

    /// <summary>
    /// Fills the document and keeps a local copy of it. If the game comes with a newer document than the copy's, that one is read, and
    /// <paramref name="carryOver"/> (old, new) brings over what the player changed.
    /// </summary>
    /// <returns>False if there is neither a usable local copy nor a shipped document. The document is then empty.</returns>
    public bool LoadXMLFromAssest(XmlDocument document, Action<XmlDocument, XmlDocument>? carryOver = null)
    {
        byte[]? shipped = Shipped();
        string? edition = shipped == null ? null : Convert.ToHexString(SHA256.HashData(shipped));
        if (!ReadLocal(document))
            return edition != null && MakeFirstCopy(document, shipped, edition);
        if (edition == null || document.DocumentElement!.GetAttribute(Edition) == edition)
            return true;

        var old = (XmlDocument)document.CloneNode(deep: true);
        if (!ReadShipped(document, shipped))
            return false;
        carryOver?.Invoke(old, document);
        MakeCopy(document, edition);
        return true;
    }

    /// <summary>
    /// Deciphering and enciphering take long. Games without a window, of which many can run in one process, share the work.
    /// </summary>
    bool MakeFirstCopy(XmlDocument document, byte[]? shipped, string edition)
    {
        var kind = (edition, GameData.ENCRYPT_KEY);
        lock (firstCopies)
        {
            if (firstCopies.TryGetValue(kind, out var copy))
            {
                document.Load(new MemoryStream(copy.Plain));
                Host.Current.Data.Write(name, copy.Local);
                return true;
            }
            if (!ReadShipped(document, shipped))
                return false;
            MakeCopy(document, edition);
            if (!Host.Current.HasWindow && Host.Current.Data.Read(name) is { } local)
                firstCopies[kind] = (Encoding.UTF8.GetBytes(document.OuterXml), local);
            return true;
        }
    }

    void MakeCopy(XmlDocument document, string? edition)
    {
        document.DocumentElement!.SetAttribute(Edition, edition);
        Save(document);
    }

    /// <summary>Fills the document without making a local copy, for what another screen wrote.</summary>
    public bool Read(XmlDocument document) => ReadLocal(document) || ReadShipped(document, Shipped());

    /// <summary>Makes the document the local copy. A failure is logged, and the old copy stays.</summary>
    public void Save(XmlDocument document)
    {
        if (document.DocumentElement is not { } plain)
            return;
        try
        {
            string text = document.OuterXml;
            using var key = CreateDES(GameData.ENCRYPT_KEY);
            Encrypt(document, plain.Name, key, KeyName);
            document.DocumentElement!.SetAttribute(Id, ChecksumOf(document.DocumentElement));
            byte[] content = Encoding.UTF8.GetBytes(document.OuterXml);
            Host.Current.Data.Write(name, content);
            Remember(content, GameData.ENCRYPT_KEY, text);
        }
        catch (CryptographicException e)
        {
            Host.Current.Log.Warn($"XML Error: {e.Message}");
        }
        finally
        {
            // The cipher only replaced the root. Putting that back is quicker than deciphering.
            if (document.DocumentElement != plain)
                document.ReplaceChild(plain, document.DocumentElement!);
        }
    }

    byte[]? Shipped() => Host.Current.Assets.Find(name) is { } path ? File.ReadAllBytes(path) : null;

    bool ReadLocal(XmlDocument document)
    {
        document.RemoveAll();
        string key = GameData.ENCRYPT_KEY;
        return Host.Current.Data.Read(name, content => Recall(document, content, key) || Decipher(content) ? document : null) != null;

        bool Decipher(byte[] content)
        {
            if (!TryRead(document, content, getPath(), key))
                return false;
            Remember(content, key, document.OuterXml);
            return true;
        }
    }

    bool Recall(XmlDocument document, byte[] content, string key)
    {
        if (!deciphered.TryGetValue(name, out var last) || !last.Fingerprint.AsSpan().SequenceEqual(FingerprintOf(content, key)))
            return false;
        document.Load(new MemoryStream(last.Plain));
        return true;
    }

    // Games without a window run beside the player's own, and would only replace what his game remembers.
    void Remember(byte[] content, string key, string text)
    {
        if (Host.Current.HasWindow)
            deciphered[name] = (FingerprintOf(content, key), Encoding.UTF8.GetBytes(text));
    }

    static byte[] FingerprintOf(byte[] content, string key) => HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), content);

    bool ReadShipped(XmlDocument document, byte[]? content) => TryRead(document, content, name, CipherKey.Shipped);

    // The cipher alone doesn't notice damage, and returns a few wrong letters.
    static string ChecksumOf(XmlElement encipheredRoot) =>
        ChecksumMark + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(encipheredRoot.InnerText)));

    static bool TryRead(XmlDocument document, byte[]? content, string source, string keyText)
    {
        document.RemoveAll();
        if (content == null)
            return false;
        try
        {
            using var reader = XmlReader.Create(new MemoryStream(content), new() { DtdProcessing = DtdProcessing.Prohibit });
            document.Load(reader);
            var root = document.DocumentElement!;
            string id = root.GetAttribute(Id);
            if (id.StartsWith(ChecksumMark, StringComparison.Ordinal) && id != ChecksumOf(root))
                throw new CryptographicException("It is damaged.");
            using var key = CreateDES(keyText);
            Decrypt(document, key, KeyName);
            if (document.DocumentElement is null or { LocalName: "EncryptedData" })
                throw new CryptographicException("Its cipher is unknown.");
            return true;
        }
        catch (Exception e) when (e is XmlException or CryptographicException or FormatException or ArgumentException)
        {
            Host.Current.Log.Warn($"{source} can't be read and counts as missing: {e.Message}");
            document.RemoveAll();
            return false;
        }
    }
}
