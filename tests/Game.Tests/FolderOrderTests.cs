using ArchUnitNET.Loader;

namespace Zorvanta.Game.Tests;

public class FolderOrderTests
{
    const string Root = "Zorvanta.Game.";

    static readonly string[] order =
    [
        "Foundation",
        "Art",
        "Screens",
        "BallPlay",
        "Fielding",
        "Umpiring",
        "Presentation",
        "Match",
        "Online",
        "FrontEnd",
        "Tournaments",
        "Career",
        "Multiplayer",
        "Nets",
        "Beach",
        "Recipes",
    ];

    [Fact]
    public void Every_folder_uses_only_those_before_it()
    {
        var game = new ArchLoader().LoadAssembly(typeof(ZorvantaGame).Assembly).Build();
        var upwards =
            from type in game.Types
            where Rank(type) >= 0
            from used in type.Dependencies.SelectMany(static use =>
                use.TargetGenericArguments.Select(static argument => argument.Type).Append(use.Target)
            )
            where !used.IsGenericParameter && Rank(used) > Rank(type)
            select $"{type.FullName[Root.Length..]} uses {used.FullName[Root.Length..]}";

        string[] faults = [.. upwards.Distinct()];
        Assert.True(faults.Length == 0, $"Let the lower folder declare an interface or take a callback:\n{string.Join('\n', faults)}");
    }

    /// <summary>Below 0 for what lies in no folder: the scene names that everybody uses, and the game itself.</summary>
    static int Rank(ArchUnitNET.Domain.IType type)
    {
        string space = type.Namespace?.FullName ?? "";
        if (!space.StartsWith(Root, StringComparison.Ordinal))
            return -1;
        int rank = Array.IndexOf(order, space[Root.Length..].Split('.')[0]);
        Assert.True(rank >= 0, $"The folder of {type.FullName} has no place in the order.");
        return rank;
    }
}
