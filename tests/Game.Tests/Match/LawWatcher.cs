/*
 * Compares the scoreboard before and after a ball with what the laws allow. Look runs after every
 * frame: when a new ball is ready, it takes a Standing, judges the difference from the previous
 * one and starts afresh. While a ball is in play, it gathers what the scoreboard won't tell later,
 * such as the end that was broken. No next ball follows the last one of the match, so JudgeResult
 * has to be called once the result is shown. Breaches are collected, not thrown.
 */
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
    // Off a no-ball, four runs, four more after an over-throw, and a four after the next one.
    const int MostRunsOfABall = 13;

    readonly ScoreController scorer = host.Scenes.Require<ScoreController>();
    readonly StumpController stumps = host.Scenes.Require<StumpController>();
    readonly BattingController batting = host.Scenes.Require<BattingController>();
    readonly StatsMenu result = host.Scenes.Require<StatsMenu>();
    /// <summary>
    /// Ids of the batsmen found out in this innings, which Look clears when the innings changes.
    /// </summary>
    readonly HashSet<int> dismissed = [];
    /// <summary>
    /// The ball whose start was last recorded. While it is null, the next ball is recorded but
    /// nothing is judged, because there is no standing from just one ball earlier.
    /// </summary>
    BallInPlay? ball;
    string course = "";
    Standing before;
    Standing now;
    /// <summary>
    /// The first stumps hit during this ball, or null. Later hits don't replace it.
    /// </summary>
    StumpLocation? brokenEnd;
    /// <summary>
    /// Follows the running batsmen until a wicket is seen, and then stays as it was in that frame.
    /// </summary>
    int batsmanForStrikersEnd;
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
        // A ball is judged only when its successor is ready, so its states are kept here for the
        // messages of Note.
        if (ball is { HasEnded: true })
            course = string.Join(' ', ball.States);
        // A new ball alone isn't enough. Until the match is Ready, the standing isn't taken, and
        // the check further down returns because the balls differ.
        if (inPlay != ball && Match is { CurrentState: MatchManager.State.Ready, CurrentGameStatus: MatchManager.GameStatus.GameStarted })
        {
            bool isNext = ball != null;
            ball = inPlay;
            now = Standing.Of(Match, Card);
            // Between innings the difference would subtract one side's score from the other's, so
            // the last ball of an innings isn't judged this way.
            if (isNext && now.Innings == before.Innings)
                JudgeBall();
            if (now.Innings != before.Innings)
                dismissed.Clear();
            // The old standing may be replaced only after both judgements, because Note reports
            // the score before the ball from it.
            JudgeCard();
            before = now;
            Story.Add($"{now.Runs}/{now.Wickets}");
            brokenEnd = null;
            isOutGiven = false;
        }
        if (inPlay != ball || inPlay.HasEnded)
            return;
        if (stumps.IsStumpHit)
            brokenEnd ??= stumps.HittedStump;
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
        // Without a revision, the target is one more than the first side made: 121 after 120.
        if (Card.Revision.Target == 0 && target != first.totalRunsSecured + 1)
            Note($"the target was {target} after {first.totalRunsSecured}");
        // The standing in before was taken when the last recorded ball was ready, so a score that
        // had already reached the target means one ball too many.
        if (chase.totalRunsSecured >= target && before.Runs >= target)
            Note("a ball was bowled after the target was reached");
        // A chase may fall short only when its overs are used up or its wickets are gone.
        if (chase.totalRunsSecured < target && Card is { IsOversComplete: false } && Card.Wickets < Card.TotalWickets)
            Note($"the chase ended at {chase.totalRunsSecured}/{Card.Wickets} in {Card.Overs}.{Card.Balls}, with {target} to get");
        // With a target of 121, a chase of 118 is 2 runs short, 120 gives 0 and a tie, and 121
        // gives -1 and a win.
        int runsShort = target - 1 - chase.totalRunsSecured;
        string words = runsShort switch
        {
            < 0 => $"{Name(chase)} WON {Name(first)} BY {Card.TotalWickets - Card.Wickets} WICKET(S)",
            0 => "MATCH TIED",
            > 0 => $"{Name(first)} WON {Name(chase)} BY {runsShort} RUN(S)",
        };
        if (result.Info != words)
            Note($"\"{result.Info}\" is shown, \"{words}\" is right");

        static string Name(Score.Team side) => side.team.country.ToUpperInvariant();
    }

    void WatchDismissal(bool isOut)
    {
        // The frame in which the wicket first shows still updates this. After it, the batsmen may
        // walk or run on without changing who was heading for the end.
        if (!isOutGiven)
            batsmanForStrikersEnd = batting.Running.GetBatsman(StumpLocation.Upper).Id;
        if (isOut && isOutGiven && scorer.RunsTaken > runsWhenOut)
            Note($"the score rose from {runsWhenOut} to {scorer.RunsTaken} after a wicket");
        isOutGiven = isOut;
        runsWhenOut = scorer.RunsTaken;
    }

    void JudgeBall()
    {
        var change = now.Since(before);
        // With 5 or 11 balls complete, a counted ball ends the over. A wide leaves the count as it
        // is, so the over goes on.
        bool endsOver = before.Balls % 6 == 5 && change.Balls == 1;
        bool isLegal = change.Wides + change.NoBalls == 0;
        if (change.Balls != (isLegal ? 1 : 0))
            Note($"{change.Balls} balls were counted for {change}");
        if (change.Runs != change.Bat + change.Byes + change.LegByes + change.Wides + change.NoBalls)
            Note($"the runs don't add up: {change}");
        if (change.Runs is < 0 or > MostRunsOfABall || change.Bat < 0)
            Note($"{change.Runs} runs off a ball");
        if (before.Balls >= before.Length || before.Wickets >= 10 || (before.Target > 0 && before.Runs >= before.Target))
            Note("a ball was bowled after the innings");
        // The bowler has to change exactly when the over ends, so a missing change is as wrong as
        // an early one.
        if ((now.Bowler != before.Bowler) != endsOver)
            Note(endsOver ? "a bowler bowls two overs in a row" : "another bowler finishes the over");
        if (before.IsFreeHit && change.Wickets > 0 && HowOut() != WicketType.RunOut)
            Note("out off a free hit");
        // A no-ball grants a free hit, a wide keeps one that was already due, and a legal ball
        // uses it up.
        if (now.IsFreeHit != (change.NoBalls > 0 || (before.IsFreeHit && !isLegal)))
            Note($"free hit: {now.IsFreeHit}, after {change}");
        if (batting.Lineup.Mode == BattingController.Mode.StrikerOnly)
            return;
        // A wicket has to match one of the two who were in before. If neither is marked as out,
        // Gone is 0 and the new batsman can't be judged.
        if (change.Wickets == 0)
            JudgeStrike(change, endsOver);
        else if (change.Wickets > 1 || Gone == 0)
            Note($"{change.Wickets} wickets off one ball");
        else
            JudgeNewBatsman(change, endsOver);
    }

    void JudgeStrike(Standing change, bool endsOver)
    {
        bool haveCrossed = RunsRun(change) % 2 != 0;
        var pair = (before.Striker, before.NonStriker);
        // An odd number of runs and the end of an over each swap the strike, and together they
        // cancel out. A single off the third ball changes the striker, a single off the sixth
        // doesn't.
        if (haveCrossed != endsOver)
            pair = (before.NonStriker, before.Striker);
        if ((now.Striker, now.NonStriker) != pair)
            Note($"the wrong man is on strike after {change}, over: {endsOver}");
    }

    void JudgeNewBatsman(Standing change, bool endsOver)
    {
        // One of the old pair must be out, which JudgeBall has made sure of. Whoever of the new
        // pair isn't the one who stays is the next batsman.
        int gone = Gone;
        int stays = before.Striker == gone ? before.NonStriker : before.Striker;
        int next = now.Striker == stays ? now.NonStriker : now.Striker;
        if (now.Striker != stays && now.NonStriker != stays)
            Note("both batsmen are new after one wicket");
        // Add returns false for a man who was already out earlier in the innings. The set also
        // catches a next batsman who was dismissed some balls ago.
        if (!dismissed.Add(gone) || dismissed.Contains(next) || next == gone)
            Note($"batsman {next} bats twice");
        var how = HowOut();
        if (how != WicketType.RunOut && RunsRun(change) > 0)
            Note($"{RunsRun(change)} runs count although a batsman was out {how}: {change}");

        // The new batsman takes the end of the man who is out. If they were running when the ball was caught, it is the end he ran to.
        bool isAtStrikersEnd = how switch
        {
            WicketType.RunOut => brokenEnd != StumpLocation.Lower,
            WicketType.Caught => batsmanForStrikersEnd == gone,
            _ => true,
        };
        // The new batsman faces if he is at the striker's end, unless the over has ended, which
        // gives the strike to the other end. Bowled off the sixth ball: true and true, so the man
        // who stays faces.
        bool faces = isAtStrikersEnd != endsOver;
        if ((now.Striker == next) != faces)
            Note($"the wrong man is on strike after {how} at the {brokenEnd} end, {RunsRun(change)} run, over: {endsOver}");
    }

    // Boundaries aren't run, and the penalty for a wide or a no-ball isn't either.
    static int RunsRun(Standing change) => change.Runs - Math.Min(1, change.Wides + change.NoBalls);

    /// <summary>Which of the two who were in before the ball is out, or 0.</summary>
    int Gone => Array.Find([before.Striker, before.NonStriker], id => Card.IsBatsmanOut(id));

    WicketType? HowOut() => Gone == 0 ? null : Game.Match.Scorecard.HowOut.Read(Card.GetBatsmanScore(Gone).wicketBy);

    void JudgeCard()
    {
        foreach (string fault in ScorecardCheck.FaultsOf(Card))
            Note(fault);
        if (now.Striker == now.NonStriker || Card.IsBatsmanOut(now.Striker) || Card.IsBatsmanOut(now.NonStriker))
            Note("somebody bats who is out");
    }

    /// <summary>
    /// Reports the score from before the ball, not the one after it, together with the states that
    /// ball went through.
    /// </summary>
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

        /// <summary>
        /// The runs off the bat are summed from the batsmen's own cards and not taken from the
        /// total, which gives JudgeBall something to check the total against.
        /// </summary>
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

        /// <summary>
        /// Only the running counts are subtracted. Innings, batsmen, bowler, free hit, length and
        /// target keep their later values, so they don't describe a change.
        /// </summary>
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
