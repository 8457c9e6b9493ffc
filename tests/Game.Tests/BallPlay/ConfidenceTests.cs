/*
 * Checks how ConfidenceMeter turns the events of a ball into new skills for batsman and bowler,
 * and how skill and difficulty change the time a ball takes. Begin builds a ground with the format
 * and difficulty as preferences and gives its meter two Person doubles. A test then reports events
 * and calls Reset, and reads the skills from the doubles after that.
 */
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Tests.BallPlay;

public class ConfidenceTests
{
    /// <summary>
    /// A miss at difficulty 2 costs the batsman 5 in a quick match but 0.5 in a Test, while the
    /// bowler gains 0.1875 in both. A six lowers the batsman's skill, by 6 at difficulty 1.
    /// </summary>
    [Theory]
    [InlineData(GameData.QUICK_MATCH, 2, "runs 2, four", 55, 49.8125f)] // the four takes the place of both runs
    [InlineData(GameData.QUICK_MATCH, 3, "six", 30, 49.6875f)] // 25 down, but never below 30
    [InlineData(GameData.QUICK_MATCH, 1, "six", 44, 49.6875f)]
    [InlineData(GameData.QUICK_MATCH, 2, "missed", 45, 50.1875f)]
    [InlineData(GameData.TEST, 2, "missed", 49.5f, 50.1875f)]
    [InlineData(GameData.QUICK_MATCH, 2, "wicket", 50, 50.625f)]
    public void A_ball_changes_the_skill_of_both(int format, int difficulty, string events, float batting, float bowling)
    {
        var (meter, batsman, bowler) = Begin(50, 50, format, difficulty);
        // Events are found by substring and reported in the order of these checks, whatever their
        // order in the text. The runs therefore reach the meter before the four that replaces
        // them.
        if (events.Contains("runs 2"))
            meter.BatsmanSecuredRuns(2);
        if (events.Contains("four"))
            meter.BallReachedBoundary();
        if (events.Contains("six"))
            meter.BallReachedSixer();
        if (events.Contains("missed"))
            meter.BallMissed();
        if (events.Contains("wicket"))
            meter.Wicket();
        meter.Reset();
        Assert.Equal(batting, batsman.Profile.battingSkill, 0.001f);
        Assert.Equal(bowling, bowler.Profile.bowlingSkill, 0.001f);
    }

    [Fact]
    public void A_player_who_has_changed_since_the_ball_began_keeps_his_skill()
    {
        var (meter, batsman, _) = Begin(50, 50);
        // The copy keeps the skill of 50 and changes just the id, so a miss charged to the wrong
        // man would show as 45.
        batsman.Profile = batsman.Profile with { id = 3 };
        meter.BallMissed();
        meter.Reset();
        Assert.Equal(50, batsman.Profile.battingSkill);
    }

    [Theory]
    [InlineData(2, 2.8f)]
    [InlineData(3, 3.2f)]
    public void Confidence_makes_shots_faster_and_hard_matches_make_them_slower(int difficulty, float seconds)
    {
        var (meter, _, _) = Begin(80, 50, GameData.QUICK_MATCH, difficulty); // the bowler's 50 of 100 is 20 of 40
        Assert.Equal(seconds, meter.CalculateBallReachTime(2), 0.001f);
    }

    static (ConfidenceMeter Meter, Person Batsman, Person Bowler) Begin(
        float batting,
        float bowling,
        int format = GameData.QUICK_MATCH,
        int difficulty = 2
    )
    {
        var ground = new BowlingGround(1, (GameData.PREFS_MATCH_FORMAT, format), (GameData.PREFS_MATCH_DIFFICULTY, difficulty));
        var meter = ground.Host.Scenes.Find<ConfidenceMeter>()!;
        Person batsman = new()
        {
            Profile = new() { id = 1, battingSkill = batting },
        };
        Person bowler = new()
        {
            Profile = new() { id = 2, bowlingSkill = bowling },
        };
        meter.SetBatsman(batsman);
        meter.SetBowler(bowler);
        return (meter, batsman, bowler);
    }

    /// <summary>
    /// Whatever is written through UpdateProfile lands in the property the tests read, and its open
    /// setter lets a test swap the player in the middle of a ball.
    /// </summary>
    sealed class Person : IPlayer
    {
        public XMLGamePlayers.Player Profile { get; set; }

        public XMLGamePlayers.Player GetProfile() => Profile;

        public void UpdateProfile(XMLGamePlayers.Player profile) => Profile = profile;
    }
}
