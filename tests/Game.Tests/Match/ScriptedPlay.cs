using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Tests.Match;

/// <summary>
/// Plays balls as ball play and fielding would report them, and knows by the laws of cricket what each of them is worth. Without a ball
/// of the test's own it draws one: the same score of the same match always brings the same ball.
/// </summary>
public sealed class ScriptedPlay : Component
{
    /// <summary>What a ball should add to the scorecard.</summary>
    public record struct Worth(int Bat = 0, int Byes = 0, int Wides = 0, int NoBalls = 0, bool IsOut = false)
    {
        public readonly int Total => Bat + Byes + Wides + NoBalls;
        public readonly bool IsLegal => Wides + NoBalls == 0;
    }

    readonly TestBall ball = new();
    Worth expected;
    Card before;
    bool isOpen;

    public MatchManager Match { get; private set; } = null!;
    public ScoreController Score { get; private set; } = null!;
    public ScriptedBatting Batting { get; private set; } = null!;
    public int Seed { get; set; }

    /// <summary>Bowls in place of the drawn balls.</summary>
    public Func<IEnumerator<Wait>>? NextBall { get; set; }

    public int BallsBowled { get; private set; }

    /// <summary>The ball is still in the bowler's hand.</summary>
    public bool IsBowlerReady => isOpen && Match.CurrentState == MatchManager.State.Ready;

    public List<string> Faults { get; } = [];

    List<XMLGamePlayers.Player> BowlingSide => Score.GetScore().GetBowlingTeam().players;

    public void Expect(Worth worth) => expected = worth;

    // The reports that make up a ball.

    public void Deliver(bool noball = false)
    {
        ball.Thrower = PlayerType.Bowler;
        ball.GroundPitchCount = 0;
        Match.BowlerStartedBowling();
        Match.BallDelivered(ball, noball);
    }

    public void Hit(Shot shot = Shot.Single_Level_1, bool inTheAir = false)
    {
        Batting.LastStrikeResult = shot;
        ball.Thrower = PlayerType.Batsman;
        Match.BallPlayed(ball, inTheAir, 90, shot);
        ball.GroundPitchCount = inTheAir ? 0 : 1;
    }

    /// <summary>Touched, but still on its way to the keeper.</summary>
    public void Edge(Shot shot)
    {
        Batting.LastStrikeResult = shot;
        Match.BallPlayed(ball, isLoft: false, shotAngle: 0, shot);
    }

    public void Bounce() => ball.GroundPitchCount++;

    public void Run(int runs)
    {
        for (int run = 0; run < runs; run++)
            Batting.CompleteRun();
    }

    public void Boundary() => Match.BallReachedBoundary(ball);

    public void Pass() => Match.BallReached(ball);

    public void PassWide() => Match.BallOutOfPitch(ball);

    public void HitPads() => Match.BatsmanLegHitByBall(Score.StrikerId, ball);

    public void HitBody(BodyPart part = BodyPart.Body) => Match.BatsmanHurt(ball, part);

    public void OverThrow() => Match.OverThrow(ball);

    public void BreakWicket(StumpLocation end = StumpLocation.Upper) => Match.StumpHit(new TestStump(end), ball);

    public void Gather(TestFielder fielder)
    {
        Match.BallCaughtByFielder(fielder, ball);
        if (!fielder.IsKeeper)
            ball.Thrower = PlayerType.Fielder;
    }

    /// <summary>A fielder in the deep throws to the keeper, who holds the ball at the stumps.</summary>
    public void Return()
    {
        Gather(Fielder(3, isDeep: true));
        ball.GroundPitchCount++;
        Gather(Keeper());
    }

    public TestFielder Keeper() => new(BowlingSide.Find(static player => player.isWicketKeeper)) { IsKeeper = true };

    public TestFielder Fielder(int place, bool isDeep = false) => new(BowlingSide[place]) { IsInField = !isDeep };

    protected override void OnCreate()
    {
        Match = Host.Scenes.Find<MatchManager>()!;
        Score = Host.Scenes.Find<ScoreController>()!;
        Batting = Host.Scenes.Find<ScriptedBatting>()!;
        var bowling = Host.Scenes.Find<ScriptedBowling>()!;
        bowling.Bowl = Bowl;
        bowling.BallEnded = Check;
    }

    void Bowl()
    {
        if (isOpen)
            Faults.Add($"ball {BallsBowled} never ended");
        (isOpen, expected, before) = (true, default, Card.Of(Score.GetScore()));
        BallsBowled++;
        // The same card brings the same ball, whatever happened to the match in between.
        var random = new Random($"{Seed} {before} {Match.FreeHit}".Aggregate(17, (sum, letter) => sum * 31 + letter));
        Host.Routines.Start(this, NextBall?.Invoke() ?? new RandomBall(this, random).Play());
    }

    void Check()
    {
        if (!isOpen)
            return;
        isOpen = false;
        var now = Card.Of(Score.GetScore());
        var wanted = before.Plus(expected);
        if (now != wanted)
            Faults.Add($"ball {BallsBowled} ({string.Join(' ', Match.States)}): expected {wanted}, got {now}");
    }

    /// <summary>The counters of an innings that a ball can change.</summary>
    public readonly record struct Card(
        int Innings,
        int Runs,
        int Balls,
        int Wickets,
        int Bat,
        int Byes,
        int LegByes,
        int Wides,
        int NoBalls
    )
    {
        public static Card Of(Score score) =>
            new(
                score.Innings,
                score.RunsTaken,
                score.BallsComplete,
                score.Wickets,
                score.GetBatsmenScore().Values.Sum(card => card.runs),
                score.Byes,
                score.LegByes,
                score.Wide,
                score.NoBall
            );

        public Card Plus(Worth ball) =>
            new(
                Innings,
                Runs + ball.Total,
                Balls + (ball.IsLegal ? 1 : 0),
                Wickets + (ball.IsOut ? 1 : 0),
                Bat + ball.Bat,
                Byes + ball.Byes,
                LegByes,
                Wides + ball.Wides,
                NoBalls + ball.NoBalls
            );
    }

    public sealed class TestBall : IBall
    {
        public int GroundPitchCount { get; set; }
        public PlayerType Thrower { get; set; }
    }

    sealed record TestStump(StumpLocation Location) : IStump;
}
