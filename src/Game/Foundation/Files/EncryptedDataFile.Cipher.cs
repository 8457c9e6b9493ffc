using System.Security.Cryptography;
using System.Security.Cryptography.Xml;
using System.Text;
using System.Xml;

namespace Zorvanta.Game.Foundation.Files;

/// <summary>The cipher of the data files: W3C XML Encryption of one element, with its one-time key wrapped in the game's own.</summary>
sealed partial class EncryptedDataFile
{
    /// <summary>What an enciphered file calls the game's key.</summary>
    public const string KeyName = "cOPMWkg";

    /// <summary>The game's key, made from the eight characters of the settings.</summary>
    public static TripleDES CreateDES(string key)
    {
        var des = TripleDES.Create();
        des.Key = MD5.HashData(Encoding.Unicode.GetBytes(key));
        return des;
    }

    public static void Encrypt(XmlDocument Doc, string ElementToEncrypt, SymmetricAlgorithm Alg, string KeyName)
    {
        if (Doc.GetElementsByTagName(ElementToEncrypt)[0] is not XmlElement element)
            throw new XmlException("The specified element was not found");
        var cipher = new EncryptedXml();
        cipher.AddKeyNameMapping(KeyName, Alg);
        EncryptedXml.ReplaceElement(element, cipher.Encrypt(element, KeyName), content: false);
    }

    /// <summary>Deciphers every enciphered element in place. A plain document stays as it is.</summary>
    public static void Decrypt(XmlDocument Doc, SymmetricAlgorithm Alg, string KeyName)
    {
        var cipher = new EncryptedXml(Doc) { Resolver = XmlResolver.ThrowingResolver };
        cipher.AddKeyNameMapping(KeyName, Alg);
        cipher.DecryptDocument();
    }
}
