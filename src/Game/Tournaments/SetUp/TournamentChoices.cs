/*
 * Holds the pickers for one new tournament and derives the prize and the preferences from them. A
 * series gets an opponent and a number of matches, while other kinds have neither and test the
 * player's team against their first team set. TournamentSetUp draws the cards, reads Prize again
 * as they change, and calls SavePrefsForGameScene before it loads the fixtures.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tournaments.SetUp;

/// <summary>What the player chooses for a new tournament. The fixtures screen reads it from the preferences.</summary>
sealed class TournamentChoices
{
    // The indexes of the teams that are shown first for a series.
    const int INIT_PLAYER_TEAM_ID = 1;
    /// <summary>
    /// Differs from the player's index, so that a series doesn't open with a team against itself.
    /// </summary>
    const int INIT_OPP0_TEAM_ID = 2;

    readonly Host host;
    readonly TournamentKind kind;
    /// <summary>
    /// Null unless the kind is a series.
    /// </summary>
    readonly OptionCard? matches;
    readonly OptionCard overs;
    readonly OptionCard difficulty;

    public TournamentChoices(Host host, TournamentKind kind)
    {
        this.host = host;
        this.kind = kind;
        var options = kind.Options;
        // The first value has to occur in its list, here and for the difficulty, because IndexOf
        // gives -1 for one that doesn't.
        overs = OptionCard.Overs(host, options.Overs, options.Overs.IndexOf(options.FirstOvers));
        difficulty = OptionCard.Difficulty(host, options.Difficulties, options.Difficulties.IndexOf(options.FirstDifficulty));
        if (kind.Rules.IsSeries)
        {
            Player = new(host, "team", options.TeamTypes, INIT_PLAYER_TEAM_ID);
            Opponent = new(host, "opponent", options.TeamTypes, INIT_OPP0_TEAM_ID);
            matches = new("MATCHES", options.Matches, 0, Postcard.Of(host, "ground_a"), count => ($"{count}", "Every match is played"));
            Cards = [matches, overs, difficulty];
        }
        else
        {
            Player = new(host, "team", options.TeamTypes, isEligible: kind.Rules.TeamSets[0].Contains);
            Cards = [overs, difficulty];
        }
    }

    public TeamSide Player { get; }

    /// <summary>Only a series has one.</summary>
    public TeamSide? Opponent { get; }

    /// <summary>
    /// In the order in which they stand on the page, from the left.
    /// </summary>
    public IReadOnlyList<OptionCard> Cards { get; }

    /// <summary>
    /// Without an opponent the comparison is with null, so a league passes.
    /// </summary>
    public bool IsDiffOpponents => Player.Team.id != Opponent?.Team.id;

    /// <summary>
    /// Worked out from the cards at each call. A league passes 0 as its number of matches.
    /// </summary>
    public int Prize => kind.Options.PrizeFor(overs.Value, difficulty.Value, matches?.Value ?? 0);

    public void SavePrefsForGameScene()
    {
        // With no opponent, the player's team type stands in for the opponent's and the opponent's
        // id is passed as null.
        MatchSetup.Choose(
            host.Preferences,
            kind.HandOverFormat,
            Player.Type,
            Player.Team.id,
            (Opponent ?? Player).Type,
            Opponent?.Team.id,
            overs.Value,
            difficulty.Value
        );
        if (matches != null)
            host.Preferences.Set(GameData.PREFS_SERIES_TOTAL_MATCHES, matches.Value);
    }
}
