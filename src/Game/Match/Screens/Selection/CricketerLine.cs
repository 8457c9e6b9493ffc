using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>What a row of a selection says about a cricketer.</summary>
/// <param name="Figures">A bowler's figures, separated by '|'.</param>
readonly record struct CricketerLine(Icon Role, string Name, string Style, int Skill, string Figures = "");
