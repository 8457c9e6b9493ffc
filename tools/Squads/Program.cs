using System.Text.Json;
using System.Xml;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Tools.Squads;

// Makes the squad data that the game ships, enciphered, from the almanac: Squads ALMANAC SETTINGS OUTPUT...
if (args is not [var almanac, var settings, .. var outputs])
{
    Console.Error.WriteLine("Squads ALMANAC SETTINGS OUTPUT...");
    return 2;
}

try
{
    var squads = Almanac.Read(almanac);
    using var values = JsonDocument.Parse(File.ReadAllBytes(settings), new() { CommentHandling = JsonCommentHandling.Skip });
    using var key = EncryptedDataFile.CreateDES(values.RootElement.GetProperty("encryptKey").GetString()!);
    foreach (string output in outputs)
    {
        var copy = (XmlDocument)squads.CloneNode(deep: true);
        EncryptedDataFile.Encrypt(copy, "groups", key, EncryptedDataFile.KeyName);
        copy.Save(output);
    }
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
