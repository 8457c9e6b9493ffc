using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding.Fields;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.ComputerBatting;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Tests.Fielding;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.ComputerBatting;

/// <summary>
/// The real match scene, stopped before a ball: a test gives the striker a plan, shows him deliveries, and sees his answers.
/// </summary>
sealed class ComputerCrease : IDisposable
{
    // Where a ball passes the stumps of a right-hander.
    public const float OnTheStumps = 0;
    public const float JustOutsideOff = -4;
    public const float WellOutsideOff = -7;
    public const float OnThePads = 3;

    const int Overs = 20;
    const int Deliveries = 300;

    // A plan also ends after so many runs or balls for each entry of its list. No test plays that long.
    const int LongestPerEntry = 50;

    readonly FieldingGround ground = new(overs: Overs);

    public ComputerCrease()
    {
        Assert.True(
            ground.PlayUntil(
                () => ground.Match.CurrentState == MatchManager.State.Ready && Card.BallsComplete > 0 && !Bowling.IsBouncerBall,
                120
            )
        );
        Scenes.Find<AutoPilot>()!.Object.Destroy();
        Bowling.SetControlType(ControlType.Manual);
        Bowling.Ready(); // The bowler waits for a player who never comes.
        SetHand(isLeftHanded: false);
        SetField(20, 60, 150, 170, 200, 230, 260, 290, 320);
    }

    public SceneDirector Scenes => ground.Host.Scenes;
    public Batsman Striker => ground.Batting.GetStriker();
    public AIBatsman Computer => (AIBatsman)Striker.AI!;
    public BowlingController Bowling => Scenes.Find<BowlingController>()!;

    Score Card => ground.Match.GetScoreController().GetScore();

    public void Dispose() => ground.Dispose();

    public void SetHand(bool isLeftHanded) =>
        Striker.SetProfile(Striker.GetProfile() with { battingStyle = isLeftHanded ? "Left" : "Right" });

    public void Chase(int target, int ballsLeft = Score.BALLS_PER_OVER * Overs)
    {
        Card.InningsReset(Overs, Score.MAX_WICKETS, target, potentialRunRate: 8, Innings.Second);
        Card.SetTotals(runs: 0, Score.BALLS_PER_OVER * Overs - ballsLeft);
    }

    /// <summary>Nine men in the ring, at these angles.</summary>
    public void SetField(params float[] angles)
    {
        var guard = ground.Batting.StrikerPlace.Position;
        var places = Array.ConvertAll(angles, angle => guard + Vector3.Transform(new Vector3(0, 0, 250), Turn.Yaw(angle)));
        ground.Fielders.Field.SelectFieldingProfile(new FieldBook(ground.Host, guard, ground.Batting.Book.Shots).HandMade(places));
    }

    /// <summary>The runs that he wants off each of the next balls; without any, his plan is used up.</summary>
    public void Plan(params int[] runs) =>
        Computer.SetPredictedRuns(
            new()
            {
                totalRuns = runs.Length * LongestPerEntry,
                totalBalls = runs.Length * LongestPerEntry,
                runsList = [.. runs],
            }
        );

    public ChosenShot? Face(float line = OnThePads, bool freeHit = false)
    {
        float x = Striker.IsLeftHand ? -line : line;
        return Computer.Decide(new(x, 0, 68), new(x, 5, Creases.Bowling), BallLength.Full, freeHit);
    }

    /// <summary>His answers to the same ball, many times over, each with this plan anew.</summary>
    public List<ChosenShot> Answers(int[] plan, float line = OnThePads, bool freeHit = false)
    {
        List<ChosenShot> answers = [];
        for (int i = 0; i < Deliveries; i++)
        {
            Plan(plan);
            if (Face(line, freeHit) is { } shot)
                answers.Add(shot);
        }
        Assert.True(answers.Count > Deliveries / 2);
        return answers;
    }

    public void Wait(float seconds) => ground.Wait(seconds);
}
