using Zorvanta.Game.Match.Looks;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Rain;

/// <summary>Both sides with their scores, as the two screens of a rainy match show them.</summary>
static class RainTeams
{
    public static void Show(Ui ui, Host host, TeamLine first, TeamLine second, float y, float width, float height, float age)
    {
        int order = 0;
        foreach (var team in (ReadOnlySpan<TeamLine>)[first, second])
        {
            int space = Math.Max(team.Score.IndexOf(' '), 0);
            var (away, seen) = Ease.Enter(age, order, 200);
            ui.Show(new TeamHead(TeamBadge.Of(host, team.Flag), team.Name, team.Score[..space], team.Score[space..].Trim()), Space.Margin - away, y, width, height, seen);
            y += height + Space.Near;
            order += 2;
        }
    }
}
