using System.Text.Json;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Tools.Shots;

// Makes the shot table that the game ships, enciphered, from its page of rules: Shots RULES SETTINGS OUTPUT
if (args is not [var rules, var settings, var output])
{
    Console.Error.WriteLine("Shots RULES SETTINGS OUTPUT");
    return 2;
}

try
{
    var table = OutcomeTable.Write(OutcomeRules.Read(rules));
    using var values = JsonDocument.Parse(File.ReadAllBytes(settings), new() { CommentHandling = JsonCommentHandling.Skip });
    using var key = EncryptedDataFile.CreateDES(values.RootElement.GetProperty("encryptKey").GetString()!);
    EncryptedDataFile.Encrypt(table, table.DocumentElement!.Name, key, EncryptedDataFile.KeyName);
    table.Save(output);
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
