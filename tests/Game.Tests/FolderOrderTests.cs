/*
 * Guards the layering of the code. One test loads a built assembly and lets a type depend only on
 * types whose folder, read from the namespace, has the same or a lower place in a given list; the
 * other searches the platform's documentation for words of cricket.
 */
using System.Reflection;
using ArchUnitNET.Loader;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Stumps;

namespace Zorvanta.Game.Tests;

public class FolderOrderTests
{
    [Theory]
    [InlineData("Zorvanta.Platform", "Geometry Timing Motion Drawing Devices Input Interface Physics Storage Scenes Sound Screens")]
    [InlineData(
        "Zorvanta.Game",
        "Foundation Art Screens BallPlay Fielding Umpiring Presentation Match Online FrontEnd Tournaments Career Multiplayer Nets Beach Recipes"
    )]
    [InlineData("Zorvanta.Game.Match", "Scorecard Rules Screens (loose) Headless")]
    [InlineData("Zorvanta.Server", "Storage Http Rankings Accounts Careers Campaigns Events Rooms")]
    [InlineData("Zorvanta.Desktop", "Drawing Sound Commands Online Window Interface Gallery Film Bench Play Simulate")]
    public void Every_folder_uses_only_those_before_it(string project, string folders)
    {
        string[] order = folders.Split(' ');
        // The program is called by the game's name alone.
        string assembly = project == "Zorvanta.Desktop" ? "Zorvanta" : string.Join('.', project.Split('.').Take(2));
        // The first two parts of the project name make the assembly, so Zorvanta.Game.Match is
        // looked up in Zorvanta.Game.
        var types = new ArchLoader().LoadAssembly(Assembly.Load(assembly)).Build().Types;
        // A dependency counts with its type arguments, so a list of a higher folder's type is
        // found as well as the type itself.
        var upwards =
            from type in types
            where Rank(type) >= 0
            from used in type.Dependencies.SelectMany(static use =>
                use.TargetGenericArguments.Select(static argument => argument.Type).Append(use.Target)
            )
            where !used.IsGenericParameter && Rank(used) > Rank(type)
            select $"{NameIn(type)} uses {NameIn(used)}";

        string[] faults = [.. upwards.Distinct()];
        Assert.True(faults.Length == 0, $"Let the lower folder declare an interface or take a callback:\n{string.Join('\n', faults)}");

        // Below 0 for other projects, and for what lies in no folder and has no place in the order: all may use it.
        int Rank(ArchUnitNET.Domain.IType type)
        {
            string space = type.Namespace?.FullName ?? "";
            // Where the list has no (loose) entry this gives -1 and the type goes unchecked.
            if (space == project)
                return Array.IndexOf(order, "(loose)");
            if (!space.StartsWith(project + ".", StringComparison.Ordinal))
                return -1;
            // Zorvanta.Game.BallPlay.Stumps gives BallPlay, place 3 counted from 0. A folder
            // missing from the list fails the test, so a new one has to be added there.
            int rank = Array.IndexOf(order, space[(project.Length + 1)..].Split('.')[0]);
            Assert.True(rank >= 0, $"The folder of {type.FullName} has no place in the order.");
            return rank;
        }

        string NameIn(ArchUnitNET.Domain.IType type) => type.FullName[(project.Length + 1)..];
    }

    /// <summary>Its documentation has every name that others see, and the comment on it.</summary>
    [Fact]
    public void The_platform_knows_no_cricket()
    {
        string platform = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Zorvanta.Platform.xml"));
        // Parts of words count too, in either case: "wicketkeeper" would fail on Wicket.
        Assert.All([.. Enum.GetNames<PlayerType>(), nameof(Stump), "Wicket"], word =>
            Assert.DoesNotContain(word, platform, StringComparison.OrdinalIgnoreCase)
        );
    }
}
