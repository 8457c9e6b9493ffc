/*
 * Keeps a confidence value for the current batsman and bowler and turns the events of a ball into
 * changes to their stored skill. SetBatsman and SetBowler load the values from the profiles; the
 * event methods then only gather points through Add, the batsman's priced by the table that
 * OnCreate picks. Reset closes the ball: it applies the points, clamps, writes the skills back and
 * clears the sums. IncrementBatsmanConfidence does not wait for that and writes at once.
 */
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Confidence;

/// <summary>Counts what each ball does to the confidence of striker and bowler. Their confidence becomes their skill.</summary>
sealed class ConfidenceMeter : Component, IConfidenceMeter
{
    const float DrinkFactor = 1.15f;
    const float FullConfidence = 100;

    /// <summary>The points that the events of a ball are worth to the batsman, and the limits of his confidence.</summary>
    readonly record struct BatsmanTable(float Least, float Most, float Run, float Four, float Defence, float Miss, float Hurt)
    {
        /// <summary>
        /// Stays 0 in the two static tables, because it depends on difficulty as well as format;
        /// TableFor fills it in on a copy.
        /// </summary>
        public float Six { get; init; }
    }

    static readonly BatsmanTable limitedOvers = new(Least: 30, Most: 100, Run: 1, Four: 5, Defence: -1, Miss: -5, Hurt: -25);
    static readonly BatsmanTable test = new(Least: 20, Most: 100, Run: 0.5f, Four: 4, Defence: -0.25f, Miss: -0.5f, Hurt: -5);

    // The bowler's confidence runs from 5 to 40. His points are shares of that.
    const float BOWLER_MIN_CONFIDENCE_RANGE = 5;
    /// <summary>
    /// Also the scale between skill and confidence: a skill of 50 is a confidence of 20, and Reset
    /// turns it back the same way.
    /// </summary>
    const float BOWLER_MAX_CONFIDENCE_RANGE = 40;
    const float BOWLER_POINTS_BATSMAN_DEFENCE = 2 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_BATSMAN_MISS = 3 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_BATSMAN_HURT = 5 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_WICKET = 10 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_SINGLE_RUN = -1 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_WIDE_NOBALL = -2 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_BOUNDARY = -3 / BOWLER_MAX_CONFIDENCE_RANGE;
    const float BOWLER_POINTS_SIXER = -5 / BOWLER_MAX_CONFIDENCE_RANGE;

    BatsmanTable table;
    bool isHard;
    IPlayer? batsman;
    IPlayer? bowler;
    XMLGamePlayers.Player batsmanProfile;
    XMLGamePlayers.Player bowlerProfile;
    float batsmanConfidence;
    float bowlerConfidence;
    /// <summary>
    /// Sums for the ball in play; confidence does not move with them until Reset.
    /// </summary>
    float batsmanPoints;
    float bowlerPoints;
    /// <summary>
    /// Runs already paid for on this ball, kept so that a boundary can take their points back.
    /// </summary>
    int runsSecured;

    ConfidenceMeterUI Bars => field ??= Object.Require<ConfidenceMeterUI>();
    IMatchConditions Match => field ??= Require<IMatchConditions>();

    public float GetCurrentConfidence() => batsmanConfidence;

    public float GetStrikerConfidence() => Bars.GetStrikerConfidence();

    public void SetBatsman(IPlayer player)
    {
        (batsman, batsmanProfile) = (player, player.GetProfile());
        // Only the top limit of the table holds here. A skill of 10 starts as 10, and the next
        // Reset lifts it to Least.
        batsmanConfidence = Math.Clamp(batsmanProfile.battingSkill, 0, table.Most);
        ShowBatsman();
    }

    public void SetBowler(IPlayer player)
    {
        (bowler, bowlerProfile) = (player, player.GetProfile());
        bowlerConfidence = Math.Clamp(bowlerProfile.bowlingSkill / 100 * BOWLER_MAX_CONFIDENCE_RANGE, 0, BOWLER_MAX_CONFIDENCE_RANGE);
        Bars.SetBowlerConfidence(bowlerProfile.id, bowlerConfidence, BOWLER_MAX_CONFIDENCE_RANGE);
    }

    // What happens on a ball.

    public void BatsmanSecuredRuns(int runs)
    {
        runsSecured += runs;
        Add(table.Run * runs, BOWLER_POINTS_SINGLE_RUN * runs);
    }

    public void BallReachedBoundary() => TakeBackRunsFor(table.Four, BOWLER_POINTS_BOUNDARY);

