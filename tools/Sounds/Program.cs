using Zorvanta.Tools.Sounds;
using Zorvanta.Tools.Sounds.Commentary;
using Zorvanta.Tools.Sounds.Synthesis;

// Makes the sounds, the music and the commentary of the game (needs "oggenc" from the package vorbis-tools):
//   dotnet run -c Release --project tools/Sounds -- assets [part of a name ...]
if (args.Length == 0)
{
    Console.Error.WriteLine("Say where to put the sounds, and which ones if not all: assets [part of a name ...]");
    return 1;
}

string folder = args[0];
foreach (Recipe recipe in Recipes.All.Where(recipe => args.Length == 1 || args[1..].Any(recipe.Name.Contains)))
    for (int take = 1; take <= recipe.Takes; take++)
    {
        string path = Path.Combine(folder, recipe.FileName(take));
        OggFile.Save(recipe.Make(take), path, recipe.Quality);
        Console.WriteLine($"{new FileInfo(path).Length / 1024, 5} KB  {path}");
    }
if (args.Length == 1 || args[1..].Any(Narrator.Folder.Contains))
    Narrator.Record(folder);
return 0;
