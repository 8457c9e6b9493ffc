using System.Text;
using System.Text.Json;
using Zorvanta.Game.Match.Scorecard;

namespace Zorvanta.Desktop.Simulate;

/// <summary>Writes a match's scorecard as a newspaper does, or as one line of JSON.</summary>
static class CardPrinter
{
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    public static string Text(Score score, string result)
    {
        var text = new StringBuilder();
        foreach (var team in score.GetTeams().Values)
        {
            text.AppendLine($"{team.team.name}  {team.totalRunsSecured}/{team.totalWicketsLost}  ({team.totalBallsFaced / 6}.{team.totalBallsFaced % 6} overs)");
            foreach (var card in Batted(team))
            {
                string how = card.isOut ? card.wicketBy : "NOT OUT";
                text.AppendLine($"  {card.name,-22} {how,-42} {card.runs,4} ({card.balls})  4s {card.fours}  6s {card.sixes}");
            }
            var extras = team.extras;
            text.AppendLine($"  extras: byes {extras.byes}, leg byes {extras.legByes}, wides {extras.wide}, no-balls {extras.noBall}");
            foreach (var card in Bowled(score.GetTeam(score.GetOpponentTeamOf(team.team.id).id)))
                text.AppendLine($"  {card.name,-22} {card.overs}.{card.balls}-{card.maidens}-{card.runs}-{card.wickets}");
        }
        return text.Append(result).ToString();
    }

    public static string Json(Score score, string result, int seed) => JsonSerializer.Serialize(
        new
        {
            seed,
            result,
            innings = score.GetTeams().Values.Select(team => new
            {
                team.team.id,
                runs = team.totalRunsSecured,
                wickets = team.totalWicketsLost,
                balls = team.totalBallsFaced,
                team.extras,
                batsmen = Batted(team),
                bowlers = Bowled(score.GetTeam(score.GetOpponentTeamOf(team.team.id).id)),
            }),
        },
        json);

    static IEnumerable<Score.BatsmanScore> Batted(Score.Team team) => team.batsmenScore.Values.Where(card => card.isOut || card.isPlaying);

    static IEnumerable<Score.BowlersInfo> Bowled(Score.Team team) => team.bowlersInfo.Values.Where(card => card.overs + card.balls > 0);
}
