using Zorvanta.Tools.Sounds.Synthesis;

namespace Zorvanta.Tools.Sounds;

/// <summary>A sound of the game: its name under "assets", and how a take of it is made.</summary>
sealed record Recipe(string Name, int Takes, Func<int, Clip> Make, double Quality = 5)
{
    public Recipe(string name, Func<Clip> make, double quality = 5)
        : this(name, 1, _ => make(), quality) { }

    /// <summary>Several takes get a number behind the name; the game picks one of them by itself.</summary>
    public string FileName(int take) => Takes == 1 ? $"{Name}.ogg" : $"{Name}_{take}.ogg";
}
