using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Rules.Engine;

/// <summary>Who bats and who bowls next.</summary>
sealed class Selections(MatchEngine engine) : EnginePart(engine)
{
    public XMLGamePlayers.Player NewBatsman { get; private set; }

    /// <param name="isPairKnown">Whether the pair at the crease only has to be confirmed.</param>
    public void SelectBatsmen(bool isPairKnown = false) =>
        Batting.SelectBatsman(enableSelection: !isPairKnown, enableManualSelection: Progress.PlayerBats && Mode.PlayerPicksBatsmen);

    /// <summary>For the opening pair.</summary>
    public void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker)
    {
        Scorer.SetBatsmen(striker, nonStriker);
        Scorer.SetStriker(striker.id);
        Scorer.SetNonStriker(nonStriker.id);
        Engine.Flow.EndStep();
    }

    /// <param name="isMidOver">Whether he only goes on with his over, after the match was resumed or overs were simulated.</param>
    public void BowlerSelected(XMLGamePlayers.Player bowler, BowlingType bowlingType, bool isMidOver)
    {
        Scorer.SetBowler(bowler.id);
        Fielding.AssignPlayers(Squads, bowler, Progress.PlayerTeam);
        Fielding.OverComplete(bowlingType, Setup.MatchOvers, Scorer.TotalOversComplete); // Sets the field for him.
        Screens.AttackBalls.BowlerSelected(isMidOver);
        if (!isMidOver)
            Engine.Flow.EndStep();
    }

    public void NewBatsmanSelected(XMLGamePlayers.Player newBatsman, XMLGamePlayers.Player partner)
    {
        NewBatsman = newBatsman;
        Scorer.SetBatsmen(newBatsman, partner);
        Batting.SetStrikerAndNonStriker();
        Engine.Saving.SaveMatch();
        Engine.Flow.EndStep();
    }

    /// <summary>Puts the scorecard's batsmen and bowler on the field, and shows the score.</summary>
    public void RefreshCards()
    {
        Batting.UpdateBatsmenScore();
        Bowling.UpdateBowlersInfo();
        Scorer.UpdateScores();
    }

    /// <summary>The next of the opponents who can come in, or 0.</summary>
    public int GetNextAIBatsmanId()
    {
        var opponents = Squads.GetMyOpponentTeam();
        var cards = Scorer.GetTeam(opponents.id).batsmenScore;
        return opponents.players.Find(player => cards[player.id] is { isOut: false, isPlaying: false }).id;
    }
}
