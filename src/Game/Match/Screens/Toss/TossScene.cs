/*
 * Fills in the steps that TossSequence leaves open: who comes, how the coin falls and how the toss
 * ends. TossCoin runs after the call; if the player has won, the chain stops until Decide,
 * otherwise the opponents' choice is drawn at random. Both ways lead to ShakeHands, which
 * schedules Finish.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Screens.Toss;

/// <summary>The older toss, with an umpire, a fair coin and a handshake.</summary>
sealed class TossScene : TossSequence
{
    const string UmpireWaits = "umpire_relax";

    internal override TossPeople ChoosePeople()
    {
        var squads = Require<XMLGamePlayers>();
        return new(
            studio => Captain(studio, squads.GetPlayerTeamCaptain(), squads.GetMyCurrentTeam()),
            studio => Captain(studio, squads.GetOpponentTeamCaptain(), squads.GetMyOpponentTeam()),
            Umpire,
            UmpireWaits,
            UmpireWaits
        );
    }

    internal override void Decide(bool bat)
    {
        base.Decide(bat);
        ShakeHands(bat ? Team.Batting : Team.Bowling);
    }

    protected override void TossCoin()
    {
        bool fallsHeads = Utility.Random(0, 2) == 1;
        // Won when coin and call agree, so tails called and tails fallen, both false, give true.
        TossWon = fallsHeads == IsHeads;
        if (TossWon == true)
        {
            Shown = Panel.TossWon;
            Stage.ShowJoy(playerWon: true);
            return;
        }
        bool theyBowl = Utility.Random(0, 2) == 1;
        Shown = theyBowl ? Panel.OpponentBowls : Panel.OpponentBats;
        ShakeHands(theyBowl ? Team.Batting : Team.Bowling);
    }

    // Other captains come in practice clothes.
    static Character Captain(Studio studio, XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        var (person, dress) = TeamWear.Of(studio, player, team, Outfit.Fielder);
        return new(person, team.teamType is "ODI" or "PLC" or "TEST" ? dress : Dress.Practice);
    }

    Character Umpire(Studio studio)
    {
        string costume = GameData.DIR_UMPIRE_COSTUMES + (Match.GetCurrentMatchFormat() == GameData.TEST ? "test" : "odi");
        return Umpires.AtTheStumps(studio.Costumes.Find(costume) ?? Dress.Practice.Costume);
    }

    /// <summary>
    /// playerTeam is what the player's side does first, even if the opponents chose: when they
    /// bowl, it is Batting. The wait leaves the decision readable, and a skip runs Finish at once.
    /// </summary>
    void ShakeHands(Team playerTeam)
    {
        Stage.ShakeHands();
        Then(DecisionSeconds, () => Finish(playerTeam));
    }
}
