using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The three people at a toss, and two clips for the one between the captains.</summary>
sealed record TossPeople(
    Func<Studio, Character> Captain,
    Func<Studio, Character> Opponent,
    Func<Studio, Character> Referee,
    string RefereeTalks,
    string RefereeListens
);
