using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using System.Xml.Serialization;
using Zorvanta.Platform;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>
/// A record of plain texts that is kept between runs: one enciphered XML file in the player's data folder, with the fields in the order in
/// which the record declares them. A file that is missing or can't be read is no record.
/// </summary>
/// <typeparam name="R">The record itself. Its XmlRoot names the root element.</typeparam>
public abstract class EncryptedStateFile<R>
    where R : EncryptedStateFile<R>
{
    static readonly XmlSerializer serializer = new(typeof(R));
    static readonly ConcurrentDictionary<string, XmlSerializer> serializersByRoot = [];

    // A flipped bit turns a whole block into noise. That may still pass for XML, but hardly for UTF-8.
    static readonly UTF8Encoding strictUtf8 = new(false, throwOnInvalidBytes: true);

    /// <param name="root">The root element, for a record that several files hold under different names.</param>
    public void Save(string fileName, string? root = null) => EncryptAndSerialize((R)this, fileName, root);

    public static R? Load(string fileName, string? root = null) =>
        Host.Current.Data.Read(fileName, content => Understand(content, fileName, root));

    static R? Understand(byte[] content, string fileName, string? root)
    {
        try
        {
            using var reader = XmlReader.Create(
                new StringReader(Decipher(content)),
                new() { DtdProcessing = DtdProcessing.Prohibit, CheckCharacters = false }
            );
            return SerializerFor(root).Deserialize(reader) as R;
        }
        catch (Exception e) when (e is CryptographicException or InvalidOperationException or DecoderFallbackException)
        {
            Host.Current.Log.Warn($"{fileName} makes no sense: {e.Message}");
            return null;
        }
    }

    public static void EncryptAndSerialize(R record, string fileName, string? root = null)
    {
        using var aes = Cipher();
        Host.Current.Data.Write(fileName, aes.EncryptCbc(Encoding.UTF8.GetBytes(GetXML(record, root)), aes.Key));
    }

    /// <summary>Despite its name, this only deciphers a file, and returns its text; null if there is no file.</summary>
    public static string? DecryptAndDeserialize(string fileName) =>
        Host.Current.Data.Read(fileName) is { } content ? Decipher(content) : null;

    static string Decipher(byte[] content)
    {
        using var aes = Cipher();
        return strictUtf8.GetString(aes.DecryptCbc(content, aes.Key));
    }

    public static string GetXML(R record, string? root = null)
    {
        var text = new Utf8Writer();
        using (var writer = XmlWriter.Create(text, new() { CheckCharacters = false }))
            SerializerFor(root).Serialize(writer, record);
        return text.ToString();
    }

    static XmlSerializer SerializerFor(string? root) =>
        root == null ? serializer : serializersByRoot.GetOrAdd(root, name => new(typeof(R), new XmlRootAttribute(name)));

    // In these files, the key is also the initialisation vector.
    static Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = Encoding.Unicode.GetBytes(GameData.ENCRYPT_KEY);
        return aes;
    }

    /// <summary>Makes the document's declaration name the encoding of the file.</summary>
    sealed class Utf8Writer : StringWriter
    {
        public override Encoding Encoding => Encoding.UTF8;
    }
}
