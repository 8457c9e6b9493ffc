using Zorvanta.Tools;
using Zorvanta.Tools.Squads;

// Makes the squad data that the game ships, enciphered, from the almanac: Squads ALMANAC SETTINGS OUTPUT...
if (args is not [var almanac, var settings, .. var outputs])
{
    Console.Error.WriteLine("Squads ALMANAC SETTINGS OUTPUT...");
    return 2;
}

try
{
    SealedFile.Save(Almanac.Read(almanac), settings, outputs);
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
