/*
 * Builds the card of a match as plain text, one block for each team: the total, the batsmen, the
 * extras and the bowlers it faced, with the result as the last line.
 */
using System.Text;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Desktop.Simulate;

/// <summary>Writes a match's scorecard as a newspaper does.</summary>
static class CardPrinter
{
    public static string Text(Score score, string result)
    {
        var text = new StringBuilder();
        foreach (var team in score.GetTeams().Values)
        {
            // Six balls make an over, so 27 balls faced are shown as 4.3.
            text.AppendLine(
                $"{team.team.name}  {team.totalRunsSecured}/{team.totalWicketsLost}  ({team.totalBallsFaced / 6}.{team.totalBallsFaced % 6} overs)"
            );
            // Batsmen who are neither out nor playing are left out.
            foreach (var card in team.batsmenScore.Values.Where(static card => card.isOut || card.isPlaying))
            {
                string how = card.isOut ? card.wicketBy : "NOT OUT";
                text.AppendLine($"  {card.name, -22} {how, -42} {card.runs, 4} ({card.balls})  4s {card.fours}  6s {card.sixes}");
            }
            var extras = team.extras;
            text.AppendLine($"  extras: byes {extras.byes}, leg byes {extras.legByes}, wides {extras.wide}, no-balls {extras.noBall}");
            // The bowlers of this innings belong to the other side, so they are looked up in the
            // opponent's record. One who has bowled only three balls still counts, as 0.3.
            foreach (
                var card in score
                    .GetTeam(score.GetOpponentTeamOf(team.team.id).id)
                    .bowlersInfo.Values.Where(static card => card.overs + card.balls > 0)
            )
                text.AppendLine($"  {card.name, -22} {card.overs}.{card.balls}-{card.maidens}-{card.runs}-{card.wickets}");
        }
        return text.AppendLine(result).ToString();
    }
}
