using Zorvanta.Game.Career.Challenges;
using Zorvanta.Tools;
using Zorvanta.Tools.Challenges;
using Zorvanta.Tools.Squads;

// Makes the list of challenges that the game ships, enciphered, and the document that holds the chosen one.
if (args is not [var page, var squads, var settings, var list, var current])
{
    Console.Error.WriteLine("Challenges PAGE SQUADS SETTINGS LIST CURRENT");
    return 2;
}

try
{
    var almanac = Almanac.Read(squads);
    var challenges = Story.ReadAll(page).ConvertAll(story => new Situation(story, almanac).ToChallenge());
    SealedFile.Save(ChallengeXml.ListOf(challenges), settings, list);
    SealedFile.Save(ChallengeXml.DocumentOf(challenges[0]), settings, current);
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
