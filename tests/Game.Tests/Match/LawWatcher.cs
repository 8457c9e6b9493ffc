using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Match;

/// <summary>
/// Sits in the stand and knows the laws. He looks at the field and the scoreboard in every frame, and notes whatever a cricketer would
/// object to.
/// </summary>
sealed class LawWatcher(Host host)
{
    // Four are run, and the same again after an over-throw.
    const int MostRunsOfABall = 13;

    readonly ScoreController scorer = host.Scenes.Require<ScoreController>();
    readonly StumpController stumps = host.Scenes.Require<StumpController>();
    readonly BattingController batting = host.Scenes.Require<BattingController>();
    readonly StatsMenu result = host.Scenes.Require<StatsMenu>();
    readonly HashSet<int> dismissed = [];
    BallInPlay? ball;
    string course = "";
    Standing before;
    Standing now;
    StumpLocation? brokenEnd;
    bool isRunMade;
    bool isOutGiven;
    int runsWhenOut;

    public MatchManager Match { get; } = host.Scenes.Require<MatchManager>();

    public List<string> Breaches { get; } = [];

    /// <summary>The score before each ball.</summary>
    public List<string> Story { get; } = [];

    public int Balls => Story.Count;

    Score Card => scorer.GetScore();

    /// <summary>After every frame.</summary>
    public void Look()
    {
        var inPlay = Match.Engine.InPlay;
        if (Match.IsAutoScoreQueued)
            ball = null; // Overs are about to be played that nobody sees.
        if (ball is { HasEnded: true })
            course = string.Join(' ', ball.States);
        if (inPlay != ball && Match is { CurrentState: MatchManager.State.Ready, CurrentGameStatus: MatchManager.GameStatus.GameStarted })
        {
            bool isNext = ball != null;
            ball = inPlay;
            now = Standing.Of(Match, Card);
            if (isNext && now.Innings == before.Innings)
                JudgeBall();
            if (now.Innings != before.Innings)
                dismissed.Clear();
            JudgeCard();
            before = now;
            Story.Add($"{now.Runs}/{now.Wickets}");
            brokenEnd = null;
            isRunMade = false;
            isOutGiven = false;
        }
        if (inPlay != ball || inPlay.HasEnded)
            return;
        if (stumps.IsStumpHit)
            brokenEnd ??= stumps.HittedStump;
        isRunMade |= batting.IsRunMade;
        WatchDismissal(inPlay.IsDecided && (inPlay.PendingWicket != null || inPlay.Dismissed != null));
    }

    /// <summary>The result is shown.</summary>
    public void JudgeResult()
    {
        foreach (string fault in ScorecardCheck.FaultsOf(Card))
            Note(fault);
        var chase = Card.GetTeam(Card.GetBattingTeam().id);
        var first = Card.GetTeam(Card.GetBowlingTeam().id);
        int target = Card.TargetInForce;
        if (Card.Revision.Target == 0 && target != first.totalRunsSecured + 1)
            Note($"the target was {target} after {first.totalRunsSecured}");
        if (chase.totalRunsSecured >= target && before.Runs >= target)
            Note("a ball was bowled after the target was reached");
        if (chase.totalRunsSecured < target && Card is { IsOversComplete: false } && Card.Wickets < Card.TotalWickets)
            Note($"the chase ended at {chase.totalRunsSecured}/{Card.Wickets} in {Card.Overs}.{Card.Balls}, with {target} to get");
        string words =
            chase.totalRunsSecured >= target ? $"{Name(chase)} WON {Name(first)} BY {Card.TotalWickets - Card.Wickets} WICKET(S)"
            : chase.totalRunsSecured == target - 1 ? "MATCH TIED"
            : $"{Name(first)} WON {Name(chase)} BY {target - 1 - chase.totalRunsSecured} RUN(S)";
        if (result.Info != words)
            Note($"\"{result.Info}\" is shown, \"{words}\" is right");

        static string Name(Score.Team side) => side.team.country.ToUpperInvariant();
    }

    void WatchDismissal(bool isOut)
    {
        if (isOut && isOutGiven && scorer.RunsTaken > runsWhenOut)
            Note($"the score rose from {runsWhenOut} to {scorer.RunsTaken} after a wicket");
        isOutGiven = isOut;
        runsWhenOut = scorer.RunsTaken;
    }

    void JudgeBall()
    {
        var ball = now.Since(before);
        bool isOver = before.Balls % 6 == 5 && ball.Balls == 1;
        bool isLegal = ball.Wides + ball.NoBalls == 0;
        if (ball.Balls != (isLegal ? 1 : 0))
            Note($"{ball.Balls} balls were counted for {ball}");
        if (ball.Runs != ball.Bat + ball.Byes + ball.LegByes + ball.Wides + ball.NoBalls)
            Note($"the runs don't add up: {ball}");
        if (ball.Runs is < 0 or > MostRunsOfABall || ball.Bat < 0)
            Note($"{ball.Runs} runs off a ball");
        if (before.Balls >= before.Length || before.Wickets >= 10 || (before.Target > 0 && before.Runs >= before.Target))
            Note("a ball was bowled after the innings");
        if ((now.Bowler != before.Bowler) != isOver)
            Note(isOver ? "a bowler bowls two overs in a row" : "another bowler finishes the over");
        if (before.IsFreeHit && ball.Wickets > 0 && HowOut() != WicketType.RunOut)
            Note("out off a free hit");
        if (now.IsFreeHit != (ball.NoBalls > 0 || (before.IsFreeHit && !isLegal)))
            Note($"free hit: {now.IsFreeHit}, after {ball}");
        if (batting.Lineup.Mode != BattingController.Mode.StrikerOnly)
            JudgeStrike(ball, isOver);
    }

