using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The three who come to a toss, and the two motions of the man between the captains.</summary>
sealed record TossPeople(
    Func<Studio, Character> Captain,
    Func<Studio, Character> Opponent,
    Func<Studio, Character> Referee,
    string RefereeTalks,
    string RefereeListens
);
