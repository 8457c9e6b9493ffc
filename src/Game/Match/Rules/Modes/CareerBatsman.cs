using Zorvanta.Game.Presentation;

namespace Zorvanta.Game.Match.Rules.Modes;

/// <summary>The player's own batsman in a career match.</summary>
/// <param name="Id">His player id in this match's squad.</param>
sealed record CareerBatsman(int Id, bool IsCaptain, bool IsRetired, string StageId, CareerFigures Figures = default);
