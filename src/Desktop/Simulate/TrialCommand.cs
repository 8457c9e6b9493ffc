/*
 * Defines the trial command, which measures how players of different skill fare at each level.
 * Create declares the options, and its action gathers them into one Habits value, builds a Trial
 * for each chosen pair of level and skill, and prints one or two tables. The local Print plays
 * each trial just before its line is written, and Line lays out the averages. Habit translates the
 * words that the lofts and runs options share.
 */
using System.CommandLine;
using Zorvanta.Desktop.Commands;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Headless.People;

namespace Zorvanta.Desktop.Simulate;

/// <summary>Has people of three skills play whole matches by hand at every level, and prints a line for each.</summary>
static class TrialCommand
{
    const string AsHeLikes = "as-he-likes";
    const string Always = "always";
    const string Never = "never";

    static readonly string[] levels = ["EASY", "MEDIUM", "HARD"];

    public static Command Create()
    {
        var matches = Options.Number("--matches", "For each line", 40, static n => n > 0);
        var overs = Options.Number("--overs", "Overs of an innings: 1, 2, 5, 10, 15, 20 or 50", 2, MatchSetup.IsMatchLength);
        var cores = Options.Number("--cores", "Matches that are played at once", 2, static n => n > 0);
        // The empty name, which is the default, lets every skill through the filter in the action.
        var only = Options.OneOf("--skill", "Only this one", ["", .. Skill.All.Select(static skill => skill.Name)], "");
        // Left out, the level is 0, which the action takes as all three levels.
        var level = Options.Number("--difficulty", "Only this level: 1 easy, 2 medium, 3 hard", 0, static n => n is >= 1 and <= 3);
        var lofts = Options.OneOf("--lofts", "When he lofts", [AsHeLikes, Always, Never], AsHeLikes);
        var runs = Options.OneOf("--runs", "When he presses RUN after a hit", [AsHeLikes, Always, Never], AsHeLikes);
        var follows = Options.WithDefault<float?>("--follows-button", "Presses RUN only this many seconds after it lights up", null);
        var length = Options.OneOf("--length", "What he bowls", Enum.GetNames<BallLength>(), nameof(BallLength.UnKnown));
        var pace = Options.WithDefault<float?>("--pace", "Where he stops the speed meter, from 0 to 1", null);
        var attacks = new Option<bool>("--attacks") { Description = "Every ball that he bowls is an attack ball" };
        var field = Options.WithDefault("--field", "The fields that he sets when he is offered them: \"Death yorkers,Spread spin\"", "");
        var command = new Command("trial", "People of three skills play whole matches by hand, without a window")
        {
            matches,
            overs,
            cores,
            only,
            level,
            lofts,
            runs,
            follows,
            length,
            pace,
            attacks,
            field,
        };
        command.SetAction(given =>
        {
            // An empty field text becomes null rather than a list with one empty name, and the
            // comparison further down relies on that null.
            var habits = new Habits(
                Habit(given.GetValue(lofts)),
                Habit(given.GetValue(runs)),
                given.GetValue(follows),
                Enum.Parse<BallLength>(given.GetValue(length)!),
                given.GetValue(pace),
                given.GetValue(attacks),
                given.GetValue(field) is { Length: > 0 } names ? names.Split(',') : null
            );
            var skills = Skill.All.Where(skill => given.GetValue(only) is "" || given.GetValue(only) == skill.Name).ToList();
            // The lines go level by level, and within a level by skill. With --difficulty 2 and
            // one skill chosen, a single trial is left.
            var trials = Enumerable
                .Range(1, 3)
                .Where(difficulty => given.GetValue(level) is 0 || given.GetValue(level) == difficulty)
                .SelectMany(difficulty => skills.Select(skill => new Trial(skill, difficulty, given.GetValue(overs)) { Habits = habits }))
                .ToList();
            Print("Bowls to field", trials);
            // The two values are equal only if length, pace, attacks and fields were all left at
            // their defaults. Then a second table shows the same people with plain bowling, for
            // comparison; once any of the four is chosen, the first table already shows what was
            // asked for.
            if (habits == habits with { Length = BallLength.UnKnown, Pace = null, Attacks = false, Fields = null })
                Print("Bowls one ball", trials.ConvertAll(static trial => trial with { Habits = trial.Habits.WithPlainBowling() }));

            void Print(string who, List<Trial> lines)
            {
                // The 17 places are those of the level (8) and the skill (9) in Line. A width
                // changed here must be changed there too.
                Console.WriteLine($"{who, -17}won %   made   for | concedes   for | twos %  run out   ran");
                foreach (var trial in lines)
                    Console.WriteLine(Line(trial, trial.Play(given.GetValue(matches), given.GetValue(cores))));
            }
        });
        return command;
    }

    /// <summary>
    /// Levels count from 1 and the array from 0, so difficulty 3 reads HARD at index 2.
    /// </summary>
    static string Line(Trial trial, Trial.Outcome all) =>
        $"{levels[trial.Difficulty - 1], -8}{trial.Skill.Name, -9}{all.Won, 5:0}{all.Runs, 7:0.0}{all.WicketsLost, 6:0.0} |"
        + $"{all.Conceded, 9:0.0}{all.WicketsTaken, 6:0.0} |{all.Twos, 7:0.0}{all.RunOuts, 9:0.00}{all.Ran, 6:0.0}";

    /// <summary>
    /// Three answers in a bool?: null leaves the choice to the player, always gives true, and any
    /// other word gives false.
    /// </summary>
    static bool? Habit(string? word) => word == AsHeLikes ? null : word == Always;
}
