using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Platform;
using static Zorvanta.Game.Match.Rules.MatchManager;

namespace Zorvanta.Game.Match.Rules.Balls;

/// <summary>From the end of one ball to the release of the next.</summary>
sealed class NextDelivery(MatchEngine engine) : EnginePart(engine)
{
    /// <summary>Prepares everybody for the next delivery. Returns false if no ball follows.</summary>
    public bool Ready()
    {
        Participants.Ball.Enable(true);
        Engine.View.SetMatchLighting(Engine.Rain.Weather.IsDark);
        if (Progress.HasInningsEnded || Mode.HasEndedElsewhere)
            return false;
        Host.Time.Scale = GameData.DEFAULT_TIME_SCALE;
        Progress.Status = GameStatus.GameStarted;
        Engine.FreeHits.ReadyNextBall(); // While the last ball is still the one in play.
        Engine.InPlay = new(Host);
        Engine.View.EnableGameUI(true);
        ReadyField();
        Scorer.Reset();
        if (Scorer.BallsComplete == 0)
            Engine.Saving.SaveMatch(); // So that toss and openers are kept if the player leaves during the first ball.

        bool overBegins = Scorer.BallsCompletePerOver == 0;
        if (overBegins && Mode.UmpiresChangeEveryOver)
            Umpires.SwapUmpires();
        Screens.AttackBalls.Ready(overBegins);
        Batting.PlayStrikerIdleAnim();
        Mode.BallReady();
        if (Mode.OffersKit && Progress.PlayerBats && Scorer.GetBatsmanScore(Scorer.StrikerId).balls == 0)
            Screens.OfferKit();
        if (Mode.HasTutorial)
            StartTutorial();
        Replays.Stop();
        Bowling.SetBowlerInitPos();
        return true;
    }

    public void StartPlay()
    {
        Batting.StartBatting();
        Batting.PlayStrikerIdleAnim();
        Bowling.StartBowling();
    }

    public void BowlerStartedBowling()
    {
        Replays.Record();
        TellAll(static listener => listener.BowlerStartedBowling());
    }

    public void BowlerSideChanged(BowlingSide side) => TellAll(listener => listener.BowlerSideChanged(side));

    /// <summary>Every ball counts at its release. A wide or no-ball is taken back from the count later.</summary>
    public void BallDelivered(IBall ball, bool noball)
    {
        InPlay.Type = noball ? BallType.NoBallFreeHit : BallType.GoodBall;
        Engine.FreeHits.BallDelivered(noball);
        InPlay.Enter(State.BallDelivered);
        Engine.RunRules.AddRuns(0); // So that the ball stands on the strip of this over, and the striker gains confidence.
        Scorer.AddBalls(1);
        TellAll(listener => listener.BallDelivered(ball, noball));
        Engine.DeadBalls.Watch();
        Engine.DeadBalls.WatchRest();
    }

    void ReadyField()
    {
        TellAll(static listener => listener.Ready());
        Participants.Stadium.EnableAudienceAnim(false);
        var striker = Batting.GetStriker();
        Confidence.SetBatsman(striker);
        Confidence.SetBowler(Bowling.GetBowler());
        Stumps.BatsmanSide(striker.IsLeftHand ? BallDetector.Side.Left : BallDetector.Side.Right);
        Umpires.SetLegUmpire(striker.IsLeftHand);
    }

    // The lessons for batting and for bowling each return in every match until the player has finished them or switched them off.
    void StartTutorial()
    {
        string lesson = Progress.PlayerBats ? GameData.PREFS_TUTORIALS_BATTING : GameData.PREFS_TUTORIALS_BOWLING;
        if (Preferences.Get(lesson, 0) == 0)
            Preferences.Switch(GameData.PREFS_TUTORIALS, true);
        Participants.Tutorial.Inititalize(Progress.PlayerTeam);
        Participants.Tutorial.StartPlay();
    }
}
