using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using State = Zorvanta.Game.Match.Rules.MatchManager.State;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>
/// The crowd's reactions to a match: it murmurs louder while a ball is on its way to the rope or the finish is close, claps the bowler in,
/// and reacts to the outcome of each ball.
/// </summary>
sealed class CrowdMood : Component
{
    // How tense each moment is, from 0 to 1.
    const float RunUpTension = 0.25f;
    const float GroundedBallTension = 0.6f;
    const float HighBallTension = 0.75f;
    const float SixTension = 1;

    // From this tension on, people clap in time.
    const float ClappingTension = 0.2f;

    const float ClappingFadeSeconds = 0.6f;

    // How far ahead the crowd can tell where a ball will be.
    const float ForesightSeconds = 1.5f;

    const float HighBallHeight = 30;
    const float NearRopeDistance = 60;

    Voice clapping;
    bool isBowlerRunningIn;
    State lastState;

    MatchManager Match => field ??= Require<MatchManager>();
    MatchEngine Engine => Match.Engine;
    SoundManager Sounds => field ??= Require<SoundManager>();
    CrowdMurmur Murmur => field ??= Require<CrowdMurmur>();
    Ball Ball => field ??= Require<Ball>();
    Celebration Celebration => field ??= new Celebration(Host.View.Crowd);
    CrowdCheers Cheers => field ??= new CrowdCheers(Match, Sounds, Celebration);

    protected override void OnStart()
    {
        Engine.BallOutcomes.Recorded += Cheers.ReactToOutcome;
        Require<BowlingController>().DeliveryPlanned += () => isBowlerRunningIn = true;
    }

    protected override void OnFrame()
    {
        Host.Audio.IsHushed = Match.IsPauseMenuActive() && !Require<SettingsUIManager>().IsOpen;
        var state = Match.CurrentState;
        if (state != lastState)
            Follow(state);
        lastState = state;
        Cheers.Advance(Time.Delta);

        float ballTension = state == State.BallPlayed ? TensionOfBall() : 0;
        float finishTension = CloseFinish.Tension(Engine);
        float tension = MathF.Max(ballTension, finishTension + (isBowlerRunningIn ? RunUpTension : 0));
        ClapInTime(isBowlerRunningIn && finishTension > ClappingTension);
        Celebration.Advance(Time.Delta, tension, isBowlerRunningIn);
        Murmur.Tension = MathF.Min(1, MathF.Max(tension, Cheers.Afterglow));
    }

    protected override void OnSwitchedOff()
    {
        Host.Audio.IsHushed = false;
        ClapInTime(false);
    }

    /// <summary>In the last overs of a close chase, the crowd claps in time while the bowler runs in.</summary>
    void ClapInTime(bool isWanted)
    {
        if (!isWanted)
            Host.Audio.Stop(clapping, ClappingFadeSeconds);
        else if (!Host.Audio.IsPlaying(clapping))
            clapping = Sounds.ClapInTime();
    }

    void Follow(State state)
    {
        if (state != State.Ready)
            isBowlerRunningIn = false;
        var batting = Engine.Participants.Batting;
        if (state == State.BallCaught && (batting.HasMissed || batting.LastStrikeResult == Shot.Close))
            Sounds.Gasp();
    }

    float TensionOfBall()
    {
        if (Ball.IsStopped || Ball.Thrower != PlayerType.Batsman)
            return 0;
        if (Ball.GroundPitchCount == 0 && Ball.Height > HighBallHeight)
            return Boundary.IsOut(Ball.NextTargetPosition, NearRopeDistance) ? SixTension : HighBallTension;
        return Boundary.IsOut(Ball.Position + Ball.Velocity * ForesightSeconds) ? GroundedBallTension : 0;
    }
}
