/*
 * Describes the command "film" and its options, and ties them to a FilmMaker. Create only builds
 * the description: no folder is made and no window opened until the action runs with the values
 * that were given.
 */
using System.CommandLine;
using Zorvanta.Desktop.Commands;
using Zorvanta.Game.Match.Headless;

namespace Zorvanta.Desktop.Film;

/// <summary>Films whole balls as somebody sees them who plays, to judge whether a match can be followed.</summary>
static class FilmCommand
{
    public static Command Create()
    {
        var folder = new Argument<string>("folder")
        {
            Description = "Where the sheets go: some for each ball, and balls.txt, which tells what happened",
        };
        var role = Options.WithDefault("--role", "Whose eyes it is seen with", SeenMatch.Role.Watches);
        var balls = Options.Number("--balls", "How many balls", 6, static n => n > 0);
        var seed = Options.WithDefault("--seed", "The same chance every time", 1);
        var size = Options.Size("Of each picture");
        // As FilmMaker plays 60 frames a second, the default takes about every tenth of them.
        var every = Options.WithDefault("--every", "Seconds from picture to picture", 1 / 6f);
        // The number may be null, so that leaving the option out differs from skipping after 0
        // seconds.
        var skips = new Option<double?>("--skip-after")
        {
            Description =
                "Seconds after a ball's result at which whoever sees it skips the rest; without it, all replays and scenes are filmed",
            HelpName = "SECONDS",
        };
        var rules = new Option<bool>("--full-rules") { Description = "With LBW, reviews and rain, which are off as delivered" };
        var command = new Command("film", "Film strips of a match's balls, six pictures a second")
        {
            folder,
            role,
            balls,
            seed,
            size,
            every,
            skips,
            rules,
        };
        command.SetAction(given =>
            UsageException.Guard(() =>
            {
                // The film is made and disposed of inside Guard, so that a failure while it opens
                // passes through there as well as one while it shoots. A folder that exists
                // already is used as it is, and without a size the usual one is taken.
                using var film = new FilmMaker(
                    Directory.CreateDirectory(given.GetRequiredValue(folder)),
                    given.GetValue(size) ?? FilmMaker.UsualSize,
                    given.GetValue(every)
                );
                film.Shoot(given.GetValue(role), given.GetValue(balls), given.GetValue(seed), given.GetValue(skips), given.GetValue(rules));
            })
        );
        return command;
    }
}
