using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Match.Screens.Selection;

/// <summary>The words about a player in a row of a selection.</summary>
/// <param name="Figures">What he has done so far, parted by '|'.</param>
readonly record struct PlayerLine(Icon Role, string Name, string Style, int Skill, string Figures = "");
