using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Selection;

/// <summary>What a row of a selection says about a player.</summary>
/// <param name="Figures">What he has done so far, parted by '|'.</param>
readonly record struct PlayerLine(Icon Role, string Name, string Style, int Skill, string Figures = "");
