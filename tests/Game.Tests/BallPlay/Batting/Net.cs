using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Platform;
using BallLength = Zorvanta.Game.BallPlay.BallLengthIndicator.BallLength;

namespace Zorvanta.Game.Tests.BallPlay.Batting;

/// <summary>A net: two batsmen, a ball, and a machine that bowls any ball one likes.</summary>
sealed class Net
{
    public const float Frame = 1 / 60f;

    // For each length: how far from the crease it pitches, and how high it comes to the stumps.
    static readonly (float Pitch, float Height)[] lengths = [default, (6, 2), (20, 4.5f), (38, 7), (50, 11), (64, 15.5f)];

    public Net(int difficulty = 2, int seed = 1, Action<Platform.Scenes.SceneDirector>? addMore = null, float confidence = 1.4f)
    {
        Host = new(new() { Seed = seed });
        Host.Preferences.Set(GameData.PREFS_MATCH_DIFFICULTY, difficulty);
        Host.Scenes.Register(new("Net", scene =>
        {
            scene.Add("ball").Add<Ball>();
            scene.Add("nerves").Add<Nerves>(nerves => nerves.Stretch = confidence);
            BattingSide.AddTo(scene);
            addMore?.Invoke(scene);
        }));
        Host.Scenes.Load("Net");
        Host.Frame(0);
        Batting.SetControlType(MatchManager.ControlType.Manual);
        Ready();
    }

    public Host Host { get; }
    public Ball Ball => Host.Scenes.Find<Ball>()!;
    public BattingController Batting => Host.Scenes.Find<BattingController>()!;
    public Batsman Striker => Batting.GetStriker();

    /// <summary>The same players who faced the last ball take guard for the next.</summary>
    public void Ready()
    {
        Ball.Stop();
        Batting.Ready();
        Batting.StartBatting();
    }

    /// <summary>How long a ball of this type takes to the stumps, between its quickest (0) and its slowest (1).</summary>
    public static float Seconds(Bowling.BowlingType type, float slow = 0.5f) => type switch
    {
        Bowling.BowlingType.RightArmFast or Bowling.BowlingType.LeftArmFast => float.Lerp(0.85f, 1, slow),
        Bowling.BowlingType.RightArmMediumFast or Bowling.BowlingType.LeftArmMediumFast => float.Lerp(0.9f, 1.1f, slow),
        _ => float.Lerp(1.05f, 1.4f, slow),
    };

    /// <param name="line">Where it comes to the stumps, to the right of the middle one as the bowler sees it.</param>
    public void Bowl(Bowling.BowlingType type, BallLength length, float line = -1.5f, float slow = 0.5f)
    {
        const float end = 104;
        var (before, height) = lengths[(int)length];
        var hand = new Vector3((int)type is 0 or 1 or 4 or 5 ? -6 : 6, 20, -84);
        var pitch = new Vector3(line * 0.7f + hand.X * 0.1f, 0, 88.4f - before);
        float after = (end - pitch.Z) / (end - hand.Z) * 1.1f, seconds = Seconds(type, slow);
        Batting.BowlerDecidedBallPitchAndDirection(Ball, pitch, new(line, height, end), length, type, freeHit: false);
        Ball.Stop();
        Ball.SetPosition(hand);
        Ball.RemoveAllDestinations();
        Ball.AddDestination(pitch, seconds * (1 - after));
        Ball.AddDestination(new(line, height, end), seconds * after);
        Ball.Reset();
        Ball.FakeThrow(PlayerType.Bowler);
        Batting.BallDelivered(Ball, noball: false);
    }

    /// <summary>Waits for the moment, then swipes. False when the ball has gone by.</summary>
    public bool SwipeWhen(Batsman.ActionTime timing, float angle, bool isLoft = false)
    {
        Batting.LoftToggle = isLoft;
        for (int frame = 0; frame < 120; frame++)
        {
            if (Striker.GetPlayProperty(Batting.GetPlayType(angle, isLoft, Striker.IsLeftHand)) is not { } shot) return false;
            if (Striker.GetActionTime(shot.hitTrigger.GrabPoint) == timing)
            {
                Batting.PlayShot(angle);
                return true;
            }
            Host.Frame(Frame);
        }
        return false;
    }

    /// <summary>Lets the ball come to the bat, or past it.</summary>
    public void Wait(float seconds = 0.8f)
    {
        for (float passed = 0; passed < seconds && Ball.Thrower == PlayerType.Bowler; passed += Frame) Host.Frame(Frame);
    }

    /// <summary>A meter that never moves: shots take this many times as long as their page says.</summary>
    sealed class Nerves : Platform.Scenes.Component, IConfidenceMeter
    {
        public float Stretch { get; set; }
        public int Blocks { get; private set; }
        public float CalculateBallReachTime(float reachTime) => reachTime * Stretch;
        public float GetCurrentConfidence() => 50;
        public float GetStrikerConfidence() => 50;
        public void BatsmanDefended() => Blocks++;
        public void SetBatsman(IPlayer player) { }
        public void SetBowler(IPlayer player) { }
        public void BatsmanSecuredRuns(int runs) { }
        public void BallReachedBoundary() { }
        public void BallReachedSixer() { }
        public void BallMissed() { }
        public void BatsmanHurted() { }
        public void Wicket() { }
        public void WideOrNoBall() { }
        public void IncrementBatsmanConfidence(IBatsman batsman) { }
        public void Reset() { }
        public void OverComplete() { }
        public void InningsReset() { }
    }
}
