/*
 * Picks a spoken line before a delivery. OnCreate subscribes Speak to the bowling controller's
 * DeliveryPlanned event; Speak gathers the state of the over, the striker and the bowler into a
 * Moment, lets PreBallCommentary choose from it, and plays the result. KindOf reduces the bowler
 * to the one trait that matters most.
 */
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using BowlerKind = Zorvanta.Game.BallPlay.Deliveries.PreBallCommentary.BowlerKind;

namespace Zorvanta.Game.Match;

/// <summary>Says a line about the over so far when the bowler turns at the top of his run-up.</summary>
sealed class PreBallCommentator : Component
{
    /// <summary>
    /// Looked up on first use and then kept, so the component need not exist before it is first
    /// asked for.
    /// </summary>
    MatchManager Match => field ??= Require<MatchManager>();
    BowlingController Bowling => field ??= Require<BowlingController>();

    protected override void OnCreate()
    {
        Bowling.DeliveryPlanned += Speak;
    }

    void Speak()
    {
        // Lines are spoken only for language 1, which is also what an unset preference counts as.
        if (Host.Preferences.Get(GameData.PREFS_COMMENTARY_LANG, 1) != 1)
            return;
        var score = Require<ScoreController>();
        var bowler = Require<Bowler>();
        var balls = score.GetScore().ThisOver;
        // Wickets are counted from this over's balls alone, and IsIntroduced turns true once the
        // over has a ball in it.
        var moment = new PreBallCommentary.Moment(
            score.BallsCompletePerOver,
            score.TotalOversComplete,
            score.RunsPerOver,
            balls.Count(static ball => ball.IsWicket),
            Match.IsRaining(),
            Match.IsFreeHit(),
            Match.GetStrikerPlayerScoreInfo().runs,
            KindOf(bowler),
            bowler.IsSpinBowler,
            IsIntroduced: balls.Count > 0
        );
        // Choose may return null, and then nothing is said.
        if (PreBallCommentary.Choose(moment) is { } line)
            Require<ICommentator>().Play(line);
    }

    /// <summary>
    /// The first match wins, so the order is a ranking: a captain who also leads the wickets is
    /// Captain. A spinner may thus be hidden behind another kind, which is why Speak passes
    /// IsSpinBowler separately.
    /// </summary>
    BowlerKind KindOf(Bowler bowler)
    {
        int id = bowler.GetProfile().id;
        return bowler.IsCaptain ? BowlerKind.Captain
            : id == Match.GetTopWicketTakerId(Bowling.BowlingTeam.id) ? BowlerKind.TopWicketTaker
            : id == Match.GetTopEconomicalBowlerId(Bowling.BowlingTeam.id) ? BowlerKind.TopEconomical
            : bowler.IsAllRounder ? BowlerKind.AllRounder
            : bowler.IsPartTimeBowler ? BowlerKind.PartTime
            : bowler.IsSpinBowler ? BowlerKind.Spinner
            : BowlerKind.Pace;
    }
}
