using Zorvanta.Game.BallPlay.Shots;
using Result = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Match.Rules.ComputerBatting;

/// <summary>Where the computer hits a ball, the shots that do so, and their outcome.</summary>
sealed record ChosenShot(float Angle, IReadOnlyList<PlayType> Kinds, Result Result);
