using SkiaSharp;
using Zorvanta.Game.Tournaments.Records;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Tournaments.Views;

/// <summary>A match's result in words and in colour.</summary>
static class ResultLabel
{
    public static string GetMatchResult(MatchFixture fixture, string won) =>
        !fixture.isFinished ? "-"
        : fixture.Winner is { } winner ? winner + won
        : "TIE";

    /// <summary>The result of a finished match for one team: W, L or T.</summary>
    public static char LetterFor(MatchFixture fixture, string team) =>
        fixture.Winner == null ? 'T'
        : fixture.Winner == team ? 'W'
        : 'L';

    public static SKColor ColorOf(char letter) =>
        letter switch
        {
            'W' => Tone.Good,
            'L' => Tone.Danger,
            _ => Tone.Muted,
        };
}
