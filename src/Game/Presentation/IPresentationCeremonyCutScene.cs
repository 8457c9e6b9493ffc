using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>The winners get their cup, and a newcomer his cap.</summary>
public interface IPresentationCeremonyCutScene
{
    void StartCapPresentationCeremony(XMLGamePlayers.Team team, Action callback);

    /// <param name="winningTeam">The empty record after a tie.</param>
    void StartPresentationCeremony(
        XMLGamePlayers.Team winningTeam,
        XMLGamePlayers.Player momPlayer,
        BatsmanScore topScorer,
        bool isTournamentFinals,
        Action callback
    );
}