    public void BallReachedSixer() => TakeBackRunsFor(table.Six, BOWLER_POINTS_SIXER);

    public void BatsmanDefended() => Add(table.Defence, BOWLER_POINTS_BATSMAN_DEFENCE);

    public void BallMissed() => Add(table.Miss, BOWLER_POINTS_BATSMAN_MISS);

    public void BatsmanHurted() => Add(table.Hurt, BOWLER_POINTS_BATSMAN_HURT);

    public void Wicket() => Add(0, BOWLER_POINTS_WICKET);

    public void WideOrNoBall() => Add(0, BOWLER_POINTS_WIDE_NOBALL);

    public void IncrementBatsmanConfidence(IBatsman player)
    {
        // 80 becomes 92, while 90 would be 103.5 and stops at 100. Points already gathered on this
        // ball stay pending and come on top at Reset.
        batsmanConfidence = MathF.Min(batsmanConfidence * DrinkFactor, FullConfidence);
        batsmanProfile.battingSkill = batsmanConfidence; // not only after the ball: he has paid for it, and the match may be saved now
        batsman?.UpdateProfile(batsmanProfile);
        ShowBatsman();
    }

    /// <summary>How long a shot takes that would take this long between equals. Confidence and a strong bat make it faster.</summary>
    public float CalculateBallReachTime(float reachTime)
    {
        // Below 1 when the batsman leads, above 1 when the bowler does. With 80 against 30 it is
        // 0.5, so the factor in the return is 1.5, or 1.7 on hard, before bat power shortens it.
        float behind = 1 - (batsmanConfidence - bowlerConfidence) / 100;
        float ground = isHard ? 1.2f : 1;
        return reachTime * (ground + behind) * (1 - Match.GetCurrentBatPower() / 100);
    }

    public void Reset()
    {
        // The points count only while the player still carries the profile that was loaded;
        // otherwise the write would put one man's skill on another.
        if (batsman != null && batsman.GetProfile().id == batsmanProfile.id)
        {
            batsmanConfidence = Math.Clamp(batsmanConfidence + batsmanPoints, table.Least, table.Most);
            batsmanProfile.battingSkill = batsmanConfidence;
            batsman.UpdateProfile(batsmanProfile);
        }
        if (bowler != null && bowler.GetProfile().id == bowlerProfile.id)
        {
            bowlerConfidence = Math.Clamp(bowlerConfidence + bowlerPoints, BOWLER_MIN_CONFIDENCE_RANGE, BOWLER_MAX_CONFIDENCE_RANGE);
            bowlerProfile.bowlingSkill = bowlerConfidence / BOWLER_MAX_CONFIDENCE_RANGE * 100;
            bowler.UpdateProfile(bowlerProfile);
        }
        // Cleared even when a write above was skipped, so nothing leaks into the next ball.
        batsmanPoints = 0;
        bowlerPoints = 0;
        runsSecured = 0;
    }

    public void OverComplete() => Bars.Reset();

    public void InningsReset() => Bars.InningsReset();

    protected override void OnCreate()
    {
        var setup = MatchSetup.Read(Host.Preferences);
        isHard = setup.Difficulty == GameData.DIFF_HARD;
        // Must be set before SetBatsman, since an unset table has a Most of 0 and would clamp
        // every confidence to 0.
        table = TableFor(setup.Format, setup.Difficulty);
    }

    // A six makes a batsman careless, and more so in a harder match.
    static BatsmanTable TableFor(int matchFormat, int difficulty) =>
        (matchFormat == GameData.TEST ? test : limitedOvers) with
        {
            Six = difficulty switch
            {
                GameData.DIFF_EASY => -6,
                GameData.DIFF_HARD => -25,
                _ => -10,
            },
        };

    /// <summary>
    /// No clamping here, so the order of events does not matter: at 98, +5 and -5 end at 98, not
    /// 95.
    /// </summary>
    void Add(float forBatsman, float forBowler)
    {
        batsmanPoints += forBatsman;
        bowlerPoints += forBowler;
    }

    // A boundary counts instead of the runs that were run on this ball.
    void TakeBackRunsFor(float forBatsman, float forBowler)
    {
        // Two runs and then a four in limited overs: 2 were added, 5 - 2 = 3 follow, and the ball
        // is worth 5 in all.
        Add(forBatsman - runsSecured * table.Run, forBowler - runsSecured * BOWLER_POINTS_SINGLE_RUN);
        runsSecured = 0;
    }

    void ShowBatsman() => Bars.SetBatsmanConfidence(batsmanProfile.name, batsmanProfile.id, batsmanConfidence, table.Most);
}
