using Zorvanta.Desktop.Interface;
using Zorvanta.Game;
using Zorvanta.Platform;

namespace Zorvanta.Desktop.Gallery;

/// <summary>A game that nobody plays, for films and pictures of its matches.</summary>
static class FilmedGame
{
    /// <summary>
    /// Opens a game that the computer plays. Of an earlier one in this folder, only the art is kept, which takes long to make.
    /// </summary>
    /// <param name="hasFullRules">With LBW, reviews and rain, which are off as delivered.</param>
    public static Host Open(DirectoryInfo folder, int seed, bool hasFullRules)
    {
        foreach (var file in folder.GetFiles())
            file.Delete();
        if (hasFullRules)
            File.WriteAllText(Path.Combine(folder.FullName, "settings.json"), """{ "beachProfile": false }""");
        var host = new Host(
            new()
            {
                DataPath = folder.FullName,
                Seed = seed,
                Painter = new SpritePainter(),
                Console = Console.Error,
            }
        );
        ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Install(host);
        return host;
    }
}
