/*
 * Reads the words after the command into a record of checked settings. Read walks through the
 * words and passes each option with its value to Take, which stores the value or refuses it; one
 * refusal makes the whole result null. Without words, the initial values stand.
 */
using System.Globalization;
using Zorvanta.Game.Match;

namespace Zorvanta.Desktop.Simulate;

/// <summary>Which matches to play.</summary>
sealed record SimulateOptions
{
    /// <summary>
    /// The defaults in brackets repeat the initial values of the properties below, so both must be
    /// changed together.
    /// </summary>
    public const string Help = """
        simulate: plays whole matches, computer against computer, without a window, and prints their scorecards

          --matches N       how many (1)
          --overs N         overs of an innings: 1, 2, 5, 10, 15, 20 or 50 (5)
          --difficulty N    1 easy, 2 medium, 3 hard (2)
          --teams ID,ID     who plays (IND,AUS)
          --seed N          the first match's seed (1); the next match has the next
          --json            one object with every ball instead of cards
        """;

    public int Matches { get; private set; } = 1;
    public int Overs { get; private set; } = 5;
    public int Difficulty { get; private set; } = 2;
    public int Seed { get; private set; } = 1;
    public (string First, string Second) Teams { get; private set; } = ("IND", "AUS");
    public bool IsJson { get; private set; }

    /// <summary>Null when something isn't understood.</summary>
    public static SimulateOptions? Read(string[] words)
    {
        var options = new SimulateOptions();
        for (int i = 0; i < words.Length; i++)
        {
            // Only --json stands alone. Other options use up the next word through ++i, and one at
            // the very end has no value and is refused. When an option is given twice, the later
            // value wins.
            if (words[i] == "--json")
                options.IsJson = true;
            else if (i + 1 == words.Length || !options.Take(words[i], words[++i]))
                return null;
        }
        return options;
    }

    bool Take(string option, string value)
    {
        // Just two parts match, so ind,aus becomes IND and AUS. With one part or three, the text
        // goes on to the number check and fails there.
        if (option == "--teams" && value.Split(',') is [var first, var second])
        {
            Teams = (first.ToUpperInvariant(), second.ToUpperInvariant());
            return true;
        }
        // The remaining options, the seed included, take whole numbers from 1 up, so the cases
        // below check only what is special to them.
        if (!int.TryParse(value, CultureInfo.InvariantCulture, out int number) || number < 1)
            return false;
        switch (option)
        {
            case "--matches":
                Matches = number;
                return true;
            // When a guard such as this one fails, the switch falls to the default and the value
            // is refused.
            case "--overs" when MatchManager.IsMatchLength(number):
                Overs = number;
                return true;
            case "--difficulty" when number <= 3:
                Difficulty = number;
                return true;
            case "--seed":
                Seed = number;
                return true;
            default:
                return false;
        }
    }
}
