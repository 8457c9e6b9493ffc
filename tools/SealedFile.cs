/*
 * Enciphers an XML document with the key from a JSON settings file and saves it to each output
 * path.
 */
using System.Text.Json;
using System.Xml;
using Zorvanta.Game.Foundation.Files;

namespace Zorvanta.Tools;

/// <summary>Data as the game ships it: enciphered with the key of its settings.</summary>
static class SealedFile
{
    public static void Save(XmlDocument data, string settings, params ReadOnlySpan<string> outputs)
    {
        // JsonDocument refuses comments unless told to skip them.
        using var values = JsonDocument.Parse(File.ReadAllBytes(settings), new() { CommentHandling = JsonCommentHandling.Skip });
        using var key = EncryptedDataFile.CreateDES(values.RootElement.GetProperty("encryptKey").GetString()!);
        foreach (string output in outputs)
        {
            // Encrypt changes the document it is given, so each output starts from a fresh copy
            // and the caller's data stays readable.
            var copy = (XmlDocument)data.CloneNode(deep: true);
            EncryptedDataFile.Encrypt(copy, copy.DocumentElement!.Name, key, EncryptedDataFile.KeyName);
            copy.Save(output);
        }
    }
}
