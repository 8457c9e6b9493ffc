using Zorvanta.Game.Screens;
using Zorvanta.Platform;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Game.Match.Rain;

/// <summary>Both sides with their scores, as the two screens of a rainy match show them.</summary>
static class RainTeams
{
    public const float Width = 1100;

    /// <summary>Where there is room below them.</summary>
    public const float Below = Top + 2 * Height + 56;

    const float Top = 232,
        Height = 108;

    public static void Show(Ui ui, Host host, TeamLine first, TeamLine second, float age)
    {
        float y = Top;
        int order = 0;
        foreach (var team in (ReadOnlySpan<TeamLine>)[first, second])
        {
            var (away, seen) = Ease.Enter(age, order, 200);
            ui.Show(TeamHead.Of(TeamBadge.Of(host, team.Flag), team.Name, team.Score), Space.Margin - away, y, Width, Height, seen);
            y += Height + Space.Near;
            order += 2;
        }
    }
}
