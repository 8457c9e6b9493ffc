using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Match.Engine;

/// <summary>Who bats and who bowls next.</summary>
sealed class Selections(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>Asks for the opening pair or the next batsman.</summary>
    public void SelectBatsmen() =>
        Batting.SelectBatsman(enableSelection: true, enableManualSelection: Progress.PlayerBats && Mode.PlayerPicksBatsmen);

    /// <summary>The opening pair is chosen: everybody takes the field, and a bowler is chosen.</summary>
    public void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker)
    {
        Scorer.SetBatsmen(striker, nonStriker);
        Scorer.SetStriker(striker.id);
        Scorer.SetNonStriker(nonStriker.id);
        WalkOut(striker, nonStriker, Bowling.SelectBowler);
    }

    /// <summary>The fielders take the field, and the openers follow.</summary>
    public void WalkOut(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, Action then)
    {
        var entry = CutScenes.PlayersEntry;
        Fielding.AssignFaceToPlayers(Squads, Progress.PlayerTeam);
        entry.StartFieldersEntryScene(() => entry.StartBatsmenEntryScene(striker, nonStriker, Batting.BattingTeam.flag, then));
    }

    /// <param name="hotUpdate">He was bowling already when the match was resumed or overs were simulated: whoever asked leads on.</param>
    public void BowlerSelected(XMLGamePlayers.Player bowler, BowlingType bowlingType, bool hotUpdate)
    {
        Scorer.SetBowler(bowler.id);
        Fielding.AssignPlayers(Squads, bowler, Progress.PlayerTeam);
        Fielding.OverComplete(bowlingType, Setup.MatchOvers, Scorer.TotalOversComplete);
        Engine.AttackBalls.BowlerSelected(hotUpdate);
        if (!hotUpdate)
            CutScenes.BowlerIntro.StartBowlerIntroScene(Bowling.BowlingTeam.flag, Bowling.GetBowler(), Engine.Deliveries.Ready);
    }

    /// <summary>A new batsman comes in for the one who is out.</summary>
    public void NewBatsmanSelected(XMLGamePlayers.Player newBatsman, XMLGamePlayers.Player oldBatsman)
    {
        Scorer.SetBatsmen(newBatsman, oldBatsman);
        Commentary.Play(Comment.NextBatsmanEntry);
        Batting.SetStrikerAndNonStriker();
        Engine.Saving.SaveMatch();
        if (!Mode.TakesOverAfterWicket())
            CutScenes.BatsmanEnter.StartBatsmenEnterScene(Batting.BattingTeam.flag, newBatsman, PlayOn);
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

    // After a wicket on an over's last ball the next over begins without a look at the scorecard.
    void PlayOn()
    {
        if (!Engine.IsOver)
        {
            Engine.Deliveries.Ready();
            return;
        }
        Engine.View.EnableGameUI(false);
        Confidence.OverComplete();
        Engine.BallEnd.NextOver();
    }
}
