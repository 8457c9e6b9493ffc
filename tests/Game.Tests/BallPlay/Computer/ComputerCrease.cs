using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.AutoPlay;
using Zorvanta.Game.Match.ComputerBatting;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.BallPlay.Computer;

/// <summary>The real match scene, stopped before a ball: a test sets the scene, shows the striker deliveries, and sees what he makes of them.</summary>
sealed class ComputerCrease : IDisposable
{
    // Pitch points for a right-hander.
    public static readonly Vector2 Yorker = new(0, 82),
        WideYorker = new(-3, 82),
        TopOfOff = new(-1, 52),
        Channel = new(-3, 52);
    public static readonly Vector2 HalfVolley = new(0, 68),
        OnThePads = new(3, 68),
        LongHop = new(-7, 38),
        WideHalfVolley = new(-7, 68);
    public static readonly Vector2[] Mixed = [Yorker, Channel, HalfVolley, LongHop, TopOfOff, OnThePads];

    const int Deliveries = 3000;

    readonly FieldingGround ground = new(overs: 20);

    public ComputerCrease()
    {
        Assert.True(ground.PlayUntil(() => ground.Match.CurrentState == MatchManager.State.Ready && Card.BallsComplete > 0, 120));
        Scenes.Find<AutoPilot>()!.Object.Destroy();
        Bowling.SetControlType(ControlType.Manual);
        Bowling.Ready(); // The bowler waits for a player who never comes.
        Situation(overs: 20);
    }

    public SceneDirector Scenes => ground.Host.Scenes;
    public Batsman Striker => Scenes.Find<BattingController>()!.GetStriker();
    public AIBatsman Computer => (AIBatsman)Striker.AI!;
    public BowlingController Bowling => Scenes.Find<BowlingController>()!;

    Score Card => Scenes.Find<ScoreController>()!.GetScore();

    public void Dispose() => ground.Dispose();

    /// <summary>So much of an innings is left. The striker's plan is a run a ball, without end.</summary>
    public void Situation(int overs, int wickets = 10, int target = 0)
    {
        Card.InningsReset(overs, wickets, target, 8, target > 0 ? MatchManager.Innings.Second : MatchManager.Innings.First);
        Computer.SetPredictedRuns(
            new AutoScore.PredictionResult.Runs
            {
                totalRuns = Deliveries,
                totalBalls = Deliveries,
                runsList = [1],
            }
        );
    }

    /// <summary>Nine men in the ring, at these angles.</summary>
    public void SetField(params float[] angles)
    {
        var guard = Scenes.Find<BattingController>()!.StrikerPlace.Position;
        var places = Array.ConvertAll(angles, angle => guard + Vector3.Transform(new Vector3(0, 0, 250), Turn.Yaw(angle)));
        ground.Fielders.Field.SelectFieldingProfile(
            new FieldBook(ground.Host, guard, Scenes.Find<BattingController>()!.Book.Shots).HandMade(places)
        );
    }

    /// <summary>His answers to many quick, straight balls that pitch at these points in turn. Where he leaves one, there is none.</summary>
    public List<AIBatsman.Choice?> Face(Vector2[] points, bool freeHit = false) =>
        [.. Enumerable.Range(0, Deliveries).Select(ball => Computer.Decide(At(points[ball % points.Length]), freeHit))];

    public Delivery At(Vector2 point)
    {
        var pitch = new Vector3(Striker.IsLeftHand ? -point.X : point.X, 0, point.Y);
        return new(
            pitch,
            pitch with
            {
                Y = 5,
                Z = Creases.Bowling,
            },
            BallLengthIndicator.GetBallLength(pitch, false),
            false,
            0.7f,
            Striker.IsLeftHand
        );
    }

    public void Wait(float seconds) => ground.PlayUntil(static () => false, seconds);
}
