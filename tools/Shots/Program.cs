using Zorvanta.Tools;
using Zorvanta.Tools.Shots;

// Makes the shot table that the game ships, enciphered, from its page of rules: Shots RULES SETTINGS OUTPUT
if (args is not [var rules, var settings, var output])
{
    Console.Error.WriteLine("Shots RULES SETTINGS OUTPUT");
    return 2;
}

try
{
    SealedFile.Save(OutcomeTable.Write(OutcomeRules.Read(rules)), settings, output);
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
