using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation;

/// <summary>The winners get their cup, and a newcomer his cap.</summary>
public interface IPresentationCeremonyCutScene
{
    void StartCapPresentationCeremony(XMLGamePlayers.Team team, Action callback);

    void StartPresentationCeremony(
        XMLGamePlayers.Team winningTeam,
        XMLGamePlayers.Player momPlayer,
        BatsmanScore topScorer,
        bool isTournamentFinals,
        Action callback
    );
}