    void JudgeStrike(Standing ball, bool isOver)
    {
        int[] pair = [before.Striker, before.NonStriker];
        int run = RunsRun(ball);
        if (ball.Wickets == 0)
        {
            bool areChanged = run % 2 != 0 ^ isOver;
            if ((now.Striker, now.NonStriker) != (areChanged ? (pair[1], pair[0]) : (pair[0], pair[1])))
                Note($"the wrong man is on strike after {ball}, over: {isOver}");
            return;
        }
        int gone = Array.Find(pair, id => Card.IsBatsmanOut(id));
        int stays = pair[0] == gone ? pair[1] : pair[0];
        if (ball.Wickets != 1 || gone == 0)
        {
            Note($"{ball.Wickets} wickets off one ball");
            return;
        }
        int next = now.Striker == stays ? now.NonStriker : now.Striker;
        if (now.Striker != stays && now.NonStriker != stays)
            Note("both batsmen are new after one wicket");
        if (!dismissed.Add(gone) || dismissed.Contains(next) || next == gone)
            Note($"batsman {next} bats twice");
        var how = HowOut();
        if (how != WicketType.RunOut && run > 0)
            Note($"{run} runs count although a batsman was out {how}: {ball}");

        // The new batsman takes the end of the man who is out. Two batsmen who have run while a ball was in the air may have crossed.
        bool nextFaces = how == WicketType.RunOut ? brokenEnd != StumpLocation.Lower : true;
        if (how == WicketType.Caught && isRunMade)
            return;
        if (now.Striker == next != nextFaces ^ isOver)
            Note($"the wrong man is on strike after {how} at the {brokenEnd} end, {run} run, over: {isOver}");

        WicketType? HowOut() => Game.Match.Scorecard.HowOut.Read(Card.GetBatsmanScore(gone).wicketBy);
    }

    // Boundaries aren't run, and the penalty for a wide or a no-ball isn't either.
    static int RunsRun(Standing ball) => ball.Runs - Math.Min(1, ball.Wides + ball.NoBalls);

    WicketType? HowOut()
    {
        int gone = Array.Find([before.Striker, before.NonStriker], id => Card.IsBatsmanOut(id));
        return gone == 0 ? null : Game.Match.Scorecard.HowOut.Read(Card.GetBatsmanScore(gone).wicketBy);
    }

    void JudgeCard()
    {
        foreach (string fault in ScorecardCheck.FaultsOf(Card))
            Note(fault);
        foreach (var bowler in Card.GetBowlerInfo().Values)
            if (bowler.overs + (bowler.balls > 0 ? 1 : 0) > Card.MaxBowlerOvers)
                Note($"{bowler.name} bowls more than his {Card.MaxBowlerOvers} overs");
        if (now.Striker == now.NonStriker || Card.IsBatsmanOut(now.Striker) || Card.IsBatsmanOut(now.NonStriker))
            Note("somebody bats who is out");
    }

    void Note(string breach) =>
        Breaches.Add(
            $"innings {now.Innings}, {before.Runs}/{before.Wickets} in {before.Balls / 6}.{before.Balls % 6}: {breach} ({course})"
        );

    /// <summary>How an innings stands, or what a ball has changed.</summary>
    readonly record struct Standing(
        int Innings,
        int Runs,
        int Balls,
        int Wickets,
        int Bat,
        int Byes,
        int LegByes,
        int Wides,
        int NoBalls,
        int Striker,
        int NonStriker,
        int Bowler,
        bool IsFreeHit,
        int Length,
        int Target
    )
    {
        public override string ToString() =>
            $"{Bat} off the bat, {Byes} byes, {LegByes} leg byes, {Wides} wides, {NoBalls} no-balls, {Wickets} out";

        public static Standing Of(MatchManager match, Score score) =>
            new(
                score.Innings,
                score.RunsTaken,
                score.BallsComplete,
                score.Wickets,
                score.GetBatsmenScore().Values.Sum(static card => card.runs),
                score.Byes,
                score.LegByes,
                score.Wide,
                score.NoBall,
                score.StrikerId,
                score.NonStrikerId,
                score.BowlerId,
                match.FreeHit,
                score.TotalBalls,
                score.TargetInForce
            );

        public Standing Since(Standing old) =>
            this with
            {
                Runs = Runs - old.Runs,
                Balls = Balls - old.Balls,
                Wickets = Wickets - old.Wickets,
                Bat = Bat - old.Bat,
                Byes = Byes - old.Byes,
                LegByes = LegByes - old.LegByes,
                Wides = Wides - old.Wides,
                NoBalls = NoBalls - old.NoBalls,
            };
    }
}
