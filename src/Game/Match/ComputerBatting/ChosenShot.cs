using Zorvanta.Game.BallPlay.Shots;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.ComputerBatting;

/// <summary>What the computer does with a ball: where it hits it, with one of which shots, and what that comes to.</summary>
sealed record ChosenShot(float Angle, IReadOnlyList<PlayType> Kinds, Result Result);
