using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;
using Zorvanta.Game.Screens.Settings;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;
using State = Zorvanta.Game.Match.MatchManager.State;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>
/// What a match does to those who watch it: a ball on its way to the rope makes them rise, a close finish keeps them loud, and each
/// side's people cheer their own. Most have come for the player's team.
/// </summary>
sealed class CrowdMood : Component
{
    const float RunUp = 0.25f;
    const float AlongTheGround = 0.6f;
    const float HighUp = 0.75f;
    const float BeyondTheRope = 1;

    // In seconds and units: how far ahead everybody sees where the ball will be, and from where on it is high.
    const float Foresight = 1.5f;
    const float High = 30;
    const float RopeIsNear = 60;

    const float CalmsIn = 5;

    // How loud the smaller groups are: the visitors' followers when they cheer, and the home side's when they groan.
    const float Visitors = 0.6f;
    const float Disappointment = 0.8f;

    // From this tension on, people clap together.
    const float Together = 0.2f;
    const float ClapsEndIn = 0.6f;

    float afterglow;
    Voice claps;
    bool isRunningIn;
    State lastState;

    MatchManager Match => field ??= Require<MatchManager>();
    MatchEngine Engine => Match.Engine;
    SoundManager Sounds => field ??= Require<SoundManager>();
    CrowdMurmur Murmur => field ??= Require<CrowdMurmur>();
    Ball Ball => field ??= Require<Ball>();
    Celebration Celebration => field ??= new Celebration(Host.View.Crowd);

    protected override void OnStart()
    {
        Engine.BallOutcomes.Recorded += Answer;
        Require<BowlingController>().DeliveryPlanned += () => isRunningIn = true;
    }

    protected override void OnFrame()
    {
        Host.Audio.IsHushed = Match.IsPauseMenuActive() && !Require<SettingsUIManager>().IsOpen;
        afterglow = MathF.Max(0, afterglow - Time.Delta / CalmsIn);
        var state = Match.CurrentState;
        if (state != lastState)
            Follow(state);
        lastState = state;
        float expected = state == State.BallPlayed ? Expected() : 0;
        float finish = CloseFinish.Tension(Engine);
        float waiting = (isRunningIn ? RunUp : 0) + finish;
        ClapInTime(isRunningIn && finish > Together);
        Celebration.Advance(Time.Delta, MathF.Max(expected, waiting), isOver: isRunningIn);
        Murmur.Tension = MathF.Min(1, MathF.Max(expected, MathF.Max(waiting, afterglow)));
    }

    /// <summary>In the last overs of a close chase the bowler runs in to the beat of all hands.</summary>
    void ClapInTime(bool wanted)
    {
        if (!wanted)
            Host.Audio.Stop(claps, ClapsEndIn);
        else if (!Host.Audio.IsPlaying(claps))
            claps = Sounds.ClapInTime();
    }

    protected override void OnSwitchedOff()
    {
        Host.Audio.IsHushed = false;
        ClapInTime(false);
    }

    void Follow(State state)
    {
        if (state != State.Ready)
            isRunningIn = false;
        if (state == State.BallCaught && Engine.Participants.Batting.LastStrikeResult is Shot.Close or Shot.Unconnected)
            Sounds.Gasp();
    }

    /// <summary>How much the ball off the bat promises.</summary>
    float Expected()
    {
        if (Ball.IsStopped || Ball.Thrower != PlayerType.Batsman)
            return 0;
        if (Ball.GroundPitchCount == 0 && Ball.Height > High)
            return Boundary.IsOut(Ball.NextTargetPosition, RopeIsNear) ? BeyondTheRope : HighUp;
        return Boundary.IsOut(Ball.Position + Ball.Velocity * Foresight) ? AlongTheGround : 0;
    }

    void Answer(BallResult[] results)
    {
        float joy = results.Max(JoyOver);
        if (joy == 0)
            return;
        bool isWicket = results.Any(IsWicket);
        bool isForMost = Match.IsPlayerTeamBatting() != isWicket;
        float seen = MathF.Min(0.6f + joy * 0.5f, 1);
        Celebration.Begin(isForMost ? seen : -seen);
        Sounds.Cheer(isForMost ? joy : joy * Visitors);
        if (isWicket && !isForMost)
            Sounds.Groan(Disappointment);
        afterglow = 1;
    }

    static bool IsWicket(BallResult result) => result is >= BallResult.Wicket_BallCaught_Fielder and <= BallResult.Wicket_StumpHit;

    static float JoyOver(BallResult result) =>
        result switch
        {
            BallResult.Boundary or BallResult.Byes_Boundary => 0.5f,
            BallResult.Sixer or BallResult.Byes_Sixer => 1.05f,
            _ => IsWicket(result) ? 1.3f : 0,
        };
}
