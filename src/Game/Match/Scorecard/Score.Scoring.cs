/*
 * Keeps the innings counters and both teams' cards in step while runs, balls, wickets and overs
 * are entered or taken back. The sides come first: SetBattingTeam and SetBowlingTeam get cards
 * from CardsOf and point batting and bowling at them, and the scoring methods look players up
 * there. AddRuns, AddBalls and BatsmanOut then change the team's counters and the player's card in
 * one go, crediting the bowler found under BowlerId. OverComplete closes the over last, from the
 * ball count and runs that those calls left behind.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Saving;

namespace Zorvanta.Game.Match.Scorecard;

// How the scorecard is kept. Runs and balls can be taken back; no counter falls below 0.
public sealed partial class Score
{
    /// <summary>Begins an innings. Both teams' cards stay: they tell of the whole match.</summary>
    public void InningsReset(int totalOvers, int totalWickets, int targetRuns, float potentialRunRate, MatchManager.Innings innings)
    {
        Innings = innings == MatchManager.Innings.First ? 1 : 2;
        (TotalOvers, TotalWickets, TargetRuns, PotentialRunRate) = (totalOvers, totalWickets, targetRuns, potentialRunRate);
        (RunsTaken, Wickets, Balls, Overs) = (0, 0, 0, 0);
    }

    /// <summary>Takes over a saved match.</summary>
    internal void SetValues(MatchStateSaver.MatchState.Format saved, Team battingTeam, Team bowlingTeam)
    {
        (Innings, RunsTaken, TargetRuns) = (saved.innings, saved.runs_taken, saved.target_runs);
        (Wickets, TotalWickets) = (saved.wickets, saved.total_wickets);
        (Balls, Overs, TotalOvers) = (saved.balls, saved.overs, saved.total_overs);
        (RunsPerOver, RunsPerBall) = (saved.runsPerOver, saved.runsPerBall);
        (BowlerId, StrikerId, NonStrikerId) = (saved.bowlerId, saved.strikerId, saved.nonStrikerId);
        (MaxBowlerOvers, PotentialRunRate) = (saved.maxBowlerOvers, saved.potentialRunRate);
        (batting, bowling) = (battingTeam, bowlingTeam);
        // Emptied first, so that teams holds just the two saved sides, and the same objects that
        // batting and bowling point to.
        teams.Clear();
        teams[battingTeam.team.id] = battingTeam;
        teams[bowlingTeam.team.id] = bowlingTeam;
    }

    public void SetBattingTeam(XMLGamePlayers.Team team)
    {
        // In the second innings this finds the cards the team bowled with, so its bowling figures
        // stay when it comes in to bat.
        batting = CardsOf(team);
        batting.isBattingTeam = true;
    }

    public void SetBowlingTeam(XMLGamePlayers.Team team)
    {
        bowling = CardsOf(team);
        bowling.isBattingTeam = false;
    }

    public void SetMaxBowlerOvers(int overs) => MaxBowlerOvers = overs;

    /// <summary>
    /// With the bowler's id at 0, the next SetBowler finds no card under it and notes no preceding
    /// bowler across the innings break.
    /// </summary>
    public void InningsComplete() => (StrikerId, NonStrikerId, BowlerId) = (0, 0, 0);

    /// <summary>A new ball begins.</summary>
    public void Reset() => RunsPerBall = 0;

    /// <summary>
    /// Four leg byes add 4 to the team and to extras.legByes, and leave batsman and bowler alone.
    /// Four runs as Wide also go on the bowler's card.
    /// </summary>
    public void AddRuns(int id, int runs, RunType runType)
    {
        batting.totalRunsSecured += runs;
        RunsPerBall = Math.Max(0, RunsPerBall + runs);
        RunsPerOver = Math.Max(0, RunsPerOver + runs);
        RunsTaken = Math.Max(0, RunsTaken + runs);
        if (runType == RunType.Secured)
            UpdateBatsmanRuns(id, runs);
        else
            SetExtras(runs, runType);
        if (runType is RunType.Byes or RunType.LegByes)
            return;
        // Without a known bowler the runs still count for the team; just the bowling figures are
        // skipped.
        if (!bowling.bowlersInfo.TryGetValue(BowlerId, out var bowler))
            return;
        bowler.runs = Math.Max(0, bowler.runs + runs);
        UpdateEconomy(bowler);
    }

    /// <summary>
    /// Both milestone counts are worked out anew from the total, so runs taken back also take back
    /// a fifty. 150 runs give one hundred and, as 150 / 50 % 2 is 1, one fifty; 100 runs give one
    /// hundred and no fifty.
    /// </summary>
    public void UpdateBatsmanRuns(int id, int runs)
    {
        var card = batting.batsmenScore[id];
        card.runs = Math.Max(0, card.runs + runs);
        (card.hundreds, card.fifties) = (card.runs / 100, card.runs / 50 % 2); // A hundred takes the place of the fifty on the way to it.
        UpdateStrikeRate(card);
    }

    public void SetExtras(int runs, RunType runType)
    {
        var extras = batting.extras;
        if (runType == RunType.Byes)
            extras.byes = Math.Max(0, extras.byes + runs);
        if (runType == RunType.LegByes)
            extras.legByes = Math.Max(0, extras.legByes + runs);
        if (runType == RunType.Wide)
            extras.wide = Math.Max(0, extras.wide + runs);
        if (runType == RunType.NoBall)
            extras.noBall = Math.Max(0, extras.noBall + runs);
    }

    /// <summary>Counts a ball, or takes a wide or no-ball back, across the end of an over if it must be.</summary>
    public void AddBalls(int id, int balls)
    {
        // Counting in balls since the start lets a ball be taken back over an over's end: at 2
        // overs and 0 balls, -1 makes 12 into 11, which is 1 over and 5 balls.
        int complete = Math.Max(0, BallsComplete + balls);
        (Overs, Balls) = (complete / BALLS_PER_OVER, complete % BALLS_PER_OVER);
        batting.totalBallsFaced = bowling.totalBallsBowled = complete;
        var card = batting.batsmenScore[id];
        card.balls = Math.Max(0, card.balls + balls);
        UpdateStrikeRate(card);
        // The card gets the balls of the current over, not a sum. After the sixth it holds 0,
        // which UpdateBowlerInfo takes as a completed over.
        if (bowling.bowlersInfo.TryGetValue(BowlerId, out var bowler))
            bowler.balls = Balls;
    }

    public void AddFours(int strikerId) => batting.batsmenScore[strikerId].fours++;

    public void AddSixers(int strikerId) => batting.batsmenScore[strikerId].sixes++;

    public void SetBatsmen(int batsman1, int batsman2) =>
        batting.batsmenScore[batsman1].isPlaying = batting.batsmenScore[batsman2].isPlaying = true;

    /// <summary>
    /// Touches this batsman's flag and not his partner's, so a change of ends needs SetNonStriker
    /// as well.
    /// </summary>
    public void SetStriker(int id)
    {
        StrikerId = id;
        if (batting.batsmenScore.TryGetValue(id, out var card))
            card.isStriker = true;
    }

    public void SetNonStriker(int id)
    {
        NonStrikerId = id;
        if (batting.batsmenScore.TryGetValue(id, out var card))
            card.isStriker = false;
    }

    public void SetBowler(int bowlerId)
    {
        // An id without a card throws here, before anything has changed.
        var card = bowling.bowlersInfo[bowlerId];
        // Must come before BowlerId is overwritten. Naming the current bowler again keeps his
        // earlier precedingBowlerId.
        if (bowlerId != BowlerId && bowling.bowlersInfo.ContainsKey(BowlerId))
            card.precedingBowlerId = BowlerId;
        BowlerId = bowlerId;
        card.isBowling = true;
    }

    /// <summary>Puts a batsman out and returns his card. The last of the fielders involved took the catch or broke the wicket.</summary>
    public BatsmanScore BatsmanOut(int batsmanId, IReadOnlyList<int> fieldersInvolved, WicketType wicketType)
    {
        var card = batting.batsmenScore[batsmanId];
        (card.isOut, card.isPlaying) = (true, false);
        // Worded from the current BowlerId. Caught and RunOut need at least one fielder, or the
        // lookup from the end throws; Bowled and LBW don't read the list.
        card.wicketBy = HowOut(fieldersInvolved, wicketType);
        Wickets++;
        batting.totalWicketsLost = bowling.totalWicketsTaken = Wickets;
        if (wicketType != WicketType.RunOut && bowling.bowlersInfo.TryGetValue(BowlerId, out var bowler))
            bowler.wickets++;
        return card;
    }

    public void OverComplete()
    {
        // Has to run before RunsPerOver is cleared, since the maiden is judged by it.
        UpdateBowlerInfo();
        RunsPerOver = 0;
    }

    /// <summary>Enters the completed over on the bowler's card. Runs of every kind spoil a maiden.</summary>
    public void UpdateBowlerInfo()
    {
        var bowler = bowling.bowlersInfo[BowlerId];
        if (bowler.balls == 0)
        {
            bowler.overs++;
            bowler.isBowling = false;
            UpdateEconomy(bowler);
        }
        if (RunsPerOver <= 0)
            bowler.maidens++;
    }

    public void Declare() => batting.declared = true;

    /// <summary>A player's skills have changed; the squad's own list sees it too.</summary>
    public void UpdateProfile(string teamId, XMLGamePlayers.Player profile)
    {
        // Changes the squad list alone: name and country on the cards were copied when CardsOf
        // made them.
        var players = teams[teamId].team.players;
        for (int i = 0; i < players.Count; i++)
            if (players[i].id == profile.id)
                players[i] = profile;
    }

    /// <summary>
    /// A team id seen before gives back its cards, and the squad passed in is then ignored. A new
    /// one gets a batting and a bowling card for each player, as anyone may be looked up in either
    /// role.
    /// </summary>
    Team CardsOf(XMLGamePlayers.Team squad)
    {
        if (teams.TryGetValue(squad.id, out var known))
            return known;
        var team = new Team { team = squad };
        foreach (var player in squad.players)
        {
            team.batsmenScore[player.id] = new()
            {
                id = player.id,
                name = player.name,
                country = player.country,
                isCaptain = player.isCaptain,
            };
            team.bowlersInfo[player.id] = new()
            {
                id = player.id,
                name = player.name,
                country = player.country,
            };
        }
        return teams[squad.id] = team;
    }

    string HowOut(IReadOnlyList<int> fielders, WicketType wicketType)
    {
        string Name(int fromLast) => GetBowlingTeamPlayer(fielders[^fromLast]).name;
        string bowler = Bowler.name;
        // The arms are tried from the top, so the bowler's own catch must stand before the general
        // one. A run-out with fielders 4 and 7 names 4 first, then 7.
        return wicketType switch
        {
            WicketType.Bowled => $"[B] {bowler}",
            WicketType.Caught when fielders[^1] == BowlerId => $"[C]&[B] {bowler}",
            WicketType.Caught => $"[C] {Name(1)} [B] {bowler}",
            WicketType.LBW => $"LBW [B] {bowler}",
            WicketType.RunOut when fielders.Count > 1 => $"RUNOUT {Name(2)}/{Name(1)}",
            WicketType.RunOut => $"RUNOUT {Name(1)}",
            _ => "",
        };
    }

    /// <summary>
    /// The cast keeps the fraction: 45 runs off 60 balls give 75, where whole numbers would give 0.
    /// </summary>
    static void UpdateStrikeRate(BatsmanScore card) => card.strikeRate = card.balls == 0 ? 0 : (float)card.runs / card.balls * 100;

    /// <summary>
    /// Divides by completed overs, so the figure stays 0 until the bowler's first over is entered.
    /// 30 runs after 4 overs give 7.5.
    /// </summary>
    static void UpdateEconomy(BowlersInfo bowler) => bowler.economy = bowler.overs == 0 ? 0 : (float)bowler.runs / bowler.overs;
}
