using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where nobody fields.</summary>
sealed class NoFielders : Component, IFielderController
{
    public IFielder? GetBowler() => null;

    public void ChooseTeam(Team team) { }

    public void Enable(bool enable) { }

    public void AssignFaceToPlayers(XMLGamePlayers players, Team playerTeam) { }

    public void AssignPlayers(XMLGamePlayers players, XMLGamePlayers.Player bowler, Team playerTeam) { }

    public void OverComplete(BowlingType bowlingType, MatchOvers oversType, int oversComplete) { }

    public void ThrowToTarget(IFielder fielder, IBall ball, Vector3 target) { }

    public void CancelOverThrowCheck() { }

    public void OverThrow(IBall ball) { }

    public void CancelRetrieve() { }

    public void StopFielding() { }

    public void BallHitPads() { }

    public void Appeal(Vector3 target, AppealType appealType) { }

    public void WicketByFielder(IFielder fielder) { }

    public void WicketCelebrate() { }
}
